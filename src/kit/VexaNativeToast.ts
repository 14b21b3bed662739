import { hostModule } from '#/shell/hostModule';

export interface NativeToastModule {
  show: (text: string) => void;
}

/** The host's own toast, which POS terminals show in place of the application's. */
export const VexaNativeToast = {
  show: (text: string): void => hostModule<NativeToastModule>('VexaNativeToast')?.show?.(text),
};
