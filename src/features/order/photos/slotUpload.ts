/*
 * Gathers what is known of one photo place and opens the camera screen with it. The place's config
 * supplies the storage number, the binding and the check parameters, while the order and its line
 * supply the numbers to compare the photo with. Nothing is uploaded here: the route's props carry
 * everything onward, along with `refresh`.
 */
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import type { MasterOrderDetail, MasterOrderLine } from '../orderRecords';
import { fourInOneParamsOf } from './openCamera';
import type { ImageSlot } from './photoRecords';
import { type SceneConfig, ValidateTypeEnum } from './scenes';

/** A place for photos of an order, or of one of its lines. */
interface PhotoPlace {
  slot: ImageSlot;
  config: SceneConfig;
  isSkuLevel: boolean;
  skuData: MasterOrderLine | null;
}

/** Takes a photo for one place, or another one in place of `oldImageKey`. */
export function handleUploadImage(
  order: Partial<MasterOrderDetail>,
  { slot, config, isSkuLevel, skuData }: PhotoPlace,
  oldImageKey: string | null,
  refresh?: () => void,
): void {
  const { orderId, rootOrderId, userName, imageCheckSwitch } = order;
  // For a place of the whole order the line is ignored even if given, which leaves `skuSns` and
  // `upcCodes` empty and `skuId` null.
  const line = isSkuLevel ? skuData : null;
  const numbers = line?.skuSerialNoInfos?.[0];
  const skuSns = line?.sns ?? [];
  const upcCodes = numbers?.upcCode ? [numbers.upcCode] : [];
  const invoiceTitle = order.orderInvoice?.electronTitleName ?? '';
  const isImg4Merge1Flag = slot.isImg4Merge1Flag === true;
  // The keys are left out entirely unless four pictures are merged; then a missing number becomes
  // an empty text.
  const imei = isImg4Merge1Flag ? { imei1: numbers?.imei1 ?? '', imei2: numbers?.imei2 ?? '' } : {};
  // With the switch on, a merged outbound photo gives false and gets the full comparison numbers;
  // other photos send just the order and, if there is one, the `skuId`.
  const isCheckedByPlace = imageCheckSwitch && !(isImg4Merge1Flag && config.type === ValidateTypeEnum.OUTBOUND);
  // Turned into text before it is tested below, so a `skuId` of 0 becomes "0" and is kept.
  const skuId = line?.skuId === undefined || line.skuId === null ? null : String(line.skuId);

  Actions.push({
    routeName: 'OCRCamera',
    props: {
      ocrCameraSource: {
        ...config,
        uploadButtonTxt: t('uploadNamed', [slot.imageTypeName ?? '']),
        saveBindParams: config.saveBindParams({ isSkuLevel, externalSku: skuId, imgConfigInfoDTO: slot }),
      },
      imgConfigInfoDTO: slot,
      orderId,
      rootOrderId,
      customerName: userName,
      validateParams: isCheckedByPlace
        ? { orderId, ...(skuId && { skuId }) }
        : config.validateParams(order, { isImg4Merge1Flag, skuSns, imei, upcCodes, invoiceTitle }),
      skuSns,
      upcCodes,
      invoiceTitle,
      isSnImage: config.type === ValidateTypeEnum.SN_IMAGE || config.type === ValidateTypeEnum.SN_IMAGE_EXTERNAL,
      fourInOneParams: isImg4Merge1Flag ? fourInOneParamsOf(order, skuSns, imei) : null,
      oldImageKey,
      imageCheckSwitch,
      isImg4Merge1Flag,
      refresh,
      backFunc: refresh,
    },
  });
}
