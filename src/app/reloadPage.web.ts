import { notePage } from '#/shell/Actions';

/** What follows from a press begins within this time, in ms. */
const CONSEQUENCE = 10_000;

const lastPress = { time: Number.NEGATIVE_INFINITY, isStillOnTop: () => false };
const notePress = () => Object.assign(lastPress, { time: Date.now(), isStillOnTop: notePage() });
addEventListener('click', notePress, true);
// A letter typed into a field asks for nothing yet.
addEventListener('keyup', ({ key }) => key?.length > 1 && notePress(), true);

/** Whether the user waits for what has just failed, and a new page would bring it. */
export async function reloadHelps(): Promise<boolean> {
  const { time, isStillOnTop } = lastPress;
  if (Date.now() - time > CONSEQUENCE || !isStillOnTop()) return false;
  // A device may be connected to a network that leads nowhere: a page that is given up then is lost.
  const signal = AbortSignal.timeout(CONSEQUENCE);
  const answer = await fetch(location.href, { method: 'HEAD', cache: 'no-store', signal }).catch(() => undefined);
  return answer?.ok === true && isStillOnTop();
}

/** A browser remembers that a script did not arrive; only a new page asks for it again. */
export async function reloadPage(): Promise<boolean> {
  const helps = await reloadHelps();
  if (helps) location.reload();
  return helps;
}
