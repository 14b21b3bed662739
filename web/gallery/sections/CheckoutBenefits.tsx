/*
 * Opens each benefit popup of the checkout from a button, on sample records held in this module.
 * One state value names the open popup, and a helper turns it into the visibility and the handlers
 * that the popups share. Choices in coupons, deposits, discounts and trade-in go into local state,
 * which comes back to the popup as new records, so marks and sums follow each press. Bundles and
 * third-party payment are passed as fixed data. No request is made here, and reloading the page
 * brings the samples back.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { KivButton } from '#/components/common/KivButton';
import { toast } from '#/components/common/KivToast';
import { makeStyles } from '#/components/common/styles';
import type {
  BundleDeals,
  Coupon,
  DailyDeposit,
  DiscountActivity,
  TradeInInfo,
} from '#/features/checkout/benefitRecords';
import { bundleDealTypeEnum } from '#/features/checkout/popups/benefits/bundleDeals';
import { BundleDealModal } from '#/features/checkout/popups/benefits/modals';
import type { TradeInChoice } from '#/features/checkout/popups/benefits/OrderTradeInPopup';
import { OrderCheckoutModals } from '#/features/checkout/popups/OrderCheckoutModals';
import type { ThirdPayInfo } from '#/features/checkout/thirdPayRecords';
import { useSelect } from '#/shell/store';

/**
 * Activities and coupons name their period fields differently, hence two objects to spread into
 * the records.
 */
const period = { displayBeginTime: '2026-12-01', displayEndTime: '2027-01-15' };
const couponPeriod = { beginTime: '2026-12-01', endTime: '2026-12-31' };

/**
 * The three differ on purpose in shape: a plain amount that starts selected, a long text with a
 * fraction and a deposit part, and a read-only one whose discount stands in discountInfos in place
 * of a plain amount.
 */
const coupons: Coupon[] = [
  { id: '70211', limitStr: '大家电通用', discount: 200, quota: 3000, selected: true, ...couponPeriod },
  {
    id: '70212',
    limitStr: '预存膨胀券，限指定品牌的冰箱、洗衣机和空调使用，不与以旧换新同享',
    discount: 100.5,
    quota: 2000,
    selected: true,
    multiLabel: 'YUCUN',
    depositDiscount: 50,
    ...couponPeriod,
  },
  {
    id: '70213',
    limitStr: '厨房小家电',
    businessLabel: '240',
    discountInfos: [{ discount: 0.88 }],
    readOnly: true,
    ...couponPeriod,
  },
];
const lostCoupon: Coupon = { id: '70214', limitStr: '电视专用', discount: 300, quota: 5000, ...couponPeriod };

/**
 * The deposit number identifies an entry when it is pressed, so it must be unique in this list.
 */
const deposits: DailyDeposit[] = [
  { depositNum: 'DJ2026121500031', availableAmount: 500, storeName: '滨江店', selected: true },
  { depositNum: 'DJ2026121800007', availableAmount: 1200.5, storeName: '滨江店' },
  { depositNum: 'DJ2026122000012', availableAmount: 300, storeName: '西湖店', readOnly: true },
];
const lostDeposit: DailyDeposit = {
  depositNum: 'DJ2026110200019',
  availableAmount: 200,
  storeName: '西湖店',
  unavailableReason: '仅限原门店使用',
};

/**
 * One list feeds two popups. The various mates popup gets only the entries with discountTypeCode
 * '0', here ids 1 and 2, while the shop exclusive popup gets all four.
 */
const discounts: DiscountActivity[] = [
  { activityId: '1', discountTypeCode: '0', activityEnterpriseName: '江南银行', ...period },
  {
    activityId: '2',
    discountTypeCode: '0',
    activityEnterpriseName: '知味咖啡',
    unAvailableReason: '与优惠券不能同时使用',
    ...period,
  },
  { activityId: '3', discountTypeCode: '1', activityName: '老顾客回馈', maxAvailableAmount: 150, ...period },
  { activityId: '4', discountTypeCode: '1', activityName: '样品间搬迁特惠', maxAvailableAmount: 80, ...period },
];

/**
 * Each step adds 3000 to the threshold and 200 to the discount: step 1 gives 200 off from 3000,
 * step 4 gives 800 off from 12000.
 */
const tiers = [1, 2, 3, 4].map((step) => ({ id: step, threshold: step * 3000, discount: step * 200 }));
const bundles: BundleDeals = {
  actInfoList: [
    {
      activityId: '11',
      discountTypeCode: '2',
      activityName: '厨房三件套',
      taoGouDiscountType: bundleDealTypeEnum.MarkdownOnPurchase,
      tierList: tiers,
      ...period,
    },
    {
      activityId: '12',
      discountTypeCode: '2',
      activityName: '新家全屋家电',
      taoGouDiscountType: bundleDealTypeEnum.FoldOffDiscount,
      tierList: [{ id: 1, threshold: 10000, proportion: 0.85, limitDiscount: 2000 }],
      ...period,
    },
  ],
  unActInfoList: [
    {
      activityId: '13',
      discountTypeCode: '2',
      activityName: '洗烘套装',
      unAvailableReason: '还需选购 1 台烘干机',
      ...period,
    },
  ],
};

