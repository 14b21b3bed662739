/*
 * Draws a verification as a card that can be pressed anywhere: the activity's name, the date, and
 * a foot with the receipt number and a link to the details. The link has no handler of its own,
 * since the card around it takes the press. Pressing replaces the current page with the detail
 * page and hands it a `fromPage`, by which that page knows to go back to the list.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { Picture } from '#/components/common/Picture';
import { makeStyles, useColors } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import type { GiftVerificationRow } from '../giftRecords';

export function VerificationCard({ record }: { record: GiftVerificationRow }) {
  const s = useStyles();
  const { text3 } = useColors();
  const { verificationId, activityName, verifyTime, receiveFormNum } = record;
  return (
    <KivTouchableOpacity
      style={s.card}
      onPress={() =>
        Actions.replace({ routeName: 'VerificationDetail', props: { verificationId, fromPage: 'verificationList' } })
      }
    >
      <Text numberOfLines={1} style={[s.fontTitle16, s.fontBold]}>
        {activityName}
      </Text>
      <Text style={s.fontSubtitle14}>
        {t('verificationDate')}
        {verifyTime}
      </Text>
      <View style={s.foot}>
        <Text numberOfLines={1} style={s.number}>
          {t('receiptNumberColon')}
          {receiveFormNum}
        </Text>
        <View style={s.rowJustifyLeftCenter}>
          <Text style={s.fontTitle14}>{t('viewDetails')}</Text>
          <Picture source={ChevronRight} size={16} color={text3} />
        </View>
      </View>
    </KivTouchableOpacity>
  );
}

/**
 * The card has no padding at the bottom because the foot, at least 44 high, brings its own room
 * there. In the foot the number may shrink, so a long one is cut to its single line and doesn't
 * push the link out.
 */
const useStyles = makeStyles((c) => ({
  card: { padding: 12, paddingBottom: 0, gap: 6, borderRadius: 8, backgroundColor: c.card },
  foot: {
    minHeight: 44,
    marginTop: 6,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
  number: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: c.text2 },
}));
