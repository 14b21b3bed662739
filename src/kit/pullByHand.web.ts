import type { NativeScrollEvent } from 'react-native';

type Gesture = 'onScrollBeginDrag' | 'onScrollEndDrag' | 'onMomentumScrollBegin' | 'onMomentumScrollEnd';

/** What lay under the mouse was dragged, not pressed: the click that follows at once is none. */
export function ignoreClick(): void {
  const stop = (event: Event) => event.stopPropagation();
  window.addEventListener('click', stop, { capture: true });
  setTimeout(() => window.removeEventListener('click', stop, { capture: true }));
}

export interface Pull {
  /** The scroll position as the platforms report it, counted from the top of the head. */
  measure: () => Pick<NativeScrollEvent, 'contentOffset' | 'contentSize' | 'layoutMeasurement'>;
  scrollTo: (offset: number, animated: boolean) => void;
  stop: () => void;
}

/** A finger that moves less than this presses, it doesn't drag. */
export const SLOP = 5;
/** Keys that scroll a page on. */
const ONWARD = ['ArrowDown', 'PageDown', 'End', ' '];
/** Without a scroll event for so long, a fling is over. */
const QUIET = 100;
const GLIDE = 'transform 240ms cubic-bezier(0.2, 0, 0, 1)';

/**
 * Gives a browser's scroll area what it lacks: a head that a pull at the top brings out, by finger or mouse,
 * and word of when a drag or a fling begins and ends. What wheel and keys scroll counts as a fling.
 */
export function pullByHand(area: HTMLElement, content: HTMLElement, head: number, tell: (what: Gesture) => void): Pull {
  let shown = 0;
  let grip: { x: number; y: number; shown: number; drags: boolean; pulls: boolean } | undefined;
  let fling: 'possible' | 'running' | undefined;
  let quiet: ReturnType<typeof setTimeout> | undefined;
  const glides = !globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches;

  function show(height: number, animated: boolean): void {
    shown = Math.max(0, Math.min(head, height));
    content.style.transition = animated && glides ? GLIDE : 'none';
    content.style.transform = shown > 0 ? `translateY(${shown}px)` : '';
  }

  function press(x: number, y: number): void {
    grip = { x, y, shown, drags: false, pulls: false };
    fling = undefined;
  }

  function move(x: number, y: number, event: Event): void {
    if (!grip) return;
    const across = Math.abs(x - grip.x);
    const down = y - grip.y;
    if (!grip.drags) {
      if (Math.max(across, Math.abs(down)) < SLOP) return;
      grip.pulls = event.cancelable && area.scrollTop <= 0 && down > across;
      if (across > Math.abs(down) || (event.type === 'mousemove' && !grip.pulls)) {
        grip = undefined;
        return;
      }
      grip.drags = true;
      tell('onScrollBeginDrag');
    }
    if (!grip.pulls) return;
    event.preventDefault();
    show(grip.shown + down, false);
    area.scrollTop = -Math.min(0, grip.shown + down);
    area.dispatchEvent(new Event('scroll'));
  }

  function release(): void {
    const { drags, pulls } = grip ?? {};
    grip = undefined;
    if (!drags) return;
    fling = pulls ? undefined : 'possible';
    tell('onScrollEndDrag');
  }

  function roll(): void {
    if (grip?.drags) return;
    if (fling !== 'running') {
      fling = 'running';
      tell('onMomentumScrollBegin');
    }
    clearTimeout(quiet);
    quiet = setTimeout(endFling, QUIET);
  }

  function endFling(): void {
    if (fling === 'running') tell('onMomentumScrollEnd');
    fling = undefined;
  }

  const events = new AbortController();
  const on = <E extends Event>(target: EventTarget, type: string, listener: (event: E) => void) =>
    target.addEventListener(type, listener as (event: Event) => void, { passive: false, signal: events.signal });

  on<TouchEvent>(area, 'touchstart', ({ touches: [finger, second] }) => {
    if (finger && !second) press(finger.clientX, finger.clientY);
  });
  on<TouchEvent>(area, 'touchmove', (event) => {
    const [finger] = event.touches;
    if (finger) move(finger.clientX, finger.clientY, event);
  });
  on(area, 'touchend', release);
  on(area, 'touchcancel', release);
  on<MouseEvent>(area, 'mousedown', (event) => {
    const writes = event.target instanceof Element && event.target.closest('input, textarea');
    if (event.button === 0 && !writes) press(event.clientX, event.clientY);
  });
  on<MouseEvent>(window, 'mousemove', (event) => move(event.clientX, event.clientY, event));
  on(window, 'mouseup', () => {
    if (grip?.drags) ignoreClick();
    release();
  });
  area.addEventListener('wheel', ({ deltaY }) => deltaY > 0 && roll(), { passive: true, signal: events.signal });
  on<KeyboardEvent>(area, 'keydown', ({ key, target }) => {
    const writes = target instanceof Element && target.closest('input, textarea');
    if (ONWARD.includes(key) && !writes) roll();
  });
  on(area, 'selectstart', (event) => {
    if (grip?.pulls) event.preventDefault();
  });
  on(area, 'scroll', () => {
    if (fling === 'possible') {
      fling = 'running';
      tell('onMomentumScrollBegin');
    }
    clearTimeout(quiet);
    quiet = setTimeout(endFling, QUIET);
  });

  return {
    measure: () => ({
      contentOffset: { x: area.scrollLeft, y: head - shown + area.scrollTop },
      contentSize: { width: area.scrollWidth, height: head + area.scrollHeight },
      layoutMeasurement: { width: area.offsetWidth, height: area.offsetHeight },
    }),
    scrollTo(offset, animated) {
      fling = undefined;
      show(head - offset, animated);
      area.scroll?.({ top: Math.max(0, offset - head), behavior: animated && glides ? 'smooth' : 'auto' });
    },
    stop() {
      clearTimeout(quiet);
      events.abort();
    },
  };
}
