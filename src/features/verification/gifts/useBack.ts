import { useBackKey } from '#/shell/useBackKey';
import { useSwipeBack } from '#/shell/useSwipeBack';

/** Lets the system's ways back do what the page's own arrow does. */
export function useBack(goBack: () => void): void {
  const back = () => {
    goBack();
    return true;
  };
  useBackKey(back);
  useSwipeBack(back);
}
