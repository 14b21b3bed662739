/*
 * Puts the floating icon on pages that have an assistant, and on a press reports the click and
 * opens the chat or the agent's mini-app through the store. Over lists with buttons the icon is
 * tucked away; a raised panel hides it without unmounting it.
 */
import { useIsPanelUp } from '#/kit/dialogsUp';
import { getCurrentRouteInfo } from '#/shell/Actions';
import { dispatch } from '#/shell/store';
import { mirekIconClick } from '#/shell/tracks/staff';
import { MirekFloatingIcon } from './MirekFloatingIcon';
import { useAssistantHere, useOverButtons } from './places';

/** The way to the assistant that the tenant has, on the pages where it helps. */
export function AssistantEntry() {
  const here = useAssistantHere();
  const isOverButtons = useOverButtons();
  const isPanelUp = useIsPanelUp();
  if (!here) return null;
  const open = () => {
    mirekIconClick(getCurrentRouteInfo()?.routeName);
    if (here === 'chat') dispatch({ type: 'MirekMiniApp/setIsNewMirekVisible', isNewMirekVisible: true });
    else dispatch({ type: 'MirekMiniApp/setIsVisible', isVisible: true });
  };
  return <MirekFloatingIcon isNeedHidden defaultHidden={isOverButtons} isAway={isPanelUp} onClick={open} />;
}
