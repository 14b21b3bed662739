/*
 * Opens the paper popups of the checkout one at a time: invoice, remark, outside order code, goods
 * out of stock, rebates and agreement. The list of paper names makes the buttons, and the state
 * holds the name of the open one. A helper gives each popup its visibility, measures and closing
 * handler. Invoice and rebate choices are kept in state and handed back, while most other submits
 * just close. Switches and a checkbox beside the buttons share one flag.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { KivButton } from '#/components/common/KivButton';
import { Checkbox } from '#/components/common/older/Checkbox';
import { KivNavBar } from '#/components/common/older/KivNavBar';
import { useCommonStyles } from '#/components/common/styles';
import type { RebateActivity, RebateLists } from '#/features/checkout/benefitRecords';
import { CheckoutPanel } from '#/features/checkout/popups/CheckoutPanel';
import { AgreementModal } from '#/features/checkout/popups/papers/AgreementModal';
import { InvoiceModal } from '#/features/checkout/popups/papers/InvoiceModal';
import type { Invoice } from '#/features/checkout/popups/papers/invoice/records';
import { NoGoodsAllModal, NoGoodsModal } from '#/features/checkout/popups/papers/NoGoodsModal';
import { RebateModal } from '#/features/checkout/popups/papers/RebateModal';
import { RemarksModal } from '#/features/checkout/popups/papers/RemarksModal';
import { OrderExternalOrderCodePopup } from '#/features/checkout/popups/papers/remarks/OrderExternalOrderCodePopup';
import { VexaSwitch } from '#/kit/VexaSwitch';
import { useSelect } from '#/shell/store';

/**
 * Each region has an id and a name side by side, from province down to town, and the two must be
 * changed together.
 */
const address = {
  name: '林知夏',
  mobile: '138****3204',
  addressDetail: '文三路 90 号 3 幢 1202 室',
  provinceId: 15,
  provinceName: '浙江',
  cityId: 1213,
  cityName: '杭州市',
  countyId: 3411,
  countyName: '西湖区',
  townId: 59331,
  townName: '文新街道',
};
/**
 * Reaches the invoice popup only when the page address has the special parameter; otherwise
 * undefined is passed.
 */
const qualification = {
  addedTaxCompanyName: '杭州青禾家居有限公司',
  addedTaxTaxpayerCode: '91330106MA2B1C3D4E',
  addedTaxRegisteredAddress: '杭州市西湖区文三路 90 号',
  addedTaxRegisteredPhone: '0571-88001234',
  addedTaxOpenBank: '杭州城西支行',
  addedTaxBankAccount: '3301 0401 6000 0012 345',
};
/**
 * The colour is put in before encoding, so its # is escaped with the rest and does not cut the
 * data URI short.
 */
