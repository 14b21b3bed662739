/** A recommended product. Any field may be missing. */
export interface Ware {
  wname?: string | null;
  imageurl?: string | null;
  vexaPrice?: number | string | null;
  /** Stands in place of the price. */
  presaleText?: string | null;
  /** A second price, with the picture that says whose it is. */
  icon3Price?: number | string | null;
  priceIcon?: string | null;
  /** Six hexadecimal digits. */
  priceColor?: string | null;
  /** In how many ways it can be paid by instalments. */
  stagesKinds?: number | string | null;
  stageDescription?: string | null;
  /** Names a promotion, which then opens in place of the product. */
  popUnit?: string | number | null;
  popUrl?: string | null;
  wareId?: string | number | null;
  /** For the reports of a tap and of an appearance. */
  sourceValue?: string | null;
  exposureSourceValue?: string | null;
  extension_id?: string | null;
  clickUrl?: string | null;
}

export interface HeadRow {
  uniType: 'uniRecommendHead';
  /** The address of its picture. */
  title?: string | null;
}

export type PairRow = readonly Ware[] & { uniType: 'uniRecommendContent' };

export type RecommendedRow = HeadRow | PairRow;

const typeOf = (row: unknown) => (row as Partial<RecommendedRow> | null | undefined)?.uniType;
export const isHead = (row: unknown): row is HeadRow => typeOf(row) === 'uniRecommendHead';
export const isPair = (row: unknown): row is PairRow => typeOf(row) === 'uniRecommendContent';

type Texts<Name extends string> = Partial<Record<Name, string>>;

export type ClickData = Texts<
  'event_id' | 'event_func' | 'page' | 'page_param' | 'next_page_param' | 'page_id' | 'shop_id'
>;

/** What the reports of a tap say beside the product. */
export interface TapReports {
  rcmCommonData?: ClickData & Texts<'next_class_name' | 'level'>;
  rcmClickData?: ClickData;
  rcmOrderData?: Texts<'page_level' | 'page_class_name' | 'page_event_Id' | 'page_param'>;
}

export interface CellReports extends TapReports {
  /** On iOS a tap is reported for the order, too. */
  rcmOrder?: boolean;
  addRcmExposeData: (entry: string) => void;
  sendRcmExposeData: () => void;
}

/** What the list tells a row about its place on the screen. */
export interface SceneHandle {
  onIntoScene: () => void;
  onOutofScene: () => void;
}
