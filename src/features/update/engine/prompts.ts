import { Alert } from 'react-native';
import { KivMiniAppConsole } from '#/features/miniapp/sdk/console';
import { Global } from '#/features/miniapp/sdk/Global';
import type { OstraDialogOptions, OstraToastOptions } from '#/features/miniapp/sdk/updateEngine';
import { platformToast } from './platformToast';
import { keepForStaff } from './staffQuestions';

export const UpdateDialogPickValue = { ok: 'ok', cancel: 'cancel', later: 'later' } as const;

interface PickButton<T> {
  text: string;
  value: T;
  onConfirm?: () => void;
  onCancel?: () => void;
}

export function showToast(message: string, options: Omit<OstraToastOptions, 'message'> = {}): void {
  try {
    if (Global.showKivToast) {
      Global.showKivToast({ message, durationMs: 2000, position: 'center', ...options });
      return;
    }
  } catch (error) {
    KivMiniAppConsole.error('showKivToast 异常', error);
  }
  platformToast(message, options.durationMs);
}

/**
 * Asks with the application's own dialog. False where it has none, or fails to show it. With `giveUp`, only who is signed
 * in now may answer.
 */
export function showHostDialog(options: OstraDialogOptions, giveUp?: (reason: Error) => void): boolean {
  if (!Global.showKivDialog) return false;
  try {
    Global.showKivDialog(options);
    if (giveUp) keepForStaff(options, giveUp);
    return true;
  } catch (error) {
    KivMiniAppConsole.error('showKivDialog 异常', error);
    return false;
  }
}

/** Asks with a dialog of the platform, which closes with any of its buttons. The first of two cancels. */
export function showSystemAlert(
  title: string,
  message: string,
  buttons: readonly { text: string; onPress: () => void }[],
): void {
  const styled = buttons.map((button, index) => ({
    ...button,
    style: buttons.length === 2 && index === 0 ? ('cancel' as const) : ('default' as const),
  }));
  Alert.alert(title, message, styled, { cancelable: false });
}

/**
 * Asks until a button is pressed, and answers its value. The first of two buttons is the one that cancels; a choice is
 * nobody else's than theirs who were asked.
 */
export function alertPick<T>(
  title: string,
  message: string,
  buttons: readonly PickButton<T>[],
  { closeOnConfirm = true } = {},
): Promise<T> {
  return new Promise<T>((resolve, reject) => {
    const [first, second] = buttons;
    const confirm = second ?? first;
    let isConfirmed = false;
    const options: OstraDialogOptions = {
      title,
      message,
      confirmText: confirm?.text,
      onConfirm() {
        if (!confirm || isConfirmed) return;
        isConfirmed = true;
        confirm.onConfirm?.();
        if (closeOnConfirm) options.hide?.();
        resolve(confirm.value);
      },
    };
    if (first && second) {
      options.cancelText = first.text;
      options.onCancel = () => {
        first.onCancel?.();
        options.hide?.();
        resolve(first.value);
      };
    }
    const isAsked = confirm && buttons.length <= 2 && showHostDialog(options, second && reject);
    if (isAsked) return;
    const plain = buttons.map(({ text, value }) => ({ text, onPress: () => resolve(value) }));
    showSystemAlert(title, message, plain);
  });
}
