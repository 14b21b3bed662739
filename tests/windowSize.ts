const PHONE = { width: 390, height: 844 };
let size = PHONE;

// jsdom lays nothing out: without a width every size would scale to almost nothing.
Object.defineProperties(document.documentElement, {
  clientWidth: { configurable: true, get: () => size.width },
  clientHeight: { configurable: true, get: () => size.height },
});

/** Plays another window until the test ends. */
export function sizeWindow(next = PHONE): void {
  if (next === size) return;
  size = next;
  window.dispatchEvent(new Event('resize'));
}
