import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { Picture } from '#/components/common/Picture';
import { Price } from '#/components/common/Price';
import { makeStyles, useColors } from '#/components/common/styles';
import { more_black } from '#/components/images/productDetail';
import { t } from '#/i18n/i18n';
import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import { numberFixTwo } from '#/shell/utils/amounts';
import { OrderDetailExclusiveDiscountByTenant } from '../detail/floors/OrderDetailExclusiveDiscountByTenant';
import type { QuotationDetail } from '../quotationRecords';
import { CashGiftList } from './CashGiftList';

/** What is taken off, and what remains. */
export function QuotationSums({ order }: { order: QuotationDetail }) {
  const s = useStyles();
  const colors = useColors();
  const { totalNum, totalCashGift, cashGiftInfo, price } = order;
  return (
    <View style={s.sums}>
      <OrderDetailExclusiveDiscountByTenant orderDetail={order} orderType="provisional" styles={s} />
      {Number(totalCashGift) > 0 && (
        <KivTouchableOpacity timeOut={500} style={s.sumRow} onPress={() => CashGiftList(totalCashGift, cashGiftInfo)}>
          <Text style={[s.sumLabel, s.flex1]}>{t('accumulatedGiftDiscount')}</Text>
          <Text style={s.sumFigure}>{`-${getCurrencySymbolByTenant()}${numberFixTwo(totalCashGift)}`}</Text>
          {cashGiftInfo && <Picture source={more_black} size={16} color={colors.text3} />}
        </KivTouchableOpacity>
      )}
      <View style={s.sumRow}>
        <Text style={s.sumLabel}>{`${t('totalSimple')}${totalNum ?? 0} ${t('quantity')}`}</Text>
        <Price amount={numberFixTwo(price)} />
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  sums: { marginTop: 12, paddingTop: 8, borderTopWidth: 1, borderTopColor: c.line },
  sumRow: { minHeight: 32, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  sumLabel: { fontSize: 14, lineHeight: 20, color: c.text2 },
  sumFigure: { fontSize: 16, lineHeight: 24, fontWeight: '600', fontVariant: ['tabular-nums'], color: c.text },
}));
