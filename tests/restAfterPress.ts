/**
 * Runs in a page. A control that has taken a press ignores others for a while, see `pressGuard.ts`. Until then it
 * counts as disabled, and whatever presses it in a journey waits.
 */
export function restAfterPress(): void {
  const [BURST, CLOSED] = [120, 2000];
  // Means the same as "true", which the application may write meanwhile.
  const MARK = 'TRUE';
  const mark = ({ target }: Event) => {
    const control = (target as Element).closest('[role][tabindex="0"]');
    if (!control || control.ariaDisabled === 'true') return;
    control.ariaDisabled = MARK;
    const listenAgain = () => {
      if (control.ariaDisabled === MARK) control.ariaDisabled = null;
    };
    setTimeout(() => setTimeout(listenAgain, CLOSED), BURST);
  };
  addEventListener('click', mark, { capture: true });
}
