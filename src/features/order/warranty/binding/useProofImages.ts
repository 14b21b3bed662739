import { useState } from 'react';
import { toast } from '#/components/common/KivToast';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { dispatch, getStore } from '#/shell/store';
import { type ImageSource, ImageSourceEnum } from '../../photos/purposes';
import { uriToBlob } from '../../photos/uriToBlob';
import type { ProofImage, ProofKind } from './records';

/** Where proofs of a purchase are stored. */
const WARRANTY_PROOF = 400007;

interface Kind {
  type: ProofKind;
  label: 'warrantyBindingInvoiceImage' | 'warrantyBindingProductImage' | 'warrantyBindingOtherImage';
  max: number;
  isRequired: boolean;
}
export const proofKinds: readonly Kind[] = [
  { type: 'invoiceImage', label: 'warrantyBindingInvoiceImage', max: 3, isRequired: true },
  { type: 'productImage', label: 'warrantyBindingProductImage', max: 3, isRequired: false },
  { type: 'otherImage', label: 'warrantyBindingOtherImage', max: 6, isRequired: false },
];

const binding = () => getStore().getState().warrantyBinding;

async function upload(uri: string): Promise<ProofImage | null> {
  const blob = await uriToBlob(uri);
  let image: ProofImage | null = null;
  await dispatch({
    type: 'warrantyBinding/uploadPic',
    payload: { businessType: WARRANTY_PROOF, blob },
    callback: (stored) => {
      image = stored;
    },
  });
  return image;
}

/** Takes pictures into one of the sections. */
export function useProofImages() {
  const [kind, setKind] = useState<Kind>();

  async function pick({ type, max }: Kind, source: ImageSource): Promise<void> {
    const warranty = binding().currentWarrantyOrder;
    const options = { type: 'image', needUri: true, isCompress: true } as const;
    const roomLeft = () => max - binding()[type].length;
    const files = await (source === ImageSourceEnum.CAMERA
      ? KivNativeUtil.takePicture({ ...options, limit: 1 })
      : KivNativeUtil.chooseSource({ ...options, limit: roomLeft(), isCamera: false, uiStyle: 'vexaRed' }));
    for (const { uri, fullPath, imagePath } of files ?? []) {
      if (roomLeft() <= 0) return;
      const image = await upload(uri ?? fullPath ?? imagePath ?? '');
      // Another warranty may be on its way by now.
      if (binding().currentWarrantyOrder !== warranty) return;
      if (image) dispatch({ type: 'warrantyBinding/appendImages', payload: { type, images: [image] } });
    }
  }

  return {
    isChoosing: kind !== undefined,
    add: setKind,
    close: () => setKind(undefined),
    choose(source: ImageSource): void {
      setKind(undefined);
      if (!kind) return;
      void pick(kind, source).catch(() => toast(t('warrantyBindingImageUploadFailed')));
    },
  };
}
