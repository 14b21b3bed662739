import { useRef } from 'react';
import { toast } from '#/components/common/KivToast';
import { type MessageKey, t } from '#/i18n/i18n';
import { Actions, notePage } from '#/shell/Actions';
import { useReturn } from '#/shell/useReturn';

/**
 * For a form that is sent off: what it gives says that this is done, and closes the form. Under another page the form
 * waits until it is on top again.
 */
export function useSent(): (text: MessageKey) => () => void {
  const isSent = useRef(false);
  useReturn(() => {
    if (isSent.current) Actions.pop();
  });
  return (text) => {
    const isStillOnTop = notePage();
    return () => {
      toast(t(text));
      if (isStillOnTop()) Actions.pop();
      else isSent.current = true;
    };
  };
}
