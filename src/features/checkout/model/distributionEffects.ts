/*
 * Turns a loaded settlement into three kinds of goods in the checkout's own form, stores them and
 * marks the chosen delivery of each. `initData` runs the whole path and ends with the settlement's
 * tips. The three selecting effects differ just in the kind they mark and the state field they
 * fill.
 */
import { handleTypeRender } from '#/net/handleTypeRender';
import type { Effects } from '#/shell/store';
import { timeFormat } from '#/shell/time';
import type { ChosenDelivery, DeliveryGoods } from '../deliveryRecords';
import { deliveryKinds } from './deliveryKinds';
import type { SampleSettlement } from './distributionModel';
import { markGoods } from './marks';
import { sayTip } from './operate';

interface Marking {
  data: DeliveryGoods;
  selectVo?: readonly ChosenDelivery[] | null;
}

/**
 * Worked out at each call, as a constant would keep yesterday's date once the app runs past
 * midnight.
 */
const today = () => timeFormat(Date.now(), 'YYYY-MM-DD');

export async function selectSmallVoInfo({ data, selectVo }: Marking, { put }: Effects): Promise<void> {
  put({ type: 'Distribution/setSelectSmall', selectSmallVo: markGoods('S', data, selectVo, today()) });
}

export async function selectLagerVo({ data, selectVo }: Marking, { put }: Effects): Promise<void> {
  put({ type: 'Distribution/setSelectLag', selectLagVo: markGoods('L', data, selectVo, today()) });
}

export async function selectKivLagerVo({ data, selectVo }: Marking, { put }: Effects): Promise<void> {
  put({ type: 'Distribution/setSelectKivLag', selectKivLagVo: markGoods('KivL', data, selectVo, today()) });
}

/** The goods of one kind, in the form that the checkout has for them. */
function goodsOf(
  kind: 'S' | 'L' | 'KivL',
  goods: SampleSettlement['smallMediumVo'],
  { skuInfoMap }: SampleSettlement,
): DeliveryGoods {
  // The order matters: the map's `kivSkuFactoryShip` gives way to a field of that name on the sku
  // itself, while the fields after the spread replace the sku's own.
  const skus = goods?.superSkuVos?.map((sku) => ({
    kivSkuFactoryShip: skuInfoMap?.[sku.itemNum]?.kivSkuFactoryShip,
    ...sku,
    skuId: sku.itemNum,
    skuType: handleTypeRender(sku.type),
    shipmentSelect: sku.selectedShipmentType,
  }));
  // For L the list lands in `largeAppliancesSkuVOList`, where `skusOf` looks for it. Null goods
  // still become an object with an empty list.
  return { ...goods, [deliveryKinds[kind].skus]: skus ?? [], answeredOn: today() };
}

/** Takes over a settlement that has just been loaded. */
export async function initData({ data }: { data: SampleSettlement }, tools: Effects): Promise<void> {
  const plan = {
    smallMediumVO: goodsOf('S', data.smallMediumVo, data),
    largeAppliancesVO: goodsOf('L', data.largeAppliancesVo, data),
    kivLargeAppliancesVO: goodsOf('KivL', data.kivLargeAppliancesVo, data),
  };
  const shipmentTypeSet = (data.shipmentVos ?? []).map(({ shipmentType }) => shipmentType);
  // The plan is stored twice: within `orderCheck` and, through the reducer, as state fields of its
  // own.
  tools.put({ type: 'Distribution/setSettlement', settlement: { ...data, ...plan, shipmentTypeSet }, plan });
  // One list of choices serves all three kinds.
  const selectVo = data.selectedSettleCalendarVos;
  await selectLagerVo({ data: plan.largeAppliancesVO, selectVo }, tools);
  await selectSmallVoInfo({ data: plan.smallMediumVO, selectVo }, tools);
  await selectKivLagerVo({ data: plan.kivLargeAppliancesVO, selectVo }, tools);
  sayTip(data.tipsMsg);
}
