import { type RefObject, useLayoutEffect } from 'react';
import type { View } from 'react-native';

/** Where a box comes from and goes to. */
const ends = {
  fade: { opacity: 0 },
  foot: { transform: 'translateY(100%)' },
  top: { transform: 'translateY(-100%)' },
};
const easing = 'cubic-bezier(0.2, 0, 0, 1)';

/** Puts a picture of the box in its place, which goes away by itself and takes no part in anything. */
function leave(box: HTMLElement, end: Keyframe): void {
  const { left, top, width, height } = box.getBoundingClientRect();
  const picture = box.cloneNode(true) as HTMLElement;
  picture.inert = true;
  picture.ariaHidden = 'true';
  Object.assign(picture.style, {
    position: 'fixed',
    inset: 'auto',
    margin: '0',
    left: `${left}px`,
    top: `${top}px`,
    width: `${width}px`,
    height: `${height}px`,
    pointerEvents: 'none',
  });
  document.body.append(picture);
  const copies = picture.querySelectorAll('*');
  box.querySelectorAll('*').forEach(({ scrollTop }, index) => {
    const copy = copies[index];
    if (copy && scrollTop) copy.scrollTop = scrollTop;
  });
  picture.animate([{}, end], { duration: 180, easing }).onfinish = () => picture.remove();
}

/**
 * Lets a box be seen on its way in and out; with reduced motion only fades are. The box itself is gone at once,
 * with its listeners and its hold on the focus, so that whoever closes it waits for nothing.
 */
export function useMotion(ref: RefObject<View | null>, way: keyof typeof ends): void {
  useLayoutEffect(() => {
    const box = ref.current as unknown as HTMLElement | null;
    // Not every engine that runs tests can animate.
    if (!box?.animate) return;
    const isReduced = way !== 'fade' && matchMedia('(prefers-reduced-motion: reduce)').matches;
    if (!isReduced) box.animate([ends[way], {}], { duration: way === 'fade' ? 160 : 240, easing });
    return () => leave(box, ends[isReduced ? 'fade' : way]);
  }, [ref, way]);
}
