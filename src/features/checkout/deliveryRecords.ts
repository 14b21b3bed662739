import type { ChosenDay, MerchantStore, ShipSku } from '#/features/cart/merchant/merchantRecords';
import type { Amount } from '#/shell/utils/amounts';

/** A time of a day. */
export interface DeliverySlot {
  timeRange: string;
  /** What this time costs on top. */
  freight?: Amount;
  selected?: boolean;
}

/** A day on which goods can be delivered, sent off or installed. */
export interface DeliveryDay {
  /** "YYYY-MM-DD". */
  dateStr: string;
  /** "1" is Monday, "7" Sunday. */
  week: string;
  selected?: boolean;
  /** Absent when the day has no times to choose from. */
  timeList?: readonly DeliverySlot[] | null;
  /** Under this key `reservingInstallDateMap` tells when the goods can be installed. */
  reservingDate?: string | number;
}

/** The days of a calendar. Each kind of goods has them in a field of its own: see `deliveryKinds`. */
export interface CalendarDetail {
  calendarList?: readonly DeliveryDay[] | null;
  reservedCalendarList?: readonly DeliveryDay[] | null;
  pickCalendarList?: readonly DeliveryDay[] | null;
  /** Large appliances: the days on which they can be installed after the chosen delivery. The application makes them. */
  installCalendarList?: readonly DeliveryDay[] | null;
  supportInstall?: boolean;
  /** By `reservingDate`: so many days after the day of the answer. */
  reservingInstallDateMap?: Readonly<Record<string, readonly number[] | null>> | null;
}

/** One way to deliver goods of a kind, with its days. */
export interface DeliveryCalendar {
  /** 0: normal, 1: the maker delivers, 2: delivery is arranged later. */
  calendarType: number;
  /** This one is in use. */
  selectStatus?: boolean;
  /** Small and medium goods; answers may spell it in the second way. */
  sMCalendarDetailVO?: CalendarDetail | null;
  smCalendarDetailVO?: CalendarDetail | null;
  /** Large appliances; answers carry the second or the third. */
  lACalendarDetailVO?: CalendarDetail | null;
  laCalendarDetailVO?: CalendarDetail | null;
  kivLaCalendarDetailVO?: CalendarDetail | null;
  kivFactoryDirectCalendarDetailVO?: CalendarDetail | null;
}

/** A sku that is to be delivered. */
export interface DeliverySku extends ShipSku {
  skuId: string;
  /** 0: main product, 1: gift. */
  skuType?: number;
  /** How it may reach the customer, and how it will: 0 picked up in the store, 1 brought home. */
  shipmentType?: readonly number[] | null;
  shipmentSelect?: number;
  /** Its picture, as requests name it. */
  url?: string;
  /** It comes from the factory. */
  kivSkuFactoryShip?: boolean;
}

/** The goods of one kind with their calendars; only the two lists of that kind are there. */
export interface DeliveryGoods {
  smallMediumSkuVOList?: readonly DeliverySku[] | null;
  smallMediumCalendarVOList?: readonly DeliveryCalendar[] | null;
  largeAppliancesSkuVOList?: readonly DeliverySku[] | null;
  largeAppliancesCalendarVOList?: readonly DeliveryCalendar[] | null;
  kivLargeAppliancesSkuVOList?: readonly DeliverySku[] | null;
  kivLargeAppliancesCalendarVOList?: readonly DeliveryCalendar[] | null;
  kivFactoryDirectSkuVOList?: readonly DeliverySku[] | null;
  kivFactoryDirectCalendarVOList?: readonly DeliveryCalendar[] | null;
  /** "YYYY-MM-DD", the day of the answer that the calendars came with: days of installation count from it. */
  answeredOn?: string;
  [field: string]: unknown;
}

/** All goods that are to be delivered, by kind. */
export interface DeliveryPlan {
  smallMediumVO?: DeliveryGoods | null;
  largeAppliancesVO?: DeliveryGoods | null;
  kivLargeAppliancesVO?: DeliveryGoods | null;
  kivFactoryDirectVO?: DeliveryGoods | null;
}

/** A delivery that was chosen for one kind of goods. */
export interface ChosenDelivery extends ChosenDay {
  /** One of `pieceTypeEnum`. */
  pieceType: number;
  installDate?: string;
  installWeek?: string;
  installTime?: string;
  /** Factory-direct goods: when they arrive, and what is promised about it. */
  deliveredStr?: string;
  promiseMsg?: string;
}

/** How one sku is to reach the customer, in requests. */
export interface SkuShipment {
  skuId: string;
  /** 0: picked up in the store, 1: brought home. */
  shipmentType?: number;
  skuType?: number;
  skuUuid?: string | null;
}

/** The goods of a merchant, with their delivery. */
export interface MerchantDelivery extends MerchantStore {
  smallMediumVO?: DeliveryGoods | null;
  largeAppliancesVO?: DeliveryGoods | null;
  kivLargeAppliancesVO?: DeliveryGoods | null;
  selectedSettleCalendarVOs?: readonly ChosenDelivery[] | null;
}

/** Answer to a question for calendars: only the kinds that were asked for. */
export interface DeliveryAnswer
  extends Pick<
    DeliveryGoods,
    | 'smallMediumCalendarVOList'
    | 'largeAppliancesCalendarVOList'
    | 'kivLargeAppliancesCalendarVOList'
    | 'kivFactoryDirectCalendarVOList'
  > {
  smallMediumCalendarDesc?: string | null;
  largeAppliancesCalendarDesc?: string | null;
  kivLargeAppliancesCalendarDesc?: string | null;
  smallMediumVO?: DeliveryGoods | null;
  largeAppliancesVO?: DeliveryGoods | null;
  /** The merchant's store that was asked about. */
  storeId?: string | number | null;
}
