import { hostService } from './hostService';

/** The platform's own clipboard. */
export interface ClipboardModule {
  setString(text: string): void;
  getString(): Promise<string>;
}

const host = () => hostService<ClipboardModule>('Clipboard') as ClipboardModule;

export const KivClipboard = {
  setString: (text: string): void => host().setString(text),
  getString: (): Promise<string> => host().getString(),
};
