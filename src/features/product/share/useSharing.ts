import { createRef, type RefObject, useEffect, useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import type { VexaViewShotHandle } from '#/kit/VexaViewShot';
import { handleCatchError } from '#/net/errors';
import { wait, within } from '#/shell/clock';
import { type Alone, useAlone } from '#/shell/useAlone';
import { type ShareChannel, shareTargets } from './shareApps';
import { watchReturn } from './watchReturn';

/** Until a new code has been drawn. */
const DRAWING = 1000;
/** What hasn't been drawn by then never will. */
const PATIENCE = 10_000;
/** So long users may look for a customer or think about a permission. Who stays in the other application never answers. */
const USER_PATIENCE = 30_000;

interface Sharing {
  /** The picture that is shared. */
  shot: RefObject<VexaViewShotHandle | null>;
  /** Does one thing at a time, and tells when it fails. */
  act: (work: () => Promise<void>) => Promise<void>;
  /** Covers the screen while something is fetched or drawn. */
  cover: <T>(work: () => Promise<T>) => Promise<T>;
  /** Covers the screen until a new picture has been drawn. False where that failed, or nobody waits for it any more. */
  draw: (load: () => Promise<boolean>) => Promise<boolean>;
  /** Base64 without a prefix; nothing when the picture has gone meanwhile. */
  capture: () => Promise<string>;
  isInstalled: (channel: ShareChannel) => Promise<boolean>;
  send: (channel: ShareChannel, picture: string) => Promise<unknown>;
  /** Whether it is in the album. */
  save: (picture: string) => Promise<boolean>;
  /** False once the user has left. */
  isThere: () => boolean;
}

function sharingOf(tag: string, alone: Alone) {
  let isThere = true;
  let isCovered = false;
  const shot = createRef<VexaViewShotHandle>();

  function uncover(): void {
    if (isCovered) KivLoading.hide();
    isCovered = false;
  }
  async function cover<T>(work: () => Promise<T>): Promise<T> {
    KivLoading.show({ preventPress: true, size: 'large', color: 'black' });
    isCovered = true;
    try {
      return await work();
    } finally {
      uncover();
    }
  }

  const sharing: Sharing = {
    shot,
    isThere: () => isThere,
    act: (work) =>
      alone(async () => {
        try {
          await work();
        } catch (error) {
          handleCatchError(tag, error);
          if (isThere) toast(t('shareFailed'));
        }
      }),
    cover,
    draw: (load) =>
      cover(async () => {
        if (!(await load())) return false;
        await wait(DRAWING);
        return isThere;
      }),
    async capture() {
      const picture = await within(PATIENCE, shot.current?.capture() ?? Promise.resolve(''));
      return isThere ? picture : '';
    },
    isInstalled: (channel) => shareTargets[channel].isInstalled(),
    send(channel, picture) {
      const { isBack, stop } = watchReturn();
      return Promise.race([shareTargets[channel].sendPicture(picture), isBack, wait(USER_PATIENCE)]).finally(stop);
    },
    async save(picture) {
      try {
        return await KivNativeUtil.savePictureWithBase64String(picture);
      } catch (error) {
        handleCatchError(tag, error);
        return false;
      }
    },
  };
  const enter = () => {
    isThere = true;
    return () => {
      isThere = false;
      uncover();
    };
  };
  return { sharing, enter };
}

/** What lies between a press and a customer who has the picture. */
export function useSharing(tag: string): Sharing {
  const alone = useAlone();
  const [{ sharing, enter }] = useState(() => sharingOf(tag, alone));
  useEffect(enter, [enter]);
  return sharing;
}

/** A drawing that doesn't come fails instead of being waited for. */
export const inTime = <T>(drawing: T | Promise<T>): Promise<T> => within(PATIENCE, Promise.resolve(drawing));
