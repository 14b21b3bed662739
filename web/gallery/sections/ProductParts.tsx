/*
 * Shows parts of the product, customer and order pages with sample data in place of loaded data.
 * The chosen tab and address are held here and passed back down, so those two parts respond to a
 * press. The explain panel and the distribution popup are rendered unconditionally, and their
 * close handlers do nothing. The store has to be in place, as the panel's measures are read from
 * it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { CustomerAuthBottomTipByTenant } from '#/features/customer/tenant/CustomerAuthBottomTipByTenant';
import { CustomerListTabBarByTenant } from '#/features/customer/tenant/CustomerListTabBarByTenant';
import { PreOccupyExplainPanel } from '#/features/order/detail/master/PreOccupyExplainPanel';
import { DistributionPopup } from '#/features/product/parts/DistributionPopup';
import { PopMerchantHeader } from '#/features/product/parts/PopMerchantHeader';
import { PreOccupyTag } from '#/features/product/parts/PreOccupyTag';
import { SellingPointsCard } from '#/features/product/parts/SellingPointsCard';
import { ProductCollectionHeaderRightByTenant } from '#/features/product/tenant/ProductCollectionHeaderRightByTenant';
import { useSelect } from '#/shell/store';

/**
 * Spread into both addresses, which therefore share province and city and differ from the county
 * down.
 */
const hangzhou = { provinceId: '330000', provinceName: '浙江省', cityId: '330100', cityName: '杭州市' };
/**
 * The selection goes by addressId, so the ids must be distinct. One address has effectiveFlag true
 * and the other false, so that both cases are in the list. The mobile numbers are already masked
 * in the data.
 */
const addresses = [
  {
    ...hangzhou,
    addressId: '1',
    name: '林知夏',
    mobile: '138****3204',
    countyId: '330108',
    countyName: '滨江区',
    townId: '0',
    townName: '',
    addressDetail: '滨江路 218 号',
    effectiveFlag: true,
  },
  {
    ...hangzhou,
    addressId: '2',
    name: '林知夏',
    mobile: '138****3204',
    countyId: '330106',
    countyName: '西湖区',
    townId: '0',
    townName: '',
    addressDetail: '文新路 66 号',
    effectiveFlag: false,
  },
];

const points = '滚筒内壁打孔更细，羊毛和真丝也能洗。超薄机身放得进 60 厘米深的橱柜，洗涤时低于 50 分贝，晚上也能用。';
/**
 * A single function at module level, so the handlers it serves keep the same identity on every
 * render.
 */
const nothing = () => undefined;

export default function ProductParts() {
  const s = useStyles();
  // The panel gets a copy with the width reduced by 24, the section's padding of 12 on both sides:
  // 390 becomes 366. Spreading into a new object leaves the one in the store unchanged.
  const metrics = useSelect((state) => state.commonModelStyles);
  const [tab, setTab] = useState(1);
  // Starts as the id of the first address. The default in onSelect covers an address without an
  // addressId and keeps this state a string.
  const [address, setAddress] = useState('1');
  return (
    <View style={s.parts}>
      <SellingPointsCard sellingPoints={points} />
      <View style={s.line}>
        <PreOccupyTag />
        <PreOccupyTag type="bordered" />
      </View>
      <PopMerchantHeader />
      <PopMerchantHeader isPop shopName="南栖电器专营店" />
      <View style={s.bar}>
        <ProductCollectionHeaderRightByTenant />
      </View>
      <CustomerListTabBarByTenant activeValue={tab} onChange={setTab} />
      <CustomerAuthBottomTipByTenant />
      <PreOccupyExplainPanel commonModelStyles={{ ...metrics, width: metrics.width - 24 }} onClose={nothing} />
      <DistributionPopup
        addresses={addresses}
        addressId={address}
        onSelect={({ addressId = '' }) => setAddress(addressId)}
        onOtherArea={nothing}
        onClose={nothing}
      />
    </View>
  );
}

/**
 * The bar aligns its content to the end, which puts the header's right-hand part at the right
 * edge, as in a page header.
 */
const useStyles = makeStyles((c) => ({
  parts: { gap: 12, padding: 12, backgroundColor: c.page },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  bar: { height: 44, alignItems: 'flex-end', backgroundColor: c.card },
}));
