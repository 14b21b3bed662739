import type { NativeToastModule } from '#/kit/VexaNativeToast';

const LOOK = `position: fixed; left: 50%; bottom: 96px; transform: translateX(-50%); z-index: 10000; max-width: 67%;
  padding: 10px 16px; border-radius: 4px; background: #302e2e; color: #fff; font-size: 14px; line-height: 20px;
  pointer-events: none;`;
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
    hide();
    box = document.createElement('div');
    box.role = 'status';
    box.style.cssText = LOOK;
    box.textContent = text;
    document.body.append(box);
    timer = setTimeout(hide, DURATION);
  },
} satisfies NativeToastModule;
