/*
 * Shows what a product costs, how its stock stands, its name and its commission entries.
 * PriceFloor takes a ready price from its caller or else lets DetailPrice work one out from the
 * kind of sale and the business type in the store; Prices then sets that text beside the members'
 * or the old price. The detail comes in as a prop and may be partial, while the flags for the
 * commission entries come from the detail state, so these can appear later than the rest.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { type MessageKey, t } from '#/i18n/i18n';
import { withCurrency } from '#/i18n/moneyText';
import { useSelect } from '#/shell/store';
import { numberFixTwo } from '#/shell/utils';
import { useSaleKind } from '../../saleKind';
import { CommissionEntryByTenant, CpsCommissionEntryByTenant } from '../../tenant/commissionEntries';
import { oldPriceOf, renderSkuPrice } from '../detailTexts';
import type { ProductDetail } from '../productRecords';
import { useDetailState } from '../useDetailState';

type Detail = Partial<ProductDetail>;

interface PricesProps {
  detail: Detail;
  price: string;
  /** Red also without an old price. */
  isReduced?: boolean;
}

/** What is asked, red when it is reduced, and beside it the price for members, or else the old one. */
export function Prices({ detail, price, isReduced }: PricesProps) {
  const s = useStyles();
  // An empty price stays empty here, so no members' price stands beside a price that isn't known.
  const members = price && numberFixTwo(detail.priceResult?.plusPrice);
  // Counts for the colour even when the members' price takes its place: with both there, the price
  // is red but the struck-out one is left out.
  const old = oldPriceOf(detail, price);
  return (
    <View style={s.prices}>
      <Price size={28} amount={price} style={isReduced || old ? s.reduced : undefined} />
      {members ? (
        <Text style={s.fontSubtitle14}>{`${withCurrency(members)} ${t('memberPrice')}`}</Text>
      ) : (
        old !== '' && <Text style={[s.fontSubtitle14, s.old]}>{withCurrency(old)}</Text>
      )}
    </View>
  );
}

/** The price as this kind of sale has it. */
export function DetailPrice({ detail }: { detail: Detail }) {
  const { isDeposit } = useSaleKind();
  const businessType = useSelect((state) => state.Common.businessType);
  // A deposit is priced as a normal sale, whatever business type the store holds at the time.
  return <Prices detail={detail} price={renderSkuPrice(detail, isDeposit ? 'normal' : businessType)} />;
}

interface Props {
  detail: Detail;
  /** In place of the usual price. */
  price?: ReactNode;
  /** Where it is, as long as it is for sale. */
  stock?: string;
  onCpsPress?: () => void;
}

/**
 * Inventory is a status rather than a number of pieces: 2 and 3 have texts of their own, any other
 * positive value such as 1 or 33 reads as in stock, and 0 or less as out of stock.
 */
const stocks: Partial<Record<number, MessageKey>> = { 2: 'fewInStock', 3: 'arrivingSoon' };
const stockOf = (inventory: number): MessageKey => (inventory > 0 ? (stocks[inventory] ?? 'inStock') : 'outOfStock');

function Stock({ detail: { marketable, unMarketableCause, inventory }, stock }: Pick<Props, 'detail' | 'stock'>) {
  const s = useStyles();
  // Comes before the stock text, so a caller's stock line never covers the reason why a product
  // can't be sold.
  if (!marketable) return <Text style={[s.fontRed14, s.fontMedium]}>{unMarketableCause?.name || t('notForSale')}</Text>;
  // A missing inventory gives no text at all, as it would otherwise turn into NaN and read as out
  // of stock.
  const known = inventory === undefined ? '' : t(stockOf(Number(inventory)));
  // Even an empty stock from the caller replaces the known text; just undefined or null falls back
  // to it.
  return <Text style={s.fontSubtitle14}>{stock ?? known}</Text>;
}

/** What it costs, whether it is there, and what it is called. */
export function PriceFloor({ detail, price, stock, onCpsPress }: Props) {
  const s = useStyles();
  const userInfo = useSelect((state) => state.Common.userInfo);
  const hasRule = useDetailState((state) => state.queryCommissionRuleShow);
  const { visible } = useDetailState((state) => state.cpsCommissionInfo);
  return (
    <View style={s.band}>
      <View style={s.line}>
        {price ?? <DetailPrice detail={detail} />}
        <Stock detail={detail} stock={stock} />
      </View>
      <View style={s.line}>
        <Text numberOfLines={2} style={[s.fontTitle18, s.fontMedium, s.flex1]}>
          {detail.skuName}
        </Text>
        <CommissionEntryByTenant visible={hasRule} userInfo={userInfo} productDetail={detail} />
        <CpsCommissionEntryByTenant visible={visible} onPress={onCpsPress} />
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  band: { backgroundColor: c.card, paddingHorizontal: 12, paddingTop: 12, paddingBottom: 14, gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  prices: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  reduced: { color: c.actionText },
  old: { textDecorationLine: 'line-through' },
}));
