import { useBackKey } from '#/shell/useBackKey';

/** Stands before a page in a sheet, and so is asked last: what the page leaves of the back key closes nothing behind. */
export function BackKeyEnd() {
  useBackKey(() => true);
  return null;
}
