/*
 * Adapts the shared record card to the user's own list. An incentive gets a plus, its card picture
 * and its own name as title; a deduction gets a minus, a fixed title and no picture. Deductions
 * also get a row with the state of the appeal and, where there is something to do, a button. The
 * presses for details, appeal and picture stay apart and go back to the list.
 */
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { mayAppeal, wasAppealed } from '../constants';
import { CardPicture, cardPictureOf } from '../parts/CardPicture';
import { RecordCard } from '../parts/RecordCard';
import type { PointsRecord } from '../pointsRecords';
import { getAppealStyle } from './appealStates';

interface Props {
  item: PointsRecord;
  isDeduct: boolean;
  onDetailPress: (record: PointsRecord) => void;
  /** The appeal against a deduction: to file it, or to see how it stands. */
  onActionPress: (record: PointsRecord) => void;
  /**
   * Reached from incentives only, as deductions are drawn without a picture.
   */
  onImagePress: (uri: string) => void;
}

/** A record of the staff member's own. */
export function PointsRecordCard({ item, isDeduct, onDetailPress, onActionPress, onImagePress }: Props) {
  return (
    <RecordCard
      record={item}
      title={isDeduct ? t('pointsDeductTitle') : undefined}
      sign={isDeduct ? '-' : '+'}
      picture={
        isDeduct ? null : <CardPicture uri={cardPictureOf(item)} label={item.detailName} onPress={onImagePress} />
      }
      text={item.evidenceRemark}
      onPress={() => onDetailPress(item)}
    >
      {isDeduct && <AppealRow item={item} onPress={() => onActionPress(item)} />}
    </RecordCard>
  );
}

function AppealRow({ item, onPress }: { item: PointsRecord; onPress: () => void }) {
  const s = useStyles();
  const colors = useColors();
  const appeal = getAppealStyle(item.isAppealed);
  // An unknown state draws no row at all, so the card ends after its text.
  if (!appeal) return null;
  // Picks the button's wording: appeal while it is open, details once one was filed. If neither
  // holds, the state's text stands alone.
  const isOpen = mayAppeal(item);
  return (
    <View pointerEvents="box-none" style={s.foot}>
      <Text style={[s.tip, { color: colors[appeal.color] }]}>{t(appeal.text)}</Text>
      {(isOpen || wasAppealed(item)) && (
        <KivButton
          kind="second"
          title={t(isOpen ? 'pointsAppeal' : 'pointsAppealDetail')}
          hitSlop={6}
          contentContainerStyle={s.button}
          textStyle={[s.fontTitle14, s.fontMedium]}
          onPress={onPress}
        />
      )}
    </View>
  );
}

/**
 * The tip takes no touches and the row is "box-none", so a press beside the button reaches the
 * card's own press area underneath.
 */
const useStyles = makeStyles((c) => ({
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 12,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
  tip: { flex: 1, fontSize: 14, lineHeight: 20, pointerEvents: 'none' },
  button: { height: 32, paddingHorizontal: 14 },
}));
