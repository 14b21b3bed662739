import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { localStorageEnum } from '#/shell/enums';
import { StorageUtil } from '#/shell/storage';
import type { GuideStorageKey } from './guideKeys';

/** Whether a guide is up: once on this device, when its page is first ready for it and on top. */
export function useGuide(isReady: boolean, storageKey: GuideStorageKey): [isUp: boolean, close: () => void] {
  const [isUp, setUp] = useState(false);
  const isDone = useRef(false);
  const isOnTop = useIsFocused();
  useEffect(() => {
    if (!isReady || !isOnTop || isDone.current) return;
    let isWaiting = true;
    const begin = async () => {
      const seen = await StorageUtil.get(storageKey);
      // The page has gone, or another one covers it: nobody would see the guide.
      if (!isWaiting) return;
      isDone.current = true;
      if (seen === localStorageEnum.true) return;
      setUp(true);
      await StorageUtil.save(storageKey, localStorageEnum.true);
    };
    begin().catch(() => setUp(false));
    return () => {
      isWaiting = false;
    };
  }, [isReady, isOnTop, storageKey]);
  return [isUp && isOnTop, () => setUp(false)];
}
