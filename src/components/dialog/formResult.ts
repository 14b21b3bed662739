import { Actions, notePage, type RouteTarget } from '#/shell/Actions';
import { pageCloser } from '#/shell/closePage';
import { toast } from './KivToast';

type Show = (result: RouteTarget, otherwise: string, time?: number) => void;

/**
 * Notes the form on top, which waits for its answer: what it gives shows what came of it. Whoever has gone on to another
 * page stays there and is only told.
 */
export function formResult(): { above: Show; instead: Show } {
  const isStillOnTop = notePage();
  const closeForm = pageCloser();
  return {
    /** On the form, to which a refusal leads back. */
    above: (result, otherwise, time) => (isStillOnTop() ? Actions.push(result) : toast(otherwise, time)),
    /** In the form's place, which nobody comes back to. */
    instead(result, otherwise, time) {
      if (isStillOnTop()) return Actions.replace(result);
      toast(otherwise, time);
      closeForm();
    },
  };
}
