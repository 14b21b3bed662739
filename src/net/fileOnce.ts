import { KivDialog } from '#/components/dialog/KivDialog';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { whyFailed } from '#/components/dialog/sayFailure';
import { KivNetInfo } from '#/host/KivNetInfo';
import { t } from '#/i18n/i18n';
import { Actions, idOf, notePage, ownBegin, type RouteRecord, type RouteTarget } from '#/shell/Actions';
import type { RouteName } from '#/shell/feature';
import { timeDiff } from '#/shell/time';
import { oneAtATime } from '#/shell/useAlone';
import { noteWrite } from '#/shell/writes';
import { hasNoAnswer, NotSent, type ServiceResult } from './result';

type IsNew = (madeAt: string | number | null | undefined) => boolean;

interface Filing {
  send: () => Promise<ServiceResult>;
  /** Looks for the record, once its answer is lost; `isNew` tells whether one was made since this began. */
  isFiled: (isNew: IsNew) => Promise<boolean | undefined>;
  /** Shows what was filed. */
  list: RouteTarget;
  /** The pages on which the form is filled in. */
  pages: readonly RouteName[];
  /** What is sent has a number of its own: sent again, it makes no second record. */
  isNumbered?: boolean;
  /** Empties what was filled in, where it outlives these pages. */
  forget?: () => void;
}

/** The clocks of device and gateway may differ by so much, in ms. */
const TOLERANCE = 60_000;

const alone = oneAtATime();
/** Up to this time a record may be the one that was filed before. */
let taken = 0;

/**
 * Files an application, an order or a paper from the form on top. When the answer is lost and the record can't be seen,
 * nobody knows whether it was filed: the user is told so, and finds its list in place of the form, which would file it
 * once more. The form stays where that does no harm, and where nothing went out. Nothing is given then, as the user
 * knows, nor while another one is under way.
 */
export async function fileOnce(filing: Filing): Promise<ServiceResult | undefined> {
  let outcome: ServiceResult | undefined;
  await alone(async () => {
    outcome = await KivLoading.during(() => noteWrite(file(filing)));
  });
  return outcome;
}

function keepForm(reason: string): undefined {
  toast(reason, 3000);
}

async function file({ send, isFiled, list, pages, isNumbered, forget }: Filing): Promise<ServiceResult | undefined> {
  const leave = formLeaver(list, pages);
  const isStillOnTop = notePage();
  if (await KivNetInfo.isOffline()) return keepForm(t('networkError'));
  const since = Math.max(Date.now() - TOLERANCE, taken);
  const answer = await send();
  if (answer.error instanceof NotSent) return keepForm(whyFailed(answer, 'requestError'));
  if (!answer.success && !hasNoAnswer(answer)) return answer;
  const isThere = answer.success || (await isFiled((madeAt) => Boolean(madeAt) && timeDiff(madeAt, since) >= 0));
  if (!isThere && isNumbered) return keepForm(t('noReplySendAgain'));
  taken = Date.now() + TOLERANCE;
  if (isThere) {
    // Nobody finds the form again that has been filed.
    if (!isStillOnTop()) leave();
    return answer.success ? answer : { success: true };
  }
  forget?.();
  leave();
  // The list may have something to say too, and whoever overlooks this files it twice.
  KivDialog.showCommonOnlyConfirm({
    content: t('noReplyCheckList'),
    confirm: t('gotIt'),
    onConfirm: KivDialog.hide,
  });
  return undefined;
}

/** Notes the pages of the form on top. What it gives puts the list in their place; below another page they only close. */
function formLeaver(list: RouteTarget, pages: readonly string[]): () => void {
  const open = Actions.getCurrentRoutes();
  const below = open.slice(0, ownBegin()).map(idOf);
  const isOther = (route: RouteRecord, gone: readonly string[]) =>
    !gone.includes(route.routeName) || below.includes(idOf(route));
  const form = open.slice(1 + open.findLastIndex((route) => isOther(route, pages))).map(idOf);
  return () => {
    const routes = Actions.getCurrentRoutes();
    const end = 1 + routes.findLastIndex((route) => form.includes(idOf(route)));
    const isOnTop = end === routes.length;
    // A list that was there before may be narrowed to something else.
    const gone = isOnTop ? [...pages, list.routeName] : pages;
    const begin = 1 + routes.findLastIndex((route, at) => at < end && isOther(route, gone));
    if (isOnTop) Actions.replace(list);
    Actions.deleteRoutes(begin, end - begin - (isOnTop ? 1 : 0));
  };
}
