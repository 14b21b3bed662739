import type { ClipboardModule } from '#/host/KivClipboard';
import { element } from '../element';

/** The older way, which also works on pages that came by an unsafe way. */
function copySelected(text: string): void {
  const field = element('textarea', { value: text, readOnly: true });
  field.style.cssText = 'position: fixed; opacity: 0;';
  document.body.append(field);
  field.select();
  document.execCommand('copy');
  field.remove();
}

export default {
  setString(text) {
    if (!navigator.clipboard) copySelected(text);
    else navigator.clipboard.writeText(text).catch(() => copySelected(text));
  },
  getString: async () => (await navigator.clipboard?.readText().catch(() => '')) ?? '',
} satisfies ClipboardModule;
