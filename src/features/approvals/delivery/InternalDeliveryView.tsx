/*
 * Lists the store's orders to its warehouse, searched by state and order number. ApplicationList
 * drives it and gets the state codes, the loader, the key and the card renderer from here. The
 * loader adds the current user, shop and warehouse to the search. A touched card hands its whole
 * record to the detail page, which asks for the rest by the order number in it.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { RowTouchable } from '#/components/button/RowTouchable';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { getStore } from '#/shell/store';
import { GoodsLine } from '../GoodsLine';
import { ApplicationList, type ApplicationSearch } from '../goods/ApplicationList';
import { GoodsStrip } from '../goods/GoodsStrip';
import { withShop } from '../goods/withShop';
import { StateTag } from '../StateTag';
import type { PoPlan } from './deliveryRecords';
import { getPoPlanList } from './deliveryService';
import { piecesOf } from './orderLines';
import { stateOfPlan } from './planStates';

/** Codes of the states, as the list is asked for them. */
const states = { all: '', pending: '1', rejected: '3', approved: '2' } as const;
/**
 * Derived from the values above, so the codes that loadPlans accepts can't drift from those the
 * list offers.
 */
type State = (typeof states)[keyof typeof states];

/**
 * The state is asked for as a string, while a record carries flwStatus as a number: '3' here is
 * the 3 of planStatusEnum.rejected. As with goods, page 0 is sent as pageNum 1.
 */
function loadPlans({ status, number }: ApplicationSearch<State>, page: number) {
  const { pin } = getStore().getState().Common.userInfo;
  // The shop's siteId is what the service calls whId. Without one no request for orders goes out,
  // and the answer counts as a success without data, not as a failure.
  return withShop(async ({ id: shopId, siteId: whId }) => {
    // Nobody delivers to a store without a warehouse.
    if (!whId) return { success: true };
    return getPoPlanList({
      pageNum: page + 1,
      pageSize: 10,
      type: 1,
      submitUserType: '1',
      pin,
      shopId,
      whId,
      flwStatus: status,
      poPlanNo: number,
    });
  });
}

const keyOf = ({ poPlanNo }: PoPlan) => poPlanNo;
/**
 * Spreads the record, so memo on the card compares field by field. A record fetched anew brings a
 * new array of lines and is drawn again even if its texts are the same.
 */
const renderPlan = (plan: PoPlan) => <PlanCard {...plan} />;

/** What the store has ordered from its warehouse. */
export default function InternalDeliveryView() {
  return (
    <ApplicationList
      states={states}
      load={loadPlans}
      keyOf={keyOf}
      renderRecord={renderPlan}
      searchPlaceholder={t('searchByOrderNumber')}
      addText={t('applyForInternalOrder')}
      onAdd={() => Actions.push({ routeName: 'InternalDeliveryApply' })}
    />
  );
}

/**
 * An order without lines shows no goods, one line gets a full row, and more share a strip with the
 * total. totalNum wins where it is given; without it, lines of 2 and 3 pieces give 5.
 */
const PlanCard = memo((plan: PoPlan) => {
  const s = useStyles();
  const { poPlanNo, flwStatus, flwStatusStr, planDate, totalNum, poPlanItemDtoList } = plan;
  const lines = poPlanItemDtoList ?? [];
  // Undefined when there are no lines, which is why it is checked again beside the length.
  const [only] = lines;
  return (
    <RowTouchable style={s.card} onPress={() => Actions.push({ routeName: 'InternalDeliveryDetail', props: { plan } })}>
      <Text numberOfLines={1} style={[s.fontTitle16, s.fontMedium]}>
        {t('orderNumberInfo', [poPlanNo])}
      </Text>
      {lines.length > 1 && <GoodsStrip lines={lines} total={totalNum ?? piecesOf(lines)} />}
      {lines.length === 1 && only && (
        <GoodsLine
          picture={only.completeMainPic ?? ''}
          code={t('itemCodeFormatted', [only.skuId])}
          name={only.skuName}
          facts={[]}
        />
      )}
      <View style={s.foot}>
        <StateTag status={stateOfPlan(flwStatus)} name={flwStatusStr} />
        <Text style={s.fontSubtitle14}>{planDate}</Text>
      </View>
    </RowTouchable>
  );
});

/**
 * In a card stretched beyond its content, the automatic top margin pushes the foot to the bottom,
 * so state and date line up across cards of one height.
 */
const useStyles = makeStyles((c) => ({
  card: { flex: 1, gap: 12, padding: 12, borderRadius: 8, backgroundColor: c.card },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 'auto',
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
}));
