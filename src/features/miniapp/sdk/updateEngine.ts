import type { ReactNode } from 'react';
import type { ToastPosition } from '#/components/dialog/KivToast';

/** What the update engine asks its host to say. */
export interface OstraToastOptions {
  message?: string;
  durationMs?: number;
  position?: ToastPosition;
  positionValue?: number;
}

/** A question of the update engine. Its buttons leave the dialog up; `hide` takes it away. */
export interface OstraDialogOptions {
  title?: string;
  message?: string;
  confirmText?: string;
  cancelText?: string;
  onConfirm?: () => void;
  onCancel?: () => void;
  /** Shows how far a download is, with a button that lets it go on behind the application. */
  progressMode?: boolean;
  /** Takes what sets the progress, from 0 to 100. */
  onProgressMount?: (setProgress: (progress: unknown) => void) => void;
  customRenderContent?: () => ReactNode;
  /** Filled in while the dialog is shown. */
  hide?: () => void;
}

/** The regular look for new versions of the application. */
export interface ConsumeUpdatePolling {
  checkParams: () => object | Promise<object>;
  checkAndPopOptions?: object;
  intervalMs?: number;
  afterCheckAndPop?: (result: unknown) => void;
}

/** What the start of the mini-apps needs of the update engine. */
interface UpdateEngine {
  /** How this application looks for its own updates; without it, it doesn't. */
  polling?: ConsumeUpdatePolling;
  /** Takes the place of a polling that runs. */
  initConsumeUpdatePolling(
    checkParams: ConsumeUpdatePolling['checkParams'],
    checkAndPopOptions: object,
    polling: Pick<ConsumeUpdatePolling, 'intervalMs' | 'afterCheckAndPop'>,
  ): void;
  stopConsumeUpdatePolling(): void;
}

/** The update feature fills it when it starts; until then nobody looks for updates. */
export const updateEngine: UpdateEngine = {
  initConsumeUpdatePolling: () => undefined,
  stopConsumeUpdatePolling: () => undefined,
};

/** Starts a polling as its record says. */
export function startPolling({ checkParams, checkAndPopOptions = {}, ...polling }: ConsumeUpdatePolling): void {
  const { intervalMs, afterCheckAndPop } = polling;
  updateEngine.initConsumeUpdatePolling(checkParams, checkAndPopOptions, { intervalMs, afterCheckAndPop });
}
