/*
 * Puts a text on the clipboard and confirms it with a toast.
 */
import { KivClipboard } from '#/host/KivClipboard';
import { t } from '#/i18n/i18n';
import { toast } from '../dialog/KivToast';

export function copyToClipboard(text: string): void {
  KivClipboard.setString(text);
  toast(t('copySuccess'));
}
