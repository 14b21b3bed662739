import { useEffect, useReducer, useRef, useState } from 'react';
import { checkAndRequestPermission } from '#/components/dialog/permissionDialog';
import { type CameraDevice, findBackCamera } from '#/host/KivCamera';
import { KivScreenUtil } from '#/host/KivScreenUtil';
import { checkPermission, PermissionEnum } from '#/host/permission';
import { useSteady } from '#/shell/useSteady';

export interface BackCamera {
  isPermitted: boolean;
  /** False while nothing is known yet. */
  isRefused: boolean;
  /** Null where there is none; undefined while that isn't known. */
  device?: CameraDevice | null;
  /** After a failure: the camera may be gone, or the permission taken back. */
  checkAgain: () => void;
}

const LOOK_AGAIN = 1000;

/** A host that fails is asked again, like one that has refused. */
const isCameraPermitted = (): Promise<boolean> => checkPermission(PermissionEnum.CAMERA).catch(() => false);
const findDevice = async (): Promise<CameraDevice | null> => (await findBackCamera().catch(() => null)) ?? null;

/**
 * The camera at the back. The user is asked for it once. As long as it is missing and the page waits for it, it is
 * looked for again: the user may permit it in the settings, or plug one in.
 */
export function useBackCamera(isWanted: boolean): BackCamera {
  const [camera, setCamera] = useState<Omit<BackCamera, 'checkAgain'>>({ isPermitted: false, isRefused: false });
  const [asked, lookNow] = useReducer((count: number) => count + 1, 0);
  const isPermitted = useRef(false);

  useEffect(() => {
    void checkAndRequestPermission({ permission: PermissionEnum.CAMERA })
      .catch(() => false)
      .then((isGranted) => {
        isPermitted.current ||= isGranted;
        lookNow();
      });
  }, []);

  const { device } = camera;
  // biome-ignore lint/correctness/useExhaustiveDependencies: an answer of the user is a reason to look at once
  useEffect(() => {
    if (!isWanted || device) return;
    let isOver = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const look = async () => {
      isPermitted.current ||= await isCameraPermitted();
      const found = isPermitted.current ? await findDevice() : undefined;
      if (isOver) return;
      setCamera({ isPermitted: isPermitted.current, isRefused: !isPermitted.current, device: found });
      if (!found) timer = setTimeout(look, LOOK_AGAIN);
    };
    // One that has just failed, or isn't there, isn't asked for at once again.
    if (device === null) timer = setTimeout(look, LOOK_AGAIN);
    else void look();
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [isWanted, device, asked]);

  useEffect(() => {
    if (!device) return;
    KivScreenUtil.setImmersiveStatusBar();
    return () => KivScreenUtil.setImmersiveStatusBar();
  }, [device]);

  const checkAgain = useSteady(async () => {
    isPermitted.current = await isCameraPermitted();
    const found = isPermitted.current ? await findDevice() : undefined;
    // The picture of a camera that is still there goes on.
    setCamera((now) => ({
      isPermitted: isPermitted.current,
      isRefused: !isPermitted.current,
      device: found && found.id === now.device?.id ? now.device : found,
    }));
  });
  return { ...camera, checkAgain };
}
