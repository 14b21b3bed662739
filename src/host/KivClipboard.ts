import { hostService } from './hostService';

/** The platform's own clipboard. */
export interface ClipboardModule {
  setString(text: string): void;
  getString(): Promise<string>;
}

const host = () => hostService<ClipboardModule>('Clipboard') as ClipboardModule;

export const KivClipboard = {
  /** Platforms end the application over anything but a text; what is copied may have come as a number. */
  setString: (text: string): void => host().setString(String(text)),
  getString: (): Promise<string> => host().getString(),
};
