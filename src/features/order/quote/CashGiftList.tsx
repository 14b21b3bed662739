/*
 * Opens a dialog that breaks a cash discount down into the gifts it is made of. The exported
 * function is called from an event handler and not rendered: it hands a `Gifts` element to
 * `KivDialog.show`, and both ways of leaving the dialog lead to `KivDialog.hide`. `Gifts` puts the
 * total on top and the two parts in a box below it, leaving out amounts that are not above zero.
 */
import { Text, View } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { makeStyles } from '#/components/styles';
import { type MessageKey, t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import type { Amount } from '#/shell/utils/amounts';
import type { CashGifts } from '../quotationRecords';

/** Tells what a customer is given as a new one, and for renewing old goods. */
export function CashGiftList(total: Amount, gifts?: CashGifts | null): void {
  // Without a breakdown no dialog opens. A caller may therefore pass null when there is only a
  // total.
  if (!gifts) return;
  KivDialog.show({
    titleText: t('giftDetails'),
    confirmText: t('gotIt'),
    onlyConfirm: true,
    showCloseIcon: true,
    onConfirm: KivDialog.hide,
    onClose: KivDialog.hide,
    contentElement: <Gifts total={total} gifts={gifts} />,
  });
}

/**
 * A missing amount becomes NaN, and NaN > 0 is false, so it counts as not given, just as zero
 * does.
 */
const isGiven = (amount?: Amount) => Number(amount) > 0;
const off = (amount?: Amount) => ` -${moneyText(amount)}`;

function Gifts({ total, gifts }: { total?: Amount; gifts: CashGifts }) {
  const s = useStyles();
  // Yields false for an amount that is not given, which React renders as nothing, so no empty row
  // is left behind.
  const renderGiftListItem = (label: MessageKey, amount?: Amount) =>
    isGiven(amount) && (
      <View style={s.row}>
        <Text style={[s.fontTitle14, s.shrink]}>{t(label)}</Text>
        <Text style={[s.fontTitle14, s.fontBold]}>{off(amount)}</Text>
      </View>
    );
  return (
    <View style={s.flex1}>
      <View style={s.row}>
        <Text style={[s.fontTitle16, s.shrink]}>{t('accumulatedGiftDiscount')}</Text>
        {isGiven(total) && <Text style={[s.fontRed16, s.fontBold]}>{off(total)}</Text>}
      </View>
      <View style={s.box}>
        {renderGiftListItem('newUserGift', gifts.totalFirstOrderNewCashGift)}
        {renderGiftListItem('refreshGift', gifts.oldExchangeNewCashGift)}
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  row: { minHeight: 32, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  shrink: { flexShrink: 1 },
  box: { marginTop: 8, paddingVertical: 4, paddingHorizontal: 12, borderRadius: 4, backgroundColor: c.field },
}));
