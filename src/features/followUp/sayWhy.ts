import { toast } from '#/components/dialog/KivToast';

/** Tells why a call about leads failed. */
export const sayWhy = ({ resCodeToMessage }: { resCodeToMessage?: string }): void =>
  toast(resCodeToMessage || '系统开小差了，请稍后重试～～', 2000);
