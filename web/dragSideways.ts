import type { MouseEvent as Press } from 'react';
import { ignoreClick, SLOP } from '#/kit/pullByHand.web';

/** Moves a row with the mouse as a finger does, from the press on: browsers do so by touch alone. */
export function dragSideways({ currentTarget: row, button, clientX }: Press<HTMLElement>): void {
  // Where all is in view there is nothing to move, and a hand that slips still presses.
  if (row.scrollWidth <= row.clientWidth) return;
  // Tabs can be pressed, and the words on their pages marked.
  if (button !== 0 || getComputedStyle(row).overflowX === 'hidden' || row.querySelector('[role="tabpanel"]')) return;
  const start = row.scrollLeft;
  let drags = false;

  const events = new AbortController();
  const on = (type: string, listener: (event: MouseEvent) => void) =>
    window.addEventListener(type, listener as (event: Event) => void, { signal: events.signal });
  const prevent = (event: Event) => event.preventDefault();

  on('dragstart', prevent);
  on('selectstart', prevent);
  on('mousemove', (event) => {
    const moved = event.clientX - clientX;
    drags ||= Math.abs(moved) > SLOP;
    if (!drags) return;
    // A row that snaps would jump back at once.
    row.style.scrollSnapType = 'none';
    row.scrollLeft = start - moved;
  });
  on('mouseup', () => {
    events.abort();
    if (!drags) return;
    row.style.scrollSnapType = '';
    ignoreClick();
  });
}
