import type { Amount } from '#/shell/utils/amounts';

/** A step of an activity that a way to pay offers. */
export interface ThirdPayLadder {
  id: string | number;
  ladderAmount?: Amount;
  discountAmount?: Amount;
  /** 0: without a limit. */
  limitDiscountAmount?: Amount;
  estimateDiscountAmount?: Amount;
  selected?: boolean;
  readOnly?: boolean;
  /** Taken when the whole group is tapped. */
  bestRecommendation?: boolean;
  unAvailableReason?: string | null;
}

export interface ThirdPayActivity {
  activityCode: string;
  activityName?: string;
  /** 1: an amount off; any other: a discount. */
  discountType?: number;
  startDate?: string | number;
  endDate?: string | number;
  selected?: boolean;
  /** It may stay without a ladder. */
  readOnly?: boolean;
  ladderList?: readonly ThirdPayLadder[] | null;
  /** Of activities that can't be used. */
  missReason?: string | null;
}

export interface ActivityGroup {
  groupActivityCode: string;
  groupActivityName?: string;
  selected?: boolean;
  readOnly?: boolean;
  activityVoList?: readonly ThirdPayActivity[] | null;
  unavailableReason?: string | null;
}

/** Activities in groups: the newer form. */
export interface MainActivity {
  mainActivityCode: string;
  mainActivityName?: string | null;
  selected?: boolean;
  startDate?: string | number;
  endDate?: string | number;
  groupActivityVoList?: readonly ActivityGroup[] | null;
  missReason?: string | null;
  /** The invoice needs the payer's true name, and the identity card in place of the tax code. */
  realNameAuth?: boolean;
  idInTaxNum?: boolean;
  /** When the goods have to be delivered. */
  performableTimeType?: number;
  relativeTime?: string | number | null;
  absoluteTime?: string | number | null;
}

/** Goods that the activities are about. */
export interface ThirdPaySku {
  skuId: string;
  skuUuid?: string;
  num?: number;
  includeVirtualPrice?: Amount;
  excludeVirtualPrice?: Amount;
  firstCateId?: string | number;
  secondCateId?: string | number;
  thirdCateId?: string | number;
}

export interface ThirdPayInfo {
  /** The older form. */
  availableActivityVoList?: readonly ThirdPayActivity[] | null;
  unAvailableActivityVoList?: readonly ThirdPayActivity[] | null;
  availableMainActivityVoList?: readonly MainActivity[] | null;
  unAvailableMainActivityVoList?: readonly MainActivity[] | null;
  skuList?: readonly ThirdPaySku[] | null;
  unAvailableReason?: string | null;
}

/** What an activity demands of the order: "invoiceRemark", "invoiceType". */
export interface PlaceOrderConfig {
  items?: ReadonlyArray<{ itemCode: string; itemValue?: string }> | null;
}

/** An activity as it is sent: with its chosen ladders, in the newer form also with its group. */
export type ChosenActivity = ThirdPayActivity &
  Partial<
    Pick<MainActivity, 'mainActivityCode' | 'mainActivityName'> &
      Pick<ActivityGroup, 'groupActivityCode' | 'groupActivityName'>
  >;

/** Answer to a chosen activity. It holds no goods: the settlement is loaded again. */
export interface ThirdPayAnswer {
  thirdPayDiscount?: Amount;
  placeOrderConfigs?: readonly PlaceOrderConfig[] | null;
  thirdPayInfoVo?: ThirdPayInfo | null;
}
