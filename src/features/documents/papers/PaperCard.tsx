/*
 * Draws one filed paper as a card, with title and date above and the tag of its state below. The
 * state decides how the tag looks and whether there is a button to the approval, while the tag's
 * words come from `stateName`. It holds no data of its own and leaves both actions to the caller.
 */
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { ListCard } from '#/components/list/ListCard';
import { makeStyles } from '#/components/styles';
import { LookTag } from '#/features/approvals/StateTag';
import { t } from '#/i18n/i18n';
import { lookOf, type PaperState } from './paperStates';

interface Props {
  title: string;
  /**
   * Shown as it comes, with `--` in its place when there is none.
   */
  createTime?: string;
  /**
   * Undefined for a status that the list has no state for: `lookOf` still gives the tag a look,
   * but there is no button.
   */
  state: PaperState | undefined;
  stateName?: string;
  onOpen: () => void;
  /** Shows how far its approval is. */
  onViewProcess: () => void;
}

/** A filed paper among others. */
export function PaperCard({ title, createTime, state, stateName, onOpen, onViewProcess }: Props) {
  const s = useStyles();
  return (
    <ListCard
      onOpen={onOpen}
      foot={
        <View style={s.foot}>
          <LookTag look={lookOf(state)} name={stateName} />
          {state === 'pending' && (
            <KivButton
              kind="second"
              title={t('viewProcess')}
              hitSlop={4}
              timeOut={500}
              contentContainerStyle={s.button}
              textStyle={s.fontRed14}
              onPress={onViewProcess}
            />
          )}
        </View>
      }
    >
      <View style={s.head}>
        <Text numberOfLines={2} style={s.title}>
          {title}
        </Text>
        <Text style={s.fontSubtitle14}>{t('applyDate', [createTime ?? '--'])}</Text>
      </View>
    </ListCard>
  );
}

/**
 * The foot is at least as high as the button, 36, so cards with and without one line up. With a
 * `hitSlop` of 4 above and below, the button can be touched over 36 + 4 + 4 = 44.
 */
const useStyles = makeStyles((c) => ({
  head: {
    flexGrow: 1,
    gap: 4,
    marginHorizontal: 12,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '600', fontVariant: ['tabular-nums'], color: c.text },
  foot: {
    minHeight: 36,
    marginTop: 12,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  button: { height: 36, paddingHorizontal: 12, borderColor: c.actionText },
}));
