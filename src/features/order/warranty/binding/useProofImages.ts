/*
 * Lets the user add proof pictures to one of three sections, by camera or from the album. Choosing
 * a section opens the picker panel; choosing a source closes it, and the pictures are then
 * uploaded one after the other and appended to the store. The limit of the section and the current
 * warranty are checked again along the way.
 */
import { useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { pickPhotos } from '#/features/scan/capture/pickPhotos';
import { t } from '#/i18n/i18n';
import type { Dispatch } from '#/shell/store';
import { useSale } from '#/shell/useSale';
import { uriToBlob } from '../../photos/uriToBlob';
import type { ProofImage, ProofKind } from './bindingRecords';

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

async function upload(uri: string, dispatch: Dispatch): Promise<ProofImage | null> {
  const blob = await uriToBlob(uri);
  // Stays null if the callback brings no picture, and the caller then skips this one.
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
  // Doubles as the open state of the panel: undefined means closed.
  const [kind, setKind] = useState<Kind>();
  const { dispatch, getState } = useSale();
  const binding = () => getState().warrantyBinding;

  async function pick({ type, max }: Kind, from: 'camera' | 'album'): Promise<void> {
    // Kept to be compared by reference after each upload; once the store holds another object, the
    // rest is dropped.
    const warranty = binding().currentWarrantyOrder;
    const roomLeft = () => max - binding()[type].length;
    for (const uri of await pickPhotos(from, roomLeft())) {
      // Counted again for each picture, since the section may have filled up during an upload.
      // With a maximum of 3 and one stored, two more go in and a third is not uploaded.
      if (roomLeft() <= 0) return;
      const image = await upload(uri, dispatch);
      // Another warranty may be on its way by now.
      if (binding().currentWarrantyOrder !== warranty) return;
      if (image) dispatch({ type: 'warrantyBinding/appendImages', payload: { type, images: [image] } });
    }
  }

  return {
    isChoosing: kind !== undefined,
    add: setKind,
    close: () => setKind(undefined),
    choose(from: 'camera' | 'album'): void {
      // Closes the panel at once; kind still holds the value of this render, so the lines below
      // can use it.
      setKind(undefined);
      if (!kind) return;
      // A failure in picking or uploading ends the run with one toast; pictures appended before it
      // stay.
      void pick(kind, from).catch(() => toast(t('warrantyBindingImageUploadFailed')));
    },
  };
}
