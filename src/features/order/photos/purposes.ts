import { type MessageKey, t } from '#/i18n/i18n';
import { imageTypeEnum } from '../enums';
import { SaveBindBusinessTypeEnum, SaveBindImageTypeEnum } from '../photoEnums';

/** Where a photo is stored. */
export const PreSignUrlBusinessTypeEnum = {
  APPLEEDU: 300003,
  THIRDPAY: 2,
  SALESSLIP: 3,
  SELF_PICK_UP_OUTBOUND: 4,
  productActivationImg: 300006,
  PHONEACTIVATION: 100007,
  SNIMAGE: 400006,
} as const;

/** How a picture was obtained. */
export const ImageSourceEnum = { ALBUM: 'album', CAMERA: 'camera' } as const;
export type ImageSource = (typeof ImageSourceEnum)[keyof typeof ImageSourceEnum];

/** What a photo is bound as. */
export interface SaveBindParams {
  /** Vouchers are bound to no order and have none. */
  businessType?: number;
  imageType: number;
  /** The goods that it shows, where each has photos of its own. */
  externalSku?: string | null;
}

/** What a photo is taken for. */
export interface PhotoPurpose {
  key: number;
  uploadButtonTxt: string;
  preSignUrlBusinessType: number;
  saveBindParams: SaveBindParams;
  /** Places that the gateway arranges: one of `ValidateTypeEnum`. */
  type?: number;
  /** Bound without being checked. */
  skipValidate?: boolean;
  /** Stored where only tickets lead. */
  isSensitive?: boolean;
}

const STORE = PreSignUrlBusinessTypeEnum;
const BIND = SaveBindImageTypeEnum;
const WANTED = imageTypeEnum;

interface Row {
  key: number;
  text: MessageKey;
  /** Its numbers: where it is stored, what it is bound as, and as which the order asks for it. */
  store: number;
  bind: number;
  wanted: readonly number[];
}

/** A photo is numbered in three ways. */
const table = {
  default: { key: 0, text: 'sendToSelvoCashier', store: STORE.THIRDPAY, bind: BIND.UNION, wanted: [] },
  uploadSalesSlip: {
    key: 1,
    text: 'uploadReceipt',
    store: STORE.SALESSLIP,
    bind: BIND.SALESSLIP,
    wanted: [WANTED.SELF_PICKUP_RECEIPT],
  },
  uploadSelfPickUpProduct: {
    key: 2,
    text: 'uploadProductImage',
    store: STORE.SELF_PICK_UP_OUTBOUND,
    bind: BIND.OUTBOUND,
    wanted: [WANTED.SELF_PICKUP_OUTBOUND],
  },
  productUrl: { key: 3, text: 'confirm', store: STORE.productActivationImg, bind: BIND.PRODUCTIONPICTURE, wanted: [] },
  outerPackagingUrl: {
    key: 4,
    text: 'confirm',
    store: STORE.productActivationImg,
    bind: BIND.OUTERPACKAGING,
    wanted: [],
  },
  productAndOuterPackagingUrl: {
    key: 5,
    text: 'confirm',
    store: STORE.productActivationImg,
    bind: BIND.PACKAGINGANDPRODUCT,
    wanted: [],
  },
  uploadPhoneActivationProduct: {
    key: 6,
    text: 'uploadProductImage',
    store: STORE.PHONEACTIVATION,
    bind: BIND.PHONEACTIVATION,
    wanted: [WANTED.BEIJING_3C_ACTIVATION, WANTED.NON_THIRD_PARTY_3C],
  },
  uploadSNImage: {
    key: 7,
    text: 'uploadSNImage',
    store: STORE.SNIMAGE,
    bind: BIND.SNIMAGE,
    wanted: [WANTED.SHANTOU_SUBSIDY_SN],
  },
} as const satisfies Record<string, Row>;

export type PurposeName = keyof typeof table;
const names = Object.keys(table) as PurposeName[];

function purposeOf(name: PurposeName): PhotoPurpose {
  const { key, text, store, bind }: Row = table[name];
  const businessType = name === 'default' ? {} : { businessType: SaveBindBusinessTypeEnum.FORWARD };
  return {
    key,
    uploadButtonTxt: t(text),
    preSignUrlBusinessType: store,
    saveBindParams: { ...businessType, imageType: bind },
  };
}

/** What photos are taken for, with texts in the language of the moment. */
export const OCRCameraSourceEnum = (): Record<PurposeName, PhotoPurpose> =>
  Object.fromEntries(names.map((name) => [name, purposeOf(name)])) as Record<PurposeName, PhotoPurpose>;

/** The purpose of a photo that an order asks for, by one of `imageTypeEnum`. */
export const purposeWanted = (type: number): PurposeName | undefined =>
  names.find((name) => (table[name] as Row).wanted.includes(type));

export const keyOf = (name: PurposeName): number => table[name].key;
