/*
 * Shows a failed answer's own message as a toast, or a general text without one.
 */
import { toast } from '#/components/common/KivToast';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';

export const sayFailure = ({ resCodeToMessage }: Pick<ServiceResult, 'resCodeToMessage'>): void =>
  toast(resCodeToMessage || t('requestFailed'));
