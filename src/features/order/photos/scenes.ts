import type { MasterOrderDetail } from '../orderRecords';
import { SaveBindBusinessTypeEnum, SaveBindImageTypeEnum } from '../photoEnums';
import type { ImageSlot } from './photoRecords';
import { type PhotoPurpose, PreSignUrlBusinessTypeEnum, type SaveBindParams } from './purposes';

/** The key that all places have which the gateway arranges. */
export const configurableGenericScene = 100;

/** Photos in such places, by what they are checked for. It is also the type that they are bound as. */
export const ValidateTypeEnum = {
  SALES_SLIP: SaveBindImageTypeEnum.SALESSLIP,
  OUTBOUND: SaveBindImageTypeEnum.OUTBOUND,
  PHONE_ACTIVATION: SaveBindImageTypeEnum.PHONEACTIVATION,
  SN_IMAGE: SaveBindImageTypeEnum.SNIMAGE,
  SN_IMAGE_EXTERNAL: 18,
  CUSTOMER_PAPERS: 19,
} as const;

/** What is known of the photo's place, to compare the photo with. */
interface Known {
  isImg4Merge1Flag: boolean;
  skuSns: readonly string[];
  imei: { imei1?: string; imei2?: string };
  upcCodes: readonly string[];
  invoiceTitle: string;
}

interface Place {
  isSkuLevel: boolean;
  externalSku: string | null;
  imgConfigInfoDTO: ImageSlot;
}

/** How photos of one place are stored, checked and bound. */
export interface SceneConfig extends Omit<PhotoPurpose, 'uploadButtonTxt' | 'saveBindParams'> {
  type: number;
  validateParams: (order: Partial<MasterOrderDetail>, known: Known) => object;
  saveBindParams: (place: Place) => SaveBindParams;
}

const saveBindParams = ({ externalSku, imgConfigInfoDTO: { imageType } }: Place): SaveBindParams => ({
  businessType: SaveBindBusinessTypeEnum.FORWARD,
  imageType,
  ...(externalSku && { externalSku }),
});

const numbersOf: SceneConfig['validateParams'] = ({ orderId }, { skuSns, upcCodes }) => ({ orderId, skuSns, upcCodes });

const STORE = PreSignUrlBusinessTypeEnum;
const scenes: ReadonlyArray<Omit<SceneConfig, 'key' | 'saveBindParams'>> = [
  {
    type: ValidateTypeEnum.SALES_SLIP,
    preSignUrlBusinessType: STORE.SALESSLIP,
    validateParams: ({ orderId, userName }, { invoiceTitle }) => ({ orderId, customerName: userName, invoiceTitle }),
  },
  {
    type: ValidateTypeEnum.OUTBOUND,
    preSignUrlBusinessType: STORE.SELF_PICK_UP_OUTBOUND,
    validateParams: ({ orderId }, { skuSns, imei }) => ({ orderId, skuSns, ...imei }),
  },
  {
    type: ValidateTypeEnum.PHONE_ACTIVATION,
    preSignUrlBusinessType: STORE.PHONEACTIVATION,
    validateParams: numbersOf,
  },
  { type: ValidateTypeEnum.SN_IMAGE, preSignUrlBusinessType: STORE.SNIMAGE, validateParams: numbersOf },
  { type: ValidateTypeEnum.SN_IMAGE_EXTERNAL, preSignUrlBusinessType: STORE.SNIMAGE, validateParams: numbersOf },
  {
    type: ValidateTypeEnum.CUSTOMER_PAPERS,
    preSignUrlBusinessType: STORE.SALESSLIP,
    isSensitive: true,
    validateParams: ({ orderId }) => ({ orderId }),
  },
];

/** Nothing for a type that this version doesn't know: its photos show, and no new one can be taken. */
export function getSceneConfigByImageType(imageType: number): SceneConfig | undefined {
  const scene = scenes.find(({ type }) => type === imageType);
  return scene && { ...scene, key: configurableGenericScene, saveBindParams };
}
