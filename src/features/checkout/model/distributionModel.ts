import { defineModel, keeping, later } from '#/shell/store';
import type { ChosenDelivery, DeliveryGoods, DeliveryPlan, DeliverySku } from '../deliveryRecords';
import type { Settlement } from '../settlementRecords';

/** The goods of one kind in the settlement of a sample. */
interface SampleGoods extends DeliveryGoods {
  superSkuVos?: ReadonlyArray<
    Omit<DeliverySku, 'skuId' | 'skuType'> & {
      itemNum: string;
      type: number;
      selectedShipmentType?: number;
      promiseType?: number;
    }
  > | null;
}

/** The settlement of a sample or of clearance goods, as far as their delivery goes. */
export interface SampleSettlement {
  smallMediumVo?: SampleGoods | null;
  largeAppliancesVo?: SampleGoods | null;
  kivLargeAppliancesVo?: SampleGoods | null;
  /** By sku; of these facts, delivery needs to know what the factory sends. */
  skuInfoMap?: Settlement['skuInfoMap'];
  shipmentVos?: ReadonlyArray<{ shipmentType: number }> | null;
  selectedSettleCalendarVos?: readonly ChosenDelivery[] | null;
  tipsMsg?: Readonly<Record<string, string>> | null;
}

type SamplePlan = Pick<DeliveryPlan, 'smallMediumVO' | 'largeAppliancesVO' | 'kivLargeAppliancesVO'>;

interface DistributionState extends Required<SamplePlan> {
  /** The settlement, with its goods as the checkout has them. */
  orderCheck: (SampleSettlement & SamplePlan & { shipmentTypeSet: readonly number[] }) | null;
  /** The chosen delivery of each kind of goods. */
  selectSmallVo: DeliveryGoods | null;
  selectLagVo: DeliveryGoods | null;
  selectKivLagVo: DeliveryGoods | null;
}

type State = DistributionState;
const initial: State = {
  orderCheck: null,
  selectSmallVo: null,
  selectLagVo: null,
  selectKivLagVo: null,
  smallMediumVO: {},
  largeAppliancesVO: {},
  kivLargeAppliancesVO: {},
};

const keep = keeping<State>();

/** How samples and clearance goods reach the customer. */
export const distribution = defineModel({
  namespace: 'Distribution',
  ofSale: true,
  state: initial,
  effects: later(() => import('./distributionEffects')),
  reducers: {
    setSettlement: (
      state: State,
      { settlement, plan }: { settlement: NonNullable<State['orderCheck']>; plan: Required<SamplePlan> },
    ): State => ({ ...state, ...plan, orderCheck: settlement }),
    setSelectSmall: keep('selectSmallVo'),
    setSelectLag: keep('selectLagVo'),
    setSelectKivLag: keep('selectKivLagVo'),
  },
});

declare module '#/shell/store' {
  interface Models {
    Distribution: typeof distribution;
  }
}
