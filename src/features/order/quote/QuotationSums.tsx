/*
 * Ends the goods card with the sums: the shared rows, the cash gifts if there are any, then the
 * number of pieces and the price. Pressing the gift row hands the total and its parts to
 * `CashGiftList`, which explains them in a dialog.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { more_black } from '#/components/images/productDetail';
import { makeStyles, useColors } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { computerPlus, numberFixTwo } from '#/shell/utils/amounts';
import { SumRows, useSumStyles } from '../detail/floors/SumRows';
import type { QuotationDetail } from '../quotationRecords';
import { CashGiftList } from './CashGiftList';

/** What is taken off, and what remains. */
export function QuotationSums({ order }: { order: QuotationDetail }) {
  const s = useSumStyles();
  const { ground } = useStyles();
  const colors = useColors();
  const { totalNum, price } = order;
  // The two gift amounts may come in an object of their own or stand on the order itself; both
  // have the same field names, so the code below reads either.
  const gifts = order.cashGiftInfo ?? order;
  const given = computerPlus(gifts.totalFirstOrderNewCashGift, gifts.oldExchangeNewCashGift);
  // A total on the order wins over the computed one, even when it is 0: then the row is hidden
  // although `given` may be above zero. Only null or undefined falls back to `given`.
  const total = order.totalCashGift ?? given;
  // A total can exist without its parts. The row then shows without the dots, and pressing it
  // passes null, so no dialog opens.
  return (
    <View style={ground}>
      <SumRows order={order} orderType="provisional" />
      {Number(total) > 0 && (
        <KivTouchableOpacity
          timeOut={500}
          style={s.sumRow}
          onPress={() => CashGiftList(total, given > 0 ? gifts : null)}
        >
          <Text style={[s.sumLabel, s.flex1]}>{t('accumulatedGiftDiscount')}</Text>
          <Text style={s.sumFigure}>{`-${moneyText(total)}`}</Text>
          {given > 0 && <Picture source={more_black} size={16} color={colors.text3} />}
        </KivTouchableOpacity>
      )}
      <View style={s.sumRow}>
        <Text style={s.sumLabel}>{totalNum ? t('parkedPieces', [totalNum]) : ''}</Text>
        <Price amount={numberFixTwo(price)} />
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  ground: { paddingTop: 8, borderTopWidth: 1, borderTopColor: c.line },
}));
