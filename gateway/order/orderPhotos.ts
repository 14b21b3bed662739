/*
 * Looks after the pictures of orders: it hands out names and addresses for uploads, checks a
 * photo, binds photos to orders and tells which ones an order wants and has. A client gets an
 * address, uploads the file, may have it checked and then binds it. orderPhotos reads the photos
 * back through photosOf when the detail of an order is built. The check can also find its order
 * through lastOpened, a map by pin that is shared with the data module.
 */
import { imageTypeEnum } from '#/features/order/enums';
import type { ImageUploadInfo, MasterOrderDetail } from '#/features/order/orderRecords';
import { SaveBindImageTypeEnum as TYPE } from '#/features/order/photoEnums';
import type { ActivationPhoto, ImageSlot, PhotoBinding } from '#/features/order/photos/photoRecords';
import type { PhotoQuestion } from '#/features/order/photos/photoService';
import { PreSignUrlBusinessTypeEnum } from '#/features/order/photos/purposes';
import { getSceneConfigByImageType } from '#/features/order/photos/scenes';
import { POINTS_EVIDENCE } from '#/features/points/constants';
import { refused } from '../cart/cartAdd';
import { isKept, uploadAddress, viewAddress } from '../core/files';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { bindPhoto, fileNamed, lastOpened, linePlaces, orderPlaces, photosOf } from './data/orderPhotos';
import { type Order, PAY_LIMIT } from './data/orderRecords';
import { orderById } from './data/orders';
import { refusalOf } from './data/photoChecks';

/** Pictures that only some may see. */
const privateKinds: readonly number[] = [
  PreSignUrlBusinessTypeEnum.SALESSLIP,
  PreSignUrlBusinessTypeEnum.APPLEEDU,
  POINTS_EVIDENCE,
];
const EXAMPLE = '/selvo/photos/example.svg';

/**
 * Serves both the places of the whole order and, with a skuId, those of one line.
 */
function slotsFrom(places: typeof orderPlaces, orderId: string, skuId?: string): ImageSlot[] {
  return places.map((place) => {
    // Sensitive kinds return bare file names in place of addresses. A client has to ask
    // generateViewUrl for addresses to show them.
    const isPrivate = getSceneConfigByImageType(place.imageType)?.isSensitive;
    const names = photosOf(orderId, place.imageType, skuId).map(({ name }) => name);
    return {
      ...place,
      ...(place.imageDesc && { imageUrl: EXAMPLE }),
      id: `${place.imageType}`,
      imgUrlList: isPrivate ? names : names.map(viewAddress),
    };
  });
}

/**
 * Each pair joins the number under which a picture is asked for with the one under which it is
 * bound. They belong to two different enums, so a search in photosOf must use the second.
 */
const wantedAs: ReadonlyArray<[wanted: number, bound: number]> = [
  [imageTypeEnum.SELF_PICKUP_RECEIPT, TYPE.SALESSLIP],
  [imageTypeEnum.SELF_PICKUP_OUTBOUND, TYPE.OUTBOUND],
  [imageTypeEnum.BEIJING_3C_ACTIVATION, TYPE.PHONEACTIVATION],
  [imageTypeEnum.SHANTOU_SUBSIDY_SN, TYPE.SNIMAGE],
];

/**
 * Only the first photo of a kind is used, and null stands for none.
 */
const urlOf = (orderId: string, imageType: number): string | null => {
  const [photo] = photosOf(orderId, imageType);
  return photo ? viewAddress(photo.name) : null;
};

const activation: ReadonlyArray<[ActivationPhoto, number]> = [
  ['productUrl', TYPE.PRODUCTIONPICTURE],
  ['outerPackagingUrl', TYPE.OUTERPACKAGING],
  ['productAndOuterPackagingUrl', TYPE.PACKAGINGANDPRODUCT],
];

/** Two numbers of a phone, always the same ones for the same phone. */
const imeiOf = (uuid: string, nth: number) => `86${`${uuid}${nth}`.padStart(13, '0')}`;

