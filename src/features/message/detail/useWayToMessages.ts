import { Actions } from '#/shell/Actions';
import { MESSAGE_ROUTE } from '#/shell/footerMenu';
import { useSystemBack } from '#/shell/useSystemBack';

/** Returns to the message center, which loads again, or opens it in place of this screen. */
function backToMessages(): void {
  if (Actions.has(MESSAGE_ROUTE)) Actions.popToWithRefresh(MESSAGE_ROUTE, { needReloadId: Date.now() });
  else Actions.replace({ routeName: MESSAGE_ROUTE });
}

/** Every way back from a message leads to the message center. Gives that of the page's own arrow. */
export function useWayToMessages(): () => void {
  const goBack = () => {
    backToMessages();
    return true;
  };
  useSystemBack(goBack);
  return backToMessages;
}
