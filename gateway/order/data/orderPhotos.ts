import { SaveBindImageTypeEnum as TYPE } from '#/features/order/photoEnums';
import { type ImageSlot, type PhotoBinding, roomIn } from '#/features/order/photos/photoRecords';
import { ValidateTypeEnum } from '#/features/order/photos/scenes';
import { isKept } from '../../core/files';
import { stored } from '../../core/store';
import type { Order } from './orderRecords';

interface BoundPhoto {
  /** Its file in storage. */
  name: string;
  imageType: number;
  /** The goods that it shows, where each has photos of its own. */
  skuId?: string;
  /** Checks that the user has decided against. */
  validFlag?: string;
}

const photos = stored('orderPhotos', () => ({}) as Record<string, BoundPhoto[]>);

export const photosOf = (id: string, imageType: number, skuId?: string): readonly BoundPhoto[] =>
  (photos.value[id] ?? []).filter((photo) => photo.imageType === imageType && photo.skuId === skuId);

type Place = Pick<ImageSlot, 'imageType' | 'imageTypeName' | 'imageNumLimit' | 'imageDesc' | 'isImg4Merge1Flag'>;

/** Places for photos of an order, and of each of its goods. */
export const orderPlaces: readonly Place[] = [
  {
    imageType: ValidateTypeEnum.CUSTOMER_PAPERS,
    imageTypeName: '顾客资格证明',
    imageNumLimit: 2,
    imageDesc: '拍摄证明正面，姓名与订单一致，四角完整',
  },
];
export const linePlaces: readonly Place[] = [
  { imageType: TYPE.OUTBOUND, imageTypeName: '四合一照片', isImg4Merge1Flag: true },
  { imageType: TYPE.SNIMAGE, imageTypeName: '序列号照片', imageDesc: '对准外包装标签，序列号清晰可见' },
];

const roomFor = (imageType: number): number =>
  roomIn(orderPlaces.find((place) => place.imageType === imageType) ?? { imageType });

/** The file behind the key or the address of a photo. */
export const fileNamed = (key?: string | null): string => /[^/?]+\.\w+(?=\?|$)/.exec(key ?? '')?.[0] ?? '';

/** Says why a photo can't be bound, or nothing when it now is. One that comes a second time is there already. */
export function bindPhoto({ id }: Order, binding: PhotoBinding): string | undefined {
  const { imageType, externalSku: skuId, validFlag } = binding;
  const name = fileNamed(binding.imageKey);
  if (!imageType || !isKept(name)) return '照片不存在，请重新上传';
  const photo: BoundPhoto = { name, imageType, ...(skuId && { skuId }), ...(validFlag && { validFlag }) };
  const old = fileNamed(binding.originalImageUrl ?? binding.oldImageKey);
  return photos.change((all) => {
    const list = all[id] ?? [];
    if (list.some((one) => one.name === name)) return undefined;
    const isSamePlace = (one: BoundPhoto) => one.imageType === imageType && one.skuId === photo.skuId;
    const room = roomFor(imageType);
    const replaced = list.findIndex((one) => isSamePlace(one) && (one.name === old || room === 1));
    if (replaced < 0 && list.filter(isSamePlace).length >= room) return '照片数量已达上限';
    all[id] = replaced < 0 ? [...list, photo] : list.with(replaced, photo);
    return undefined;
  });
}

/** Orders that staff have looked at last: the check of some photos isn't told whose they are. */
export const lastOpened = new Map<string, string>();
