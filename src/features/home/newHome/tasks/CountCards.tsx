/*
 * Draws two cards that can be pressed, one with the task counts and one with the public opinion
 * count. The counts become lists of figures first, and a shared card then lays them out without
 * knowing which count it holds. The number of columns decides the look: in one column the cards
 * stand apart and carry an icon, in more they are flat halves of one row with a divider between
 * them.
 */
import ClipboardCheck from 'lucide-react-native/icons/clipboard-check';
import MessageSquareWarning from 'lucide-react-native/icons/message-square-warning';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { hasValue } from './taskRules';
import type { TodoTasks } from './taskService';

/**
 * The counts are those of the service's answer, so the caller can spread that answer in once the
 * approvals are taken out.
 */
interface Props extends Omit<TodoTasks, 'approveList'> {
  /** Shows what waits for a start and what for a correction, in place of their sum. */
  isSplit?: boolean;
  onOpClick: () => void;
  onStoreClick: () => void;
}

/** How much there is to do in the store, and what is said about it. */
export function CountCards({ isSplit, onOpClick, onStoreClick, ...counts }: Props) {
  const s = useStyles();
  const isWide = useColumns() > 1;
  // When split, taskCount isn't read at all: 2 to start and 1 to correct show as two labelled
  // figures, and either one that is missing shows dashes. Otherwise there is a single figure
  // without a label, as the card's title says enough.
  const tasks = isSplit
    ? [
        { label: t('pendingStart'), value: counts.taskPendingInitiationCount },
        { label: t('pendingRectify'), value: counts.taskPendingCorrectionCount },
      ]
    : [{ value: counts.taskCount }];
  return (
    <View style={[s.row, isWide && s.rowWide]}>
      <CountCard title={t('operationTask')} icon={ClipboardCheck} figures={tasks} isWide={isWide} onPress={onOpClick} />
      {isWide && <View style={s.divider} />}
      <CountCard
        title={t('storePublicOpinion')}
        icon={MessageSquareWarning}
        figures={[{ value: counts.opinionTaskCount }]}
        isWide={isWide}
        onPress={onStoreClick}
      />
    </View>
  );
}

interface CardProps {
  title: string;
  icon: PictureSource;
  /**
   * Labels must differ within one list, because they serve as React keys. A missing label counts
   * as an empty key, so at most one figure may go without.
   */
  figures: ReadonlyArray<{ label?: string; value: TodoTasks['taskCount'] }>;
  isWide: boolean;
  onPress: () => void;
}

function CountCard({ title, icon, figures, isWide, onPress }: CardProps) {
  const s = useStyles();
  const colors = useColors();
  return (
    <KivTouchableOpacity style={[s.card, isWide && s.cardWide]} onPress={onPress}>
      <View style={[s.flex1, !isWide && s.words]}>
        <Text numberOfLines={1} style={s.fontTitle14}>
          {title}
        </Text>
        {!isWide && <Figures figures={figures} />}
      </View>
      {isWide ? <Figures figures={figures} /> : <Picture source={icon} size={24} color={colors.text3} />}
    </KivTouchableOpacity>
  );
}

/**
 * Zero is a real count and prints as 0, while null, undefined and an empty text print as two
 * dashes. A plain truth test on the value would lose that difference.
 */
function Figures({ figures }: Pick<CardProps, 'figures'>) {
  const s = useStyles();
  return (
    <View style={s.figures}>
      {figures.map(({ label, value }) => (
        <View key={label ?? ''}>
          <Text style={s.value}>{hasValue(value) ? value : '--'}</Text>
          {label && <Text style={s.fontSubtitle12}>{label}</Text>}
        </View>
      ))}
    </View>
  );
}

/**
 * The wide styles stand after the base ones in their style arrays and override them: the row's gap
 * goes from 8 to 0, a card's least height from 74 to 50 and its corners from 8 to 0.
 */
const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', gap: 8, marginHorizontal: 12 },
  rowWide: { gap: 0, marginHorizontal: 0, alignItems: 'center', borderTopWidth: 1, borderTopColor: c.line },
  divider: { width: 1, height: 30, backgroundColor: c.line },
  card: {
    flex: 1,
    minHeight: 74,
    padding: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderRadius: 8,
    backgroundColor: c.card,
  },
  cardWide: { minHeight: 50, paddingVertical: 6, borderRadius: 0 },
  words: { alignSelf: 'flex-start' },
  figures: { flexDirection: 'row', gap: 16 },
  value: { fontSize: 22, lineHeight: 30, fontWeight: '600', color: c.text },
}));
