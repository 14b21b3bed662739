/*
 * Shows how the benefit of an order stands and, once it is used, the subsidy that came of it. Two
 * helpers, statusOf and subsidyOf, read the order and decide what there is to show; the card only
 * lays out their results. The question mark opens a dialog that explains both terms. Nothing is
 * loaded or stored here.
 */
import CircleHelp from 'lucide-react-native/icons/circle-question-mark';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { KivDialog } from '#/components/dialog/KivDialog';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { withCurrency } from '#/i18n/moneyText';
import { equityIssuedStatusEnum, equityUsedStatusEnum } from '#/shell/enums';
import type { RenewOrderDetail } from '../tradeInRecords';

/** How the benefit stands, and what else there is to say about that. */
function statusOf(order: RenewOrderDetail): { name?: string; note?: string } {
  // There are two sources for the name. Once issued, the benefit speaks for itself with its own
  // status and end; before that, or after a failure, the order's equityStatusName does. An issued
  // status without a benefit gives neither name nor note.
  const { equityStatus, equityInfoDTO: benefit } = order;
  if (equityStatus === equityIssuedStatusEnum.issued)
    return benefit ? { name: benefit.statusName, note: benefit.endTime && benefit.endTime + t('invalid') } : {};
  // The reason is passed on only for a failed issue, so an equityFailReason on an order in another
  // state stays out of sight.
  const isFailed = equityStatus === equityIssuedStatusEnum.issuedFailed;
  return { name: order.equityStatusName, note: isFailed ? order.equityFailReason : undefined };
}

/** What the customer got for a new product, once the benefit was used. */
const subsidyOf = ({ equityStatus, equityInfoDTO, appointmentSubsidyInfoDTO }: RenewOrderDetail) =>
  equityStatus === equityIssuedStatusEnum.issued && equityInfoDTO?.status === equityUsedStatusEnum.used
    ? appointmentSubsidyInfoDTO
    : undefined;

/**
 * KivDialog gets this as an element and draws it outside the card, so it takes its styles from the
 * hook itself.
 */
function Explanation() {
  const s = useStyles();
  return (
    <View style={s.explanation}>
      <Text style={[s.fontTitle16, s.fontBold]}>{t('purchaseNewBenefitsExplanation')}</Text>
      <Text style={s.explained}>{t('customerGetNewBenefits')}</Text>
      <Text style={[s.fontTitle16, s.fontBold]}>{t('purchaseNewSubsidyExplanation')}</Text>
      <Text style={s.explained}>{t('customerGetNewBenefitsPurchase')}</Text>
    </View>
  );
}

/** What the order has earned the customer for buying something new. */
export function BenefitCard({ order }: { order: RenewOrderDetail }) {
  const s = useStyles();
  const { text3 } = useColors();
  // Confirming and closing do the same, hide the dialog, because there is nothing to decide in it.
  const explain = () =>
    KivDialog.show({
      titleText: t('explanation'),
      contentElement: <Explanation />,
      onlyConfirm: true,
      confirmText: t('konwnDes'),
      confirmBoxStyle: [s.bgColorWhite, s.borderAllRed],
      confirmTextStyle: s.fontRed16,
      showCloseIcon: true,
      onConfirm: KivDialog.hide,
      onClose: KivDialog.hide,
    });
  const { name, note } = statusOf(order);
  // Issued alone isn't enough: the benefit must be used, too. A missing benefit fails that test
  // and leaves the second row out. An amount of 0 is still shown below, as only null and undefined
  // count as no amount.
  const subsidy = subsidyOf(order);
  return (
    <View style={s.card}>
      <View style={s.row}>
        <Text style={s.fontTitle16}>{t('purchaseNewBenefits')}</Text>
        <View style={s.status}>
          <View>
            <Text style={s.name}>{name}</Text>
            {note ? <Text style={s.note}>{note}</Text> : null}
          </View>
          <KivTouchableOpacity aria-label={t('explanation')} hitSlop={12} isNeedTimeOut={false} onPress={explain}>
            <Picture source={CircleHelp} size={16} color={text3} />
          </KivTouchableOpacity>
        </View>
      </View>
      {subsidy && (
        <View style={[s.row, s.second]}>
          <Text style={s.fontTitle16}>{t('newPurchaseSubsidy')}</Text>
          <View style={s.status}>
            <Text style={s.name}>{subsidy.statusName}</Text>
            {subsidy.subsidyAmount != null && (
              <>
                <View style={s.bar} />
                <Text style={s.fontRed16}>{withCurrency(subsidy.subsidyAmount, '¥')}</Text>
              </>
            )}
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * A row is at least 55 high and grows with its content: a name alone needs 24 + 16 = 40 and gets
 * 55, a name with a note needs 24 + 18 + 16 = 58. The status may shrink, so a long reason wraps
 * instead of pushing the title away.
 */
const useStyles = makeStyles((c) => ({
  card: { paddingHorizontal: 12, backgroundColor: c.card, borderRadius: 8 },
  row: {
    minHeight: 55,
    paddingVertical: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
  },
  second: { borderTopWidth: 1, borderTopColor: c.line },
  status: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { fontSize: 16, lineHeight: 24, fontWeight: '600', textAlign: 'right', color: c.text },
  note: { fontSize: 12, lineHeight: 18, textAlign: 'right', color: c.text2 },
  bar: { width: 1, height: 12, backgroundColor: c.outline },
  explanation: { flex: 1, gap: 4 },
  explained: { marginBottom: 8, fontSize: 12, lineHeight: 24, color: c.text2 },
}));
