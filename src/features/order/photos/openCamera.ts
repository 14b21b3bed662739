import { Actions } from '#/shell/Actions';
import type { MasterOrderDetail } from '../orderRecords';
import type { FourInOneParams } from './photoRecords';
import { keyOf, OCRCameraSourceEnum, type PurposeName, purposeWanted } from './purposes';

/** What the check of a photo of four things has to know of the order, or of one of its lines. */
export function fourInOneParamsOf(
  { orderCreateTime: dealTime }: Partial<MasterOrderDetail>,
  skuSns: readonly string[],
  { imei1 = '', imei2 = '' }: { imei1?: string; imei2?: string } = {},
): FourInOneParams {
  return { type: 3, sceneType: 1, dealTime, skuSns, imei1, imei2 };
}

interface Retaken {
  oldImageKey?: string;
  rebindFlag?: boolean;
}

/** Takes a photo that an order asks for. `refresh` runs once the order has it. */
export function takeOrderPhoto(
  order: MasterOrderDetail,
  name: PurposeName,
  refresh: () => void,
  { oldImageKey, rebindFlag }: Retaken = {},
): void {
  const lines = order.customerOrderSubs ?? [];
  const isFourInOne = name === 'uploadSelfPickUpProduct' && order.isImg4Merge1Flag === true;
  const asksForActivation = order.imageUploadInfos?.some(
    ({ type, imageUploadBtnShowFlag }) =>
      imageUploadBtnShowFlag && purposeWanted(type) === 'uploadPhoneActivationProduct',
  );
  const skuSns = isFourInOne || asksForActivation ? lines.flatMap(({ sns }) => sns ?? []) : undefined;
  const ocrCameraSource = OCRCameraSourceEnum()[name];
  Actions.push({
    routeName: 'OCRCamera',
    props: {
      ocrCameraSource,
      oldImageKey,
      rebindFlag,
      skuSns,
      orderId: order.orderId,
      rootOrderId: order.rootOrderId,
      customerName: order.userName,
      fourInOneParams: isFourInOne ? fourInOneParamsOf(order, skuSns ?? [], lines[0]?.skuSerialNoInfos?.[0]) : null,
      isSnImage: ocrCameraSource.key === keyOf('uploadSNImage'),
      refresh,
      backFunc: refresh,
    },
  });
}
