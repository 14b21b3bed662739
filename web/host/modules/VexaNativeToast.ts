/*
 * Shows one short message at a time; `box` and `timer` belong to the current one, and hide ends it
 * before the next appears.
 */
import type { NativeToastModule } from '#/kit/VexaNativeToast';

const LOOK = `inset: auto auto 96px 50%; transform: translateX(-50%); max-width: 67%; margin: 0;
  padding: 10px 16px; border: 0; border-radius: 4px; background: #302e2e; color: #fff;
  font: 400 14px / 20px 'Segoe UI', sans-serif; pointer-events: none;`;
const DURATION = 2000;

let box: HTMLElement | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

function hide(): void {
  clearTimeout(timer);
  box?.remove();
  box = undefined;
}

export default {
  show(text) {
    // This also stops the old timer, which would otherwise remove the new message too early.
    hide();
    box = document.createElement('div');
    box.role = 'status';
    box.style.cssText = LOOK;
    box.textContent = text;
    // Above the host's own sheets, which no z-index reaches.
    box.popover = 'manual';
    document.body.append(box);
    // A popover can be shown only once it is in the document, so this has to follow append.
    box.showPopover();
    timer = setTimeout(hide, DURATION);
  },
} satisfies NativeToastModule;
