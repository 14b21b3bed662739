/*
 * Shows rebate activities in two tabs, single products first and packages second, inside a popup
 * with a confirm button. The lists come from `settleInfo`; a press on a card goes to the callback
 * of its tab, and the tick moves only when the owner passes in changed lists. Local state is
 * limited to the starting tab and the product whose bubble shows, which both tabs share and a
 * timer clears. Confirming and closing both end in `onHide`, told apart by its argument.
 */
import { useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PopupFrame } from '#/components/sheet/PopupFrame';
import { makeStyles, px2dp } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaScrollTabView } from '#/kit/VexaScrollTabView';
import type { RebateActivity, RebateLists } from '../../../benefitRecords';
import type { DeliveryPlan, DeliverySku } from '../../../deliveryRecords';
import { Cards } from '../../PopupTabs';
import { usePopupStyles } from '../../styleSheet';
import { ActivityCard } from './ActivityCard';
import { canChange, firstTab, PACKAGE, skusOf } from './rebates';

export interface OrderRebatePopupProps extends DeliveryPlan {
  /** The choice so far; it comes back changed after each press. */
  settleInfo?: RebateLists;
  imgPrefix?: string;
  /** A press on an activity: of a package, or of a single product. */
  onSelect?: (activity: RebateActivity) => void;
  onSelectDanFan?: (activity: RebateActivity) => void;
  /** The packages come into view: single products chosen meanwhile may have changed them. */
  checkReCouponActivity?: () => void;
  onSubmit?: () => void;
  /** "handleData": without a confirmation. */
  onHide?: (how: 'handleData' | '') => void;
}

/**
 * The same product can be covered by more than one activity, so the activity is kept with it and
 * the bubble opens only on a card with that id.
 */
interface Shown {
  sku: DeliverySku;
  activityId: string;
}

/**
 * In milliseconds.
 */
const BUBBLE_TIME = 3000;

/** Activities that return coupons for this order. What a press chooses is decided outside. */
export function OrderRebatePopup(props: OrderRebatePopupProps) {
  const { settleInfo = {}, imgPrefix, onSubmit, onHide } = props;
  const s = useStyles();
  const { actions } = usePopupStyles();
  // Worked out once, from the lists of the first render. Later changes of `settleInfo` after a
  // press must not move the user to another tab.
  const [selectPage] = useState(() => firstTab(settleInfo));
  const [selectProduct, setSelectProduct] = useState<Shown>();
  // Each press on a picture stores a new object, so even a second press on the same picture
  // restarts the time: pressed at 0 and again at 2000, the bubble goes at 5000. The cleanup stops
  // the older timer, which would otherwise take the newer bubble away at 3000, and also ends it
  // when the popup unmounts.
  useEffect(() => {
    if (!selectProduct) return undefined;
    // The third argument is handed to the setter when the time is up, which empties the state.
    const timer = setTimeout(setSelectProduct, BUBBLE_TIME, undefined);
    return () => clearTimeout(timer);
  }, [selectProduct]);

  // Without `onSubmit` a confirmation does nothing and the popup stays. Otherwise the choice is
  // submitted first, and the empty string then tells the owner that this was not a plain close.
  const submit = () => {
    if (!onSubmit) return;
    onSubmit();
    onHide?.('');
  };
  const goods = { product: skusOf(props), imgPrefix, selectProduct, onSelectProduct: setSelectProduct };
  return (
    <PopupFrame title={t('returnCoupon')} onHide={() => onHide?.('handleData')} onConfirm={submit} bodyStyle={actions}>
      <VexaScrollTabView.ScrollTabView
        preLoad
        initialPage={selectPage}
        renderTabBar={() => (
          <VexaScrollTabView.ScrollTabBar
            style={s.bar}
            tabStyle={s.tab}
            underlineStyle={s.underline}
            tabsFontSize={px2dp(16)}
            tabActiveFontSize={px2dp(16)}
          />
        )}
        onChangeTab={({ i }) => {
          // The index is the position of the child below, so the order of the two Activities has
          // to agree with PACKAGE and with what `firstTab` returns.
          if (i === PACKAGE) props.checkReCouponActivity?.();
        }}
      >
        <Activities
          {...goods}
          tabLabel={t('singleProductCashback')}
          available={settleInfo.danFanReAvailableCouponActivityVOs ?? []}
          unavailable={settleInfo.danFanReUnavailableCouponActivityVOs ?? []}
          onPress={props.onSelectDanFan}
        />
        <Activities
          {...goods}
          isPackage
          tabLabel={t('packageCashback')}
          available={settleInfo.reAvailableCouponActivityVOs ?? []}
          unavailable={settleInfo.reUnavailableCouponActivityVOs ?? []}
          onPress={props.onSelect}
        />
      </VexaScrollTabView.ScrollTabView>
    </PopupFrame>
  );
}

