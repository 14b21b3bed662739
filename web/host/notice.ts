import { element } from './element';
import css from './notice.css?inline';
import { addStyles } from './styles';
import { hostText } from './texts';

export interface NoticeOptions {
  title: string;
  /** Without it everything stands in one row. */
  text?: string;
  /** What can be done, by name; each closes the notice. */
  actions: Record<string, () => void>;
  /** At the bottom of the page instead of its top. */
  low?: boolean;
}

/** Shows something that the device itself says while the application stays in use. Answers how to close it. */
export function showNotice({ title, text, actions, low }: NoticeOptions): () => void {
  const close = () => notice.remove();
  const button = (name: string, act?: () => void) => {
    const onclick = () => {
      close();
      act?.();
    };
    return element('button', { type: 'button', onclick }, name);
  };
  const buttons = Object.entries(actions).map(([name, act]) => button(name, act));
  addStyles(css);
  const notice = element(
    'section',
    { className: `host-notice${low ? ' low' : ''}`, role: 'alert', ariaLabel: title },
    element(
      'header',
      {},
      title,
      element('small', {}, hostText('simulated')),
      ...(text ? [] : buttons),
      button(hostText('close')),
    ),
    ...(text ? [element('p', {}, text), element('nav', {}, ...buttons)] : []),
  );
  document.body.append(notice);
  return close;
}