/**
 * Ladder ids are unique only within one activity: id 1 occurs under both HX01 and HX02. A chosen
 * tier is therefore found by activity code and ladder id together.
 */
const trade: TradeInInfo = {
  tradeInActivitySkuVoList: [
    {
      skuUuid: 'a',
      skuName: '云米 10 公斤滚筒洗衣机 变频静音 高温除菌',
      tradeInActivityVoList: [
        {
          activityCode: 'HX01',
          activityName: '旧洗衣机换新',
          discountTypeCode: '0',
          ladderList: [
            { id: 1, ladderAmount: 2000, discountAmount: 200 },
            { id: 2, ladderAmount: 4000, discountAmount: 450, readOnly: true, unAvailableReason: '金额未达到' },
          ],
        },
        {
          activityCode: 'HX02',
          activityName: '环保回收',
          discountTypeCode: '1',
          ladderList: [{ id: 1, ladderAmount: 1500, discountAmount: 120 }],
        },
      ],
    },
  ],
};

/**
 * Used twice below. The plain activity list takes the array as it is, with nothing selected, while
 * the grouped list takes copies in which id 2 is selected. Without the copies the mark would show
 * in both.
 */
const ladders = [
  { id: 1, ladderAmount: 1000, discountAmount: 50, limitDiscountAmount: 0, estimateDiscountAmount: 50 },
  { id: 2, ladderAmount: 3000, discountAmount: 180, limitDiscountAmount: 180, estimateDiscountAmount: 180 },
  { id: 3, ladderAmount: 9000, discountAmount: 600, readOnly: true, unAvailableReason: '订单金额未达到' },
];
/**
 * Holds the flat lists and the grouped ones in one record, since both third-party payment popups
 * receive this same object. The start dates come in two forms, a number of milliseconds for M1 and
 * a date string for M2, so both are on show.
 */
const thirdPay: ThirdPayInfo = {
  availableActivityVoList: [
    { activityCode: 'A', activityName: '江南银行信用卡立减', discountType: 1, ladderList: ladders },
  ],
  unAvailableActivityVoList: [{ activityCode: 'B', activityName: '分期免息', missReason: '订单里没有参加活动的商品' }],
  availableMainActivityVoList: [
    {
      mainActivityCode: 'M1',
      mainActivityName: '年末支付节',
      startDate: 1796083200000,
      endDate: 1798675200000,
      groupActivityVoList: [
        {
          groupActivityCode: 'G1',
          groupActivityName: '银行立减',
          activityVoList: [
            {
              activityCode: 'A',
              activityName: '江南银行信用卡',
              discountType: 1,
              ladderList: ladders.map((ladder) => ({ ...ladder, selected: ladder.id === 2 })),
            },
          ],
        },
        { groupActivityCode: 'G2', groupActivityName: '分期免息', readOnly: true, activityVoList: [] },
      ],
    },
  ],
  unAvailableMainActivityVoList: [
    { mainActivityCode: 'M2', mainActivityName: '新卡礼遇', startDate: '2026-12-01', missReason: '活动名额已用完' },
  ],
};

/**
 * The keys serve as popup names and the values as button labels; the order here is the order of
 * the buttons.
 */
const names = {
  coupon: '优惠券',
  dailyDeposit: '日常订金',
  dropPrice: '门店立减',
  bundleDeal: '套购优惠',
  shopExclusive: '门店专享优惠',
  variousMates: '异业折扣',
  tradeIn: '换新补贴',
  thirdPay: '三方支付',
  thirdPayNew: '三方支付（分组）',
};
/**
 * Derived from the keys above, so a popup name that has no button fails the type check.
 */
type Name = keyof typeof names;

/**
 * Switches the entries that match and leaves the rest as the same objects. A missing selected
 * counts as off, so the first press turns it on. Other entries keep their marks, which lets
 * several coupons or deposits be selected at once.
 */
const flip = <T extends { selected?: boolean }>(items: readonly T[], isPressed: (item: T) => boolean) =>
  items.map((item) => (isPressed(item) ? { ...item, selected: !item.selected } : item));

/** A tier is switched; the others of its activity are off then. */
const tradeWith = (info: TradeInInfo, { selectedActivityItem, selectedLadderItem }: TradeInChoice): TradeInInfo => ({
  tradeInActivitySkuVoList: info.tradeInActivitySkuVoList?.map((sku) => ({
    ...sku,
    tradeInActivityVoList: sku.tradeInActivityVoList?.map((activity) =>
      activity.activityCode === selectedActivityItem.activityCode
        ? {
            ...activity,
            ladderList: activity.ladderList?.map((ladder) => ({
              ...ladder,
              selected: ladder.id === selectedLadderItem.id && !ladder.selected,
            })),
          }
        : activity,
    ),
  })),
});