interface ActivitiesProps {
  tabLabel: string;
  isPackage?: boolean;
  available: readonly RebateActivity[];
  unavailable: readonly RebateActivity[];
  /**
   * Receives the activity as it was before the press; its `selected` still has the old value.
   */
  onPress?: (activity: RebateActivity) => void;
  product: readonly DeliverySku[];
  imgPrefix?: string;
  selectProduct?: Shown;
  onSelectProduct: (shown: Shown) => void;
}

/**
 * A package's remainder is passed on as it is, with 0 for a missing one. For single products it is
 * cut to a whole number: "12.7" gives 12, and a missing value parses to NaN and so becomes 0.
 */
const remainingOf = ({ remainingAmount }: RebateActivity, isPackage: boolean) =>
  isPackage
    ? t('remainingAmount', [remainingAmount ?? 0])
    : t('remainingStock', [Number.parseInt(String(remainingAmount), 10) || 0]);

/**
 * One tab. `canChange` gets the whole available list because packages depend on each other: with A
 * ticked and B not, A stays open so that it can be given back, and B is closed. In the other tab
 * both stay open unless they are read-only. Unavailable activities are plain text, keyed by
 * activity and first batch together, so that one activity listed with different batches still gets
 * distinct keys.
 */
function Activities({ isPackage = false, available, unavailable, onPress, ...goods }: ActivitiesProps) {
  const s = useStyles();
  const { selectProduct, onSelectProduct } = goods;
  // The image stands for the tab only when both lists are empty; with one of them filled, just
  // that section is drawn.
  if (!available.length && !unavailable.length) return <ListEmptyImage text={t('noActivity')} />;
  return (
    <ScrollView style={s.flex1}>
      {available.length > 0 && (
        <Cards items={available} keyOf={({ activityId }) => activityId} empty="">
          {(activity) => (
            <ActivityCard
              activity={activity}
              remaining={remainingOf(activity, isPackage)}
              isOpen={canChange(activity, isPackage, available)}
              product={goods.product}
              imgPrefix={goods.imgPrefix}
              detail={selectProduct?.activityId === activity.activityId ? selectProduct.sku : undefined}
              onShowDetail={(sku) => onSelectProduct({ sku, activityId: activity.activityId })}
              onPress={() => onPress?.(activity)}
            />
          )}
        </Cards>
      )}
      {unavailable.length > 0 && (
        <View style={s.reasons}>
          <Text role="heading" style={[s.fontTitle16, s.fontBold]}>
            {t('reasonNotCashback')}
          </Text>
          {unavailable.map(({ displayTitle, activityId, batchInfoList, missReason }) => (
            <View key={`${activityId} ${batchInfoList?.[0]?.batchId}`}>
              <Text numberOfLines={1} style={[s.fontTitle14, s.fontBold]}>{`${displayTitle ?? ''}${activityId}`}</Text>
              <Text style={s.fontSubtitle14}>{missReason}</Text>
            </View>
          ))}
        </View>
      )}
    </ScrollView>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { height: 50, backgroundColor: c.card },
  tab: { minWidth: 100 },
  underline: { width: 48, height: 4 },
  reasons: { gap: 12, padding: 12, backgroundColor: c.card },
}));
