import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { Picture } from '#/components/common/Picture';
import { Price } from '#/components/common/Price';
import { makeStyles, useColors } from '#/components/common/styles';
import { more_black } from '#/components/images/productDetail';
import { t } from '#/i18n/i18n';
import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import { numberFixTwo } from '#/shell/utils/amounts';
import { SumRows, useSumStyles } from '../detail/floors/SumRows';
import type { QuotationDetail } from '../quotationRecords';
import { CashGiftList } from './CashGiftList';

/** What is taken off, and what remains. */
export function QuotationSums({ order }: { order: QuotationDetail }) {
  const s = { ...useSumStyles(), ...useStyles() };
  const colors = useColors();
  const { totalNum, totalCashGift, cashGiftInfo, price } = order;
  return (
    <View style={s.sums}>
      <SumRows order={order} orderType="provisional" />
      {Number(totalCashGift) > 0 && (
        <KivTouchableOpacity timeOut={500} style={s.sumRow} onPress={() => CashGiftList(totalCashGift, cashGiftInfo)}>
          <Text style={[s.sumLabel, s.flex1]}>{t('accumulatedGiftDiscount')}</Text>
          <Text style={s.sumFigure}>{`-${getCurrencySymbolByTenant()}${numberFixTwo(totalCashGift)}`}</Text>
          {cashGiftInfo && <Picture source={more_black} size={16} color={colors.text3} />}
        </KivTouchableOpacity>
      )}
      <View style={s.sumRow}>
        <Text style={s.sumLabel}>{t('parkedPieces', [totalNum ?? 0])}</Text>
        <Price amount={numberFixTwo(price)} />
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  sums: { paddingTop: 8, borderTopWidth: 1, borderTopColor: c.line },
}));
