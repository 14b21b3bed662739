import { keptText } from './keptText';
import { launchOptions } from './launchOptions';
import { isPermitted } from './permissions';
import { showSheet } from './sheet';
import { hostText } from './texts';

const LOCATION = 'selvo-host-location';
/** Large screens show nothing without the location, which a browser gives to no page that came by an unsafe way. */
const needsLocation = ['PAD2', 'LARGE_SCREEN'].includes(launchOptions.client);

let isLocationAllowed = keptText('localStorage', LOCATION, () => '') === 'allowed';

/** By the browser's own user, or on the settings sheet. */
export const isLocationGranted = async (): Promise<boolean> => isLocationAllowed || isPermitted('geolocation');

function allowLocation(): void {
  isLocationAllowed = true;
  try {
    localStorage.setItem(LOCATION, 'allowed');
  } catch {
    // It holds as long as the page.
  }
}

/** The application goes to the background, as it does on a device. Answers the way back. */
function leaveApplication(): () => void {
  const tell = () => document.dispatchEvent(new Event('visibilitychange'));
  Object.defineProperty(document, 'visibilityState', { configurable: true, value: 'hidden' });
  tell();
  return () => {
    Reflect.deleteProperty(document, 'visibilityState');
    tell();
  };
}

export async function openAppSetting(): Promise<void> {
  const asksForLocation = needsLocation && !(await isLocationGranted());
  const comeBack = leaveApplication();
  const buttons = [{ text: hostText('gotIt'), value: false }];
  if (asksForLocation) buttons.unshift({ text: hostText('allowLocation'), value: true });
  if (await showSheet(hostText('settings'), hostText('settingsHint'), buttons)) allowLocation();
  comeBack();
}
