import { useSystemBack } from '#/shell/useSystemBack';

/** Lets the system's ways back do what the page's own arrow does. */
export function useBack(goBack: () => void): void {
  useSystemBack(() => {
    goBack();
    return true;
  });
}