export default function CheckoutBenefits() {
  const s = useStyles();
  // The height sizes the stage, and the whole object goes on to the popups as their measures.
  const metrics = useSelect((state) => state.commonModelStyles);
  // Undefined means that no popup is open. As a single name is kept, two popups can't be visible
  // together.
  const [open, setOpen] = useState<Name>();
  const [myCoupons, setCoupons] = useState(coupons);
  // The total passed to the popup is summed from this list on each render: 500 at the start,
  // 1700.5 once the second deposit is selected as well.
  const [myDeposits, setDeposits] = useState(deposits);
  // Kept as a string, which is the form the popup submits.
  const [dropPrice, setDropPrice] = useState('0');
  const [activities, setActivities] = useState(discounts);
  const [tradeIn, setTradeIn] = useState(trade);

  const onHide = () => setOpen(undefined);
  // The default for submitting: a message, then closing. It saves nothing itself, as choices are
  // already in state by then.
  const onSubmit = () => {
    toast('已保存');
    onHide();
  };
  // Spread first in each popup's props, so a key written after it wins. The drop price popup uses
  // this: its own onSubmit takes the new price and replaces the shared one, so the message and the
  // closing above are not run by it.
  const slot = (name: Name) => ({ visible: open === name, onHide, onSubmit });
  // At most one activity stays selected, across both popups that share the list. With 3 selected,
  // pressing 4 leaves only 4 on, and pressing 4 again leaves none. The discount of every entry is
  // emptied too, so an amount entered for an earlier choice does not stay behind.
  const choose = ({ activityId }: DiscountActivity) =>
    setActivities((list) =>
      list.map((one) => ({ ...one, discount: '', selected: one.activityId === activityId && !one.selected })),
    );
  return (
    <View style={[s.stage, { height: metrics.height }]}>
      {Object.entries(names).map(([name, label]) => (
        <KivButton key={name} kind="second" title={label} timeOut={300} onPress={() => setOpen(name as Name)} />
      ))}
      <OrderCheckoutModals
        commonModelStyles={metrics}
        couponModal={{
          ...slot('coupon'),
          coupon: { availableCouponVOs: myCoupons, unavailableCouponVOs: [lostCoupon] },
          // The id is unique in this list, so exactly one coupon is switched.
          onSelect: ({ id }) => setCoupons((list) => flip(list, (one) => one.id === id)),
        }}
        dailyDepositModal={{
          ...slot('dailyDeposit'),
          dailyDeposit: { availableDailyDepositVos: myDeposits, unavailableDailyDepositVos: [lostDeposit] },
          totalDailyDepositPrice: myDeposits.reduce(
            (sum, one) => sum + (one.selected ? Number(one.availableAmount) : 0),
            0,
          ),
          onSelect: ({ depositNum }) => setDeposits((list) => flip(list, (one) => one.depositNum === depositNum)),
        }}
        dropPriceModal={{ ...slot('dropPrice'), dropPrice, maxPrice: 100, onSubmit: setDropPrice }}
        variousMatesDiscountModal={{
          ...slot('variousMates'),
          actInfoList: activities.filter(({ discountTypeCode }) => discountTypeCode === '0'),
          onSelect: choose,
        }}
        shopExclusiveDiscountModal={{
          ...slot('shopExclusive'),
          actInfoList: activities,
          onSelect: choose,
          // The popup hands back a whole activity, which takes the place of the one with the same
          // id. Fields absent from it are lost, as nothing is merged.
          onChange: (changed) =>
            setActivities((list) => list.map((one) => (one.activityId === changed.activityId ? changed : one))),
        }}
        tradeInModal={{
          ...slot('tradeIn'),
          tradeInInfoVo: tradeIn,
          // Built from the latest state, so quick presses in a row each count. Pressing the
          // selected tier again turns it off, and a selected tier of another activity stays on.
          onSelect: (choice) => setTradeIn((info) => tradeWith(info, choice)),
        }}
        thirdPayModal={{ ...slot('thirdPay'), thirdPayInfoVo: thirdPay }}
        thirdPayNewModal={{ ...slot('thirdPayNew'), thirdPayInfoVo: thirdPay }}
      />
      <BundleDealModal {...slot('bundleDeal')} commonModelStyles={metrics} taoGouDiscountVo={bundles} />
    </View>
  );
}

/**
 * What reaches past the stage's set height is cut off.
 */
const useStyles = makeStyles((c) => ({
  stage: { overflow: 'hidden', gap: 8, padding: 12, backgroundColor: c.card },
}));
