import { DeviceEventEmitter } from 'react-native';
import { hostModule } from '#/shell/hostModule';
import deployment from '#deployment';
import { t } from './texts';
import { VexaNativeToast } from './VexaNativeToast';

/** What the host does for the kit. Reports take their values in a fixed order, all of them texts. */
export interface VexaKitServicesModule {
  /** Opens a link of the shopping app. */
  jumpToOpenapp: (link: string) => void;
  jumpToAppHome: () => void;
  /** Asks the service of that function id; `body` is a JSON text. */
  fetchWithoutHost: (functionId: string, body: string) => Promise<unknown>;
  getClientVersion: () => Promise<string>;
  clearImageCache: () => Promise<unknown>;
  /** The screen ends in the bar of the system's home gesture. */
  isIPhoneX: boolean;
  sendCommonData: (...values: string[]) => void;
  sendCommonDataWithExt: (...values: [...string[], { extension_id: string }]) => void;
  sendClickData: (...values: string[]) => void;
  sendOrderData: (...values: string[]) => void;
  sendExposureData: (...values: string[]) => void;
}

const host = () => hostModule<VexaKitServicesModule>('VexaKitServices');

const sayUnsupported = () => VexaNativeToast.show(t('client_unsupported'));

/** How long an answer may take, in ms. */
const PATIENCE = 30_000;

/** The host's answer. Without one in time, or without a host that could give it, it fails. */
async function answerOf<T>(name: string, answer: Promise<T> | undefined): Promise<T> {
  if (!answer) throw new Error(`The host lacks ${name}.`);
  let timer: ReturnType<typeof setTimeout> | undefined;
  const silence = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(`The host doesn't answer ${name}.`)), PATIENCE);
  });
  try {
    return await Promise.race([answer, silence]);
  } finally {
    clearTimeout(timer);
  }
}

/** Leads out of the application. Whoever pressed hears when the host can't. */
export const jump = {
  jumpToOpenapp(link: string): void {
    const services = host();
    if (services?.jumpToOpenapp) services.jumpToOpenapp(link);
    else sayUnsupported();
  },
  jumpToAppHome(): void {
    const services = host();
    if (services?.jumpToAppHome) services.jumpToAppHome();
    else sayUnsupported();
  },
};

/** A link that the shopping app understands. It reads the fields as they stand, not encoded. */
export const shoppingLink = (fields: Readonly<Record<string, string>>): string =>
  `${deployment.customerService.shoppingApp}//virtual?params=${JSON.stringify(fields)}`;

export const request = {
  fetchWithoutHost: (functionId: string, body: string) =>
    answerOf(functionId, host()?.fetchWithoutHost?.(functionId, body)),
};

export const hostSystem = {
  getClientVersion: () => answerOf('getClientVersion', host()?.getClientVersion?.()),
  clearImageCache: () => answerOf('clearImageCache', host()?.clearImageCache?.()),
  get isIPhoneX(): boolean {
    return host()?.isIPhoneX ?? false;
  },
  /** The page that holds the view is no longer shown. */
  onViewDidDisappear: (listener: () => void) => DeviceEventEmitter.addListener('viewDidDisappear', listener),
};

export const tracking = {
  sendCommonData: (...values: string[]) => host()?.sendCommonData?.(...values),
  sendCommonDataWithExt: (...values: [...string[], { extension_id: string }]) =>
    host()?.sendCommonDataWithExt?.(...values),
  sendClickData: (...values: string[]) => host()?.sendClickData?.(...values),
  sendOrderData: (...values: string[]) => host()?.sendOrderData?.(...values),
  sendExposureData: (...values: string[]) => host()?.sendExposureData?.(...values),
};
