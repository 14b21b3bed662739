/*
 * Shows a card of an order's photos: a row for each wanted photo whose purpose has a name here,
 * one row that sums up the photo slots, and one for the activation photos. A press leads to the
 * camera or a preview for a wanted photo, and to a page of its own for the other two. The refresh
 * callback travels along with each of these, so that the order can be loaded again after a change.
 */
import { toast } from '#/components/dialog/KivToast';
import { type MessageKey, t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { Card, InfoLine } from '../detail/master/parts';
import type { ImageUploadInfo, MasterOrderDetail } from '../orderRecords';
import { takeOrderPhoto } from './openCamera';
import { showPhoto } from './PhotoPreview';
import { type ImageSlot, roomIn } from './photoRecords';
import { type PurposeName, purposeWanted } from './purposes';

/**
 * A purpose without an entry here gets no row, because Wanted returns null for it.
 */
const names: Partial<Record<PurposeName, MessageKey>> = {
  uploadSalesSlip: 'salesReceiptPhoto',
  uploadSelfPickUpProduct: 'pickedUpProductPhoto',
  uploadPhoneActivationProduct: 'phoneActivationPhoto',
  uploadSNImage: 'serialNumberPhoto',
};

interface Props {
  order: MasterOrderDetail;
  /** The order has changed. */
  refresh: () => void;
}

/** The photos that an order asks for, and those that it has. */
export function OrderPhotosCard({ order, refresh }: Props) {
  const wanted = order.imageUploadInfos?.filter(({ imageUploadBtnShowFlag }) => imageUploadBtnShowFlag) ?? [];
  // Slots of the order and of its lines are joined, so that the one count covers both.
  const slots = [
    ...(order.orderImgInfo ?? []),
    ...(order.customerOrderSubs ?? []).flatMap((line) => line.skuImgInfo ?? []),
  ];
  // The record alone is enough to keep the card and its row; when none of its addresses is filled,
  // the row reads 0/3.
  const { productActivationInfoUrl: activation } = order;
  if (!wanted.length && !slots.length && !activation) return null;

  const toReview = () => Actions.push({ routeName: 'AuditVoucherImageUpload', props: { refreshCallBack: refresh } });
  const pushProductActivationInfo = () =>
    Actions.push({
      routeName: 'ProductActivationInfo',
      props: { orderId: order.orderId, productActivationInfoUrl: activation, backFunc: refresh },
    });
  return (
    <Card title={t('orderPhotos')}>
      {wanted.map((info) => (
        <Wanted key={info.type} info={info} order={order} refresh={refresh} />
      ))}
      {slots.length > 0 && <InfoLine label={t('auditVoucher')} value={countOf(slots)} onPress={toReview} />}
      {activation && (
        <InfoLine
          label={t('activationPhotos')}
          value={`${Object.values(activation).filter(Boolean).length}/3`}
          onPress={pushProductActivationInfo}
        />
      )}
    </Card>
  );
}

/**
 * Photos taken against photos that fit. Two slots with room for 3 and 1 that hold 2 and 0 photos
 * give "2/4"; a slot without a list counts as holding none.
 */
function countOf(slots: readonly ImageSlot[]): string {
  const taken = slots.reduce((sum, { imgUrlList }) => sum + (imgUrlList?.length ?? 0), 0);
  return `${taken}/${slots.reduce((sum, slot) => sum + roomIn(slot), 0)}`;
}

function Wanted({ info, order, refresh }: Props & { info: ImageUploadInfo }) {
  const purpose = purposeWanted(info.type);
  const name = purpose && names[purpose];
  if (!purpose || !name) return null;
  const uri = info.imageList?.[0]?.imageUrl;
  function open(): void {
    // Repeats the check above for the type checker, which does not carry the narrowing into a
    // function declaration.
    if (!purpose || !name) return;
    // A serial number photo needs a first serial number on the first line. This is asked before
    // the photo is looked at, so it also holds back the preview of one that is already there.
    if (purpose === 'uploadSNImage' && !order.customerOrderSubs?.[0]?.sns?.[0]) {
      toast(t('pleaseEnterSNNum'));
      return;
    }
    if (!uri) {
      takeOrderPhoto(order, purpose, refresh);
      return;
    }
    const rebindFlag = purpose === 'uploadPhoneActivationProduct';
    // The address of the present photo goes along as the old key, so that the new one can take its
    // place.
    const onReupload = () => takeOrderPhoto(order, purpose, refresh, { oldImageKey: uri, rebindFlag });
    showPhoto({ uri, title: t(name), onReupload });
  }
  return <InfoLine label={t(name)} value={t(uri ? 'uploaded' : 'toTakePhoto')} onPress={open} />;
}