const picture = (color: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 72 72"><rect x="20" y="10" width="32" height="52" rx="3" fill="${color}"/></svg>`)}`;
/**
 * The third entry has neither a number nor a picture, to show the popup with those fields absent.
 * The out of stock popup gets the entries whole, while the rebate popup gets them without their
 * type.
 */
const goods = [
  { skuId: '100238417', type: 0, num: 1, name: '双变频风冷十字对开门冰箱 501 升', imgUrl: picture('#8FA3B0') },
  { skuId: '100238522', type: 0, num: 2, name: '滚筒洗衣机 10 公斤', imgUrl: picture('#B0A58F') },
  { skuId: '100238611', type: 3, name: '保鲜盒三件套' },
];
/**
 * The extra fields come last and win over the defaults. The defaults give two coupons of 100, each
 * with a quota of 1000, and all sample goods as supported.
 */
const rebate = (activityId: string, displayTitle: string, more?: Partial<RebateActivity>): RebateActivity => ({
  activityId,
  displayTitle,
  remainingAmount: 120,
  batchInfoList: [{ batchId: '1', discount: 100, num: 2, quota: 1000 }],
  supportSkuSet: goods,
  ...more,
});
/**
 * Covers a rebate that can be chosen, one that is selected while it also carries a reason, one
 * that was missed, and a list that is empty.
 */
const rebates: RebateLists = {
  danFanReAvailableCouponActivityVOs: [
    rebate('3101', '冰箱返券'),
    rebate('3102', '洗衣机返券', { selected: true, unavailableReasons: ['与门店立减不能同时使用'] }),
  ],
  danFanReUnavailableCouponActivityVOs: [rebate('3103', '空调返券', { missReason: '订单中没有参加活动的商品' })],
  reAvailableCouponActivityVOs: [],
};
/**
 * Forty copies of the text make the body long, so the popup can be seen with more than a few
 * lines.
 */
const agreement = {
  version: '3',
  agreementBody: '服务人员会在约定时间内上门。顾客需确认安装环境符合要求。'.repeat(40),
};

/**
 * The constant assertion keeps the literal names, from which the type below is derived. A name
 * added here gets a button at once, but shows something only when a popup asks for it.
 */
const papers = ['invoice', 'remark', 'code', 'noGoods', 'noGoodsAll', 'rebate', 'agreement'] as const;
type Paper = (typeof papers)[number];

/** `?special`: the customer may have special invoices. */
const query = new URLSearchParams(location.search);

export default function CheckoutPapers() {
  const s = useCommonStyles();
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  const [open, setOpen] = useState<Paper>();
  // Starts as type 1 with the special parameter and as type 0 without it. After that it holds what
  // the invoice popup last submitted.
  const [invoiceInfo, setInvoiceInfo] = useState<Invoice>({ invoiceType: query.has('special') ? 1 : 0 });
  const [settleInfo, setSettleInfo] = useState(rebates);
  // Shared by two switches and the checkbox. The second switch shows the opposite value, so
  // pressing any of the three moves them all.
  const [isOn, setOn] = useState(true);
  const onHide = () => setOpen(undefined);
  // Compares the given name with the open one, so at most one popup is visible and every one
  // closes through the same handler.
  const panel = (paper: Paper) => ({ visible: open === paper, commonModelStyles, onHide });
  // Finds the rebate by object identity, so the popup has to pass back the very object it
  // received; a copy with the same id would change nothing. Only the pressed entry is replaced,
  // and the other lists stay as they are.
  const toggle = (pressed: RebateActivity) =>
    setSettleInfo({
      ...settleInfo,
      danFanReAvailableCouponActivityVOs: settleInfo.danFanReAvailableCouponActivityVOs?.map((one) =>
        one === pressed ? { ...one, selected: !one.selected } : one,
      ),
    });
  // The page is 40 lower than the height in the store, while the popups get the measures
  // unchanged.
  return (
    <View style={[s.bgColorWhite, { height: commonModelStyles.height - 40 }]}>
      <KivNavBar title="发票与备注" />
      <View style={[s.p12, s.row, { gap: 12, flexWrap: 'wrap', alignItems: 'center' }]}>
        {papers.map((paper) => (
          <KivButton key={paper} kind="second" title={paper} timeOut={300} onPress={() => setOpen(paper)} />
        ))}
        <VexaSwitch value={isOn} aria-label="回收" onChange={() => setOn(!isOn)} />
        <VexaSwitch value={!isOn} aria-label="转账" width={40} height={20} onChange={() => setOn(!isOn)} />
        <VexaSwitch value disabled aria-label="配送" />
        <Checkbox checked={isOn} checkText="需要安装" onChange={() => setOn(!isOn)} />
      </View>
      <InvoiceModal
        {...panel('invoice')}
        invoiceInfo={invoiceInfo}
        checkAddress={address}
        hasAddedTax
        addedTaxInvoiceInfo={query.has('special') ? qualification : undefined}
        onSubmit={setInvoiceInfo}
      />
      <RemarksModal {...panel('remark')} remarks="送货前请电话联系" max={60} onSubmit={onHide} />
      <CheckoutPanel
        {...panel('code')}
        onClose={onHide}
        detail={<OrderExternalOrderCodePopup placeholderText="外部订单号" onSubmit={onHide} onHide={onHide} />}
      />
      <NoGoodsModal {...panel('noGoods')} items={goods} onRemoveProducts={onHide} onBackShoppingCart={onHide} />
      <NoGoodsAllModal {...panel('noGoodsAll')} onBackShoppingCart={onHide} />
      <RebateModal
        {...panel('rebate')}
        settleInfo={settleInfo}
        smallMediumVO={{ smallMediumSkuVOList: goods.map(({ type, ...sku }) => sku) }}
        onSelectDanFan={toggle}
        onSubmit={onHide}
      />
      <AgreementModal {...panel('agreement')} agreement={agreement} onSubmit={onHide} />
    </View>
  );
}
