/** A browser remembers that a script did not arrive; only a new page asks for it again. */
export function reloadPage(): boolean {
  if (navigator.onLine) location.reload();
  return navigator.onLine;
}