/** The photos that an order wants, and those that it has. */
export function orderPhotos(
  order: Order,
  customerOrderSubs: MasterOrderDetail['customerOrderSubs'],
): Partial<MasterOrderDetail> {
  const { id, limit, photoCheck } = order;
  const wantsNumbers = limit === PAY_LIMIT.numbers;
  // The picture of the serial number depends on the pay limit, the others on whether the order has
  // a photo check. An order may meet both conditions or neither.
  const wanted = wantedAs.filter(([type]) =>
    type === imageTypeEnum.SHANTOU_SUBSIDY_SN ? wantsNumbers : photoCheck !== undefined,
  );
  const imageUploadInfos = wanted.map(([type, bound]): ImageUploadInfo => {
    const imageUrl = urlOf(id, bound);
    return { type, imageUploadBtnShowFlag: true, imageList: imageUrl ? [{ imageUrl }] : [] };
  });
  // customerOrderSubs is left out here on purpose of the spread in masterDetail: a missing key
  // keeps the lines of the row, whereas one set to undefined would wipe them.
  if (!photoCheck) return { imageUploadInfos };
  return {
    imageUploadInfos,
    isImg4Merge1Flag: true,
    orderImgInfo: slotsFrom(orderPlaces, id),
    productActivationInfoUrl: Object.fromEntries(activation.map(([name, type]) => [name, urlOf(id, type)])),
    customerOrderSubs: customerOrderSubs?.map((line) => {
      // Serial numbers that the line already has are kept. Otherwise they follow from the uuid, so
      // each reading gives the same ones: uuid 7 gives SN00000007, and its first imei is 86
      // followed by 71 padded to thirteen digits, fifteen in all.
      const [uuid, skuId] = [line.skuUuid ?? '', String(line.skuId)];
      return {
        ...line,
        sns: line.sns?.length ? line.sns : [`SN${uuid.padStart(8, '0')}`],
        skuSerialNoInfos: [{ imei1: imeiOf(uuid, 1), imei2: imeiOf(uuid, 2), upcCode: skuId }],
        skuImgInfo: slotsFrom(linePlaces, id, skuId),
      };
    }),
  };
}

function check(question: PhotoQuestion, { pin = '' }: Call): Answer {
  // The file must have arrived before anything else is looked at, so an upload that failed is
  // reported as such and not as a failed check.
  if (!isKept(fileNamed(question.ossUrl))) return refused('照片不存在，请重新上传');
  const { externalFormCode, orderId } = question;
  // The order is sought by form code, then by order id, and last as the one that this user opened
  // most recently, for calls that name none.
  const order = orderById(externalFormCode) ?? orderById(orderId) ?? orderById(lastOpened.get(pin));
  const refusal = refusalOf(order?.photoCheck, question.type);
  // A refusal carries its code twice, at the top and in the data list, where resCode goes before
  // code. A photo that passes answers with null.
  return refusal ? { success: false, ...refusal, data: [{ code: refusal.resCode ?? refusal.code }] } : { data: null };
}

function bind(binding: PhotoBinding, call: Call): string | undefined {
  // An unknown order and one of another tenant get the same text, so the answer doesn't tell which
  // it was.
  const order = orderById(binding.businessOrderNum);
  return order?.tenant === call.tenant ? bindPhoto(order, binding) : '没有找到该订单';
}

/** Storage for pictures, their check, and the orders that they are bound to. */
export const orderPhotosFunctions: GatewayFunctions = {
  'app.file.oss.generatePreSignUrl'({ privateFlag }: { privateFlag?: boolean }) {
    const { name, uploadUrl, url } = uploadAddress('jpg', privateFlag);
    return {
      data: { imageKey: name, preSignUrl: uploadUrl, imageUrl: url, internalPreSignUrl: url, imageBucket: 'orders' },
    };
  },
  'app.base.oss.generatePreSignUrl'({
    fileNames = [],
    businessType,
  }: {
    fileNames?: readonly string[];
    businessType: number;
  }) {
    // Here the kind of business decides whether a file is private, while the call above takes a
    // flag from the client.
    const isPrivate = privateKinds.includes(businessType);
    const data = fileNames.map((fileName) => {
      // Addresses come in the order of the names asked for, and fileName is returned with each so
      // that the client can match them. The stored name ends in jpg whatever the original was
      // called.
      const { name, uploadUrl } = uploadAddress('jpg', isPrivate);
      const url = viewAddress(name);
      return { objectKey: name, preSignUrl: uploadUrl, ossUrl: url, ossInternalUrl: url, objectId: name, fileName };
    });
    return { data };
  },
  'app.base.oss.generateViewUrl': ({ objectIds = [] }: { objectIds?: readonly string[] }) => ({
    data: objectIds.filter(isKept).map((name) => ({ ossUrl: viewAddress(name) })),
  }),
  'app.ordering.image.validate': check,
  'app.ordering.image.validateByConfig': check,
  'app.ordering.image.saveAndBind'(request: PhotoBinding & { batchSaveAndBind?: readonly PhotoBinding[] }, call) {
    // Without a batch the request itself is the one binding. A batch that is present but empty is
    // refused, as there is nothing to bind.
    const bindings = request.batchSaveAndBind ?? [request];
    // map runs to its end before find, so each binding is tried even after one is refused. Only
    // the first refusal is reported, and the other photos may be bound by then.
    const refusal = bindings.length ? bindings.map((one) => bind(one, call)).find(Boolean) : '请先拍摄照片';
    return refusal ? refused(refusal) : { data: true };
  },
  // The cashier's own screen isn't played.
  'app.image.upload.pushMsg': ({ imageKey }: PhotoBinding) =>
    isKept(fileNamed(imageKey)) ? { data: true } : refused('照片不存在，请重新上传'),
};
