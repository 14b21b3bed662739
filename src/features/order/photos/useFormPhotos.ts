import { useRef, useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { pickPhotos } from '#/features/scan/capture/pickPhotos';
import { type MessageKey, t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';

interface Source<P> {
  /** Those that are there already. */
  first?: readonly P[];
  /** The form takes no more. */
  most: number;
  /** So many can be chosen in the album at once. */
  atOnce?: number;
  /** Stores a file beside the photos that are there; nothing when that fails, which it has said then. */
  upload: (uri: string, photos: readonly P[]) => Promise<P | undefined>;
  /** Said when there is no file to store. */
  failed: MessageKey;
}

export interface FormPhotos<P> {
  list: readonly P[];
  isChoosing: boolean;
  add: () => void;
  close: () => void;
  take: (from: 'camera' | 'album') => void;
  remove: (index: number) => void;
}

/** The photos of a form. The screen is covered until all that were chosen are stored: none goes out without them. */
export function useFormPhotos<P>({ first = [], most, atOnce = most, upload, failed }: Source<P>): FormPhotos<P> {
  const [list, setList] = useState(first);
  const [isChoosing, setChoosing] = useState(false);
  const now = useRef(list);
  const change = (photos: readonly P[]) => {
    now.current = photos;
    setList(photos);
  };

  async function take(from: 'camera' | 'album'): Promise<void> {
    const room = Math.min(most - now.current.length, atOnce);
    const uris = await pickPhotos(from, room);
    await KivLoading.during(async () => {
      for (const uri of uris.slice(0, room)) {
        const photo = await upload(uri, now.current);
        if (photo) change([...now.current, photo]);
      }
    });
  }
  return {
    list,
    isChoosing,
    add: () => setChoosing(true),
    close: () => setChoosing(false),
    take(from) {
      setChoosing(false);
      take(from).catch((error: unknown) => {
        KivLog.e('useFormPhotos', error);
        toast(t(failed));
      });
    },
    remove: (index) => change(now.current.filter((_, at) => at !== index)),
  };
}
