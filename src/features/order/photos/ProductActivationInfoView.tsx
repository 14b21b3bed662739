/*
 * Gathers the three activation photos of one order and submits the new ones together. New photos
 * wait in a store list that other orders share, so they are picked out by order number; a slot
 * shows its waiting photo, or else the address that the order already had. Submitting dispatches
 * bindPic, which reads the waiting photos from the store itself and calls back once they are
 * bound, whereupon the page closes and the order is refreshed. The lock from useAlone spans that
 * request and holds back leaving the page.
 */
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import { useRef } from 'react';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { PageFoot } from '#/components/page/PageFoot';
import { makeStyles, useColors } from '#/components/styles';
import { type MessageKey, t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { useClosePage } from '#/shell/closePage';
import { useSelect } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useBackKey } from '#/shell/useBackKey';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSale } from '#/shell/useSale';
import { SaveBindImageTypeEnum } from '../photoEnums';
import { ActivationSlot } from './ActivationSlot';
import { showPhoto } from './PhotoPreview';
import type { ActivationPhoto, PhotoBinding } from './photoRecords';
import { OCRCameraSourceEnum, type PhotoPurpose } from './purposes';

interface Props {
  orderId: string;
  /** Photos that the order has already. */
  productActivationInfoUrl?: Partial<Record<ActivationPhoto, string | null>> | null;
  /** The order has got the photos. */
  backFunc?: () => void;
}

/**
 * Each entry ties three things together: value names both the address in the order's record and
 * the camera purpose, while imageType finds the waiting photo. A photo saved under another
 * imageType would not show up in its slot.
 */
const photoInfo: ReadonlyArray<{ title: MessageKey; value: ActivationPhoto; imageType: number }> = [
  { title: 'productPhoto', value: 'productUrl', imageType: SaveBindImageTypeEnum.PRODUCTIONPICTURE },
  { title: 'outerPackagingPhoto', value: 'outerPackagingUrl', imageType: SaveBindImageTypeEnum.OUTERPACKAGING },
  {
    title: 'outerPackagingProductPhoto',
    value: 'productAndOuterPackagingUrl',
    imageType: SaveBindImageTypeEnum.PACKAGINGANDPRODUCT,
  },
];

/** Three photos that prove the activation of a product. They are bound together. */
export default function ProductActivationInfoView({ orderId, productActivationInfoUrl, backFunc }: Props) {
  const s = useStyles();
  const colors = useColors();
  const { dispatch } = useSale();
  // Holds photos of other orders too, so remove must filter this whole list; writing back just
  // those of this order would lose the rest.
  const all = useSelect((state) => state.OrderManage.activationImagesInfo);
  const remove = (photo: PhotoBinding) =>
    dispatch({
      type: 'OrderManage/setActivationImagesInfo',
      activationImagesInfo: all.filter((one) => one !== photo),
    });
  const taken = all.filter(({ businessOrderNum }) => businessOrderNum === orderId);
  const alone = useAlone();
  const closePage = useClosePage();
  const onBack = () => {
    // Leaving is ignored while a submit runs, yet true is returned all the same, so that the key
    // press does not close the page by another way.
    if (!alone.isLocked()) Actions.pop();
    return true;
  };
  useBackKey(onBack);
  /** The order may have got the photos, though the answer got lost. */
  const isInDoubt = useRef(false);
  // Refreshes the order on closing if a submit was started and its callback never came.
  useRouteClosed(() => {
    if (isInDoubt.current) backFunc?.();
  });

  const toUploadPicturePage = (ocrCameraSource: PhotoPurpose) =>
    Actions.push({
      routeName: 'OCRCamera',
      props: { ocrCameraSource, orderId, style: s.width168 },
    });
  const submit = () =>
    alone(async () => {
      // Set before the request, so that it also stands when the request fails or its answer is
      // lost.
      isInDoubt.current = true;
      await dispatch({
        type: 'OrderManage/bindPic',
        orderId,
        callBack() {
          // Cleared before the page closes, or the handler for the closed route would call
          // backFunc as well and refresh twice.
          isInDoubt.current = false;
          closePage();
          backFunc?.();
        },
      });
    });

  const slots = photoInfo.map(({ title, value, imageType }) => {
    const photo = taken.find((one) => one.imageType === imageType);
    // A waiting photo comes before the one on record, so a retake is seen at once. The last step
    // turns null into undefined, which is what a slot without a photo has.
    const uri = photo?.imageUrl ?? productActivationInfoUrl?.[value] ?? undefined;
    const take = () => toUploadPicturePage(OCRCameraSourceEnum()[value]);
    return { title, photo, uri, take };
  });
  // Needs an address in each slot and at least one new photo. An order with all three on record
  // cannot submit until one is retaken; then that one alone is sent, as bindPic takes what waits
  // in the store.
  const isComplete = slots.every(({ uri }) => uri) && taken.length > 0;
  return (
    <PageContainer title={t('activationPhotos')} leftFunc={onBack} hasBottomTabBar style={s.bgColorGray}>
      <View style={s.flex1}>
        <View style={s.hint}>
          <Picture source={CircleAlert} size={16} color={colors.attention} />
          <Text style={s.hintText}>{t('activationPhotosHint')}</Text>
        </View>
        <View style={s.slots}>
          {slots.map(({ title, photo, uri, take }) => (
            <ActivationSlot
              key={title}
              title={t(title)}
              uri={uri}
              onTake={take}
              onView={() => uri && showPhoto({ uri, title: t(title), onReupload: take })}
              onRemove={photo && (() => remove(photo))}
            />
          ))}
        </View>
      </View>
      <PageFoot isNarrow>
        <KivButton
          kind="main"
          title={t('submitPhotos')}
          disabled={!isComplete}
          style={s.flex1}
          onPress={() => void submit()}
        />
      </PageFoot>
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  hint: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12, backgroundColor: c.attentionTint },
  hintText: { flex: 1, fontSize: 14, lineHeight: 20, color: c.attentionText },
  slots: { gap: 12, padding: 12, flexDirection: 'row', flexWrap: 'wrap' },
}));
