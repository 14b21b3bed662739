import { toast } from '#/components/dialog/KivToast';
import { type MessageKey, t } from '#/i18n/i18n';
import { pageCloser } from '#/shell/closePage';

/** For a form that is sent off: what it gives says that this is done, and closes the form. */
export function sent(text: MessageKey): () => void {
  const closePage = pageCloser();
  return () => {
    toast(t(text));
    closePage();
  };
}
