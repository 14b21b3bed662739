/** What a browser asks its user for. */
export type BrowserPermission = 'camera' | 'microphone' | 'geolocation' | 'notifications';

export async function permissionState(name: BrowserPermission): Promise<PermissionState> {
  try {
    return (await navigator.permissions.query({ name: name as PermissionName })).state;
  } catch {
    // Not every browser tells the state of each.
    return 'prompt';
  }
}

async function hasCamera(): Promise<boolean> {
  const devices = await navigator.mediaDevices?.enumerateDevices();
  return !devices || devices.some(({ kind }) => kind === 'videoinput');
}

/** A device without a camera permits it all the same. */
export const isPermitted = async (name: BrowserPermission): Promise<boolean> =>
  (await permissionState(name)) === 'granted' || (name === 'camera' && !(await hasCamera()));

export function locate(): Promise<GeolocationPosition> {
  return new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(resolve, reject, { timeout: 10_000, maximumAge: 60_000 });
  });
}

async function openMedia(constraints: MediaStreamConstraints): Promise<boolean> {
  const stream = await navigator.mediaDevices.getUserMedia(constraints);
  for (const track of stream.getTracks()) track.stop();
  return true;
}

/** A browser asks when the thing itself is used. */
const uses: Record<BrowserPermission, () => Promise<boolean>> = {
  camera: () => openMedia({ video: true }),
  microphone: () => openMedia({ audio: true }),
  geolocation: () =>
    locate().then(
      () => true,
      ({ code }: GeolocationPositionError) => code !== GeolocationPositionError.PERMISSION_DENIED,
    ),
  notifications: async () => (await Notification.requestPermission()) === 'granted',
};

/** Asks the user where the answer isn't known yet. */
export async function askPermission(name: BrowserPermission): Promise<boolean> {
  if (await isPermitted(name)) return true;
  if ((await permissionState(name)) === 'denied') return false;
  // Without a camera, or on a page that came by an unsafe way, there is nothing to permit.
  return uses[name]().catch(() => false);
}

const byAndroidName: Record<string, BrowserPermission> = {
  'android.permission.CAMERA': 'camera',
  'android.permission.RECORD_AUDIO': 'microphone',
  'android.permission.ACCESS_FINE_LOCATION': 'geolocation',
  'android.permission.ACCESS_COARSE_LOCATION': 'geolocation',
};

/** Files need no permission: the user chooses each. */
export const isAndroidPermitted = async (permission: string): Promise<boolean> => {
  const name = byAndroidName[permission];
  return !name || isPermitted(name);
};

export const askAndroidPermission = async (permission: string): Promise<boolean> => {
  const name = byAndroidName[permission];
  return !name || askPermission(name);
};
