import { useIsPanelUp } from '#/kit/dialogsUp';
import { dispatch } from '#/shell/store';
import { MirekFloatingIcon } from './MirekFloatingIcon';
import { useAssistantHere, useOverButtons } from './places';

/** The way to the assistant that the tenant has, on the pages where it helps. */
export function AssistantEntry() {
  const here = useAssistantHere();
  const isOverButtons = useOverButtons();
  const isPanelUp = useIsPanelUp();
  if (!here) return null;
  const open = () =>
    here === 'chat'
      ? dispatch({ type: 'MirekMiniApp/setIsNewMirekVisible', isNewMirekVisible: true })
      : dispatch({ type: 'MirekMiniApp/setIsVisible', isVisible: true });
  return <MirekFloatingIcon isNeedHidden defaultHidden={isOverButtons} isAway={isPanelUp} onClick={open} />;
}
