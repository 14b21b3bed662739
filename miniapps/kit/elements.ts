import './style.css';

export type Content = Node | string | number | false | null | undefined | readonly Content[];

const nodesOf = (content: Content): (Node | string)[] => {
  if (Array.isArray(content)) return content.flatMap(nodesOf);
  if (content instanceof Node) return [content];
  return content === false || content === null || content === undefined ? [] : [String(content)];
};

/** Makes an element. The name may carry classes: "p.quiet". */
export function h(name: string, ...content: Content[]): HTMLElement {
  const [tag = 'div', ...classes] = name.split('.');
  const element = document.createElement(tag);
  if (classes.length) element.className = classes.join(' ');
  element.append(...nodesOf(content));
  return element;
}

export function fill(element: HTMLElement, ...content: Content[]): void {
  element.replaceChildren(...nodesOf(content));
}

const paths = {
  back: 'm15 18-6-6 6-6',
  next: 'm9 18 6-6-6-6',
  scan: 'M3 7V5a2 2 0 0 1 2-2h2M17 3h2a2 2 0 0 1 2 2v2M21 17v2a2 2 0 0 1-2 2h-2M7 21H5a2 2 0 0 1-2-2v-2M7 12h10',
  done: 'M20 6 9 17l-5-5',
  plus: 'M5 12h14M12 5v14',
  minus: 'M5 12h14',
};

export function icon(name: keyof typeof paths): Element {
  const holder = document.createElement('span');
  holder.innerHTML = `<svg viewBox="0 0 24 24" aria-hidden="true"><path d="${paths[name]}"/></svg>`;
  return holder.firstElementChild as Element;
}

const notice = h('div.toast');
notice.role = 'status';
let noticeEnd: ReturnType<typeof setTimeout>;

export function toast(text: string): void {
  document.body.append(notice);
  notice.textContent = text;
  clearTimeout(noticeEnd);
  noticeEnd = setTimeout(() => notice.remove(), 2500);
}

/** What a press starts. While it runs, another press does nothing; what goes wrong is told. */
export function pressable<E extends HTMLElement>(element: E, press: () => unknown): E {
  element.onclick = async () => {
    if (element.ariaBusy) return;
    element.ariaBusy = 'true';
    try {
      await press();
    } catch (error) {
      toast((error as Error).message);
    } finally {
      element.ariaBusy = null;
    }
  };
  return element;
}

/** A button. Its look is a class: "main", "small". */
export function button(content: Content, press: () => unknown, look = ''): HTMLButtonElement {
  const element = h(`button${look && `.${look}`}`, content) as HTMLButtonElement;
  element.type = 'button';
  return pressable(element, press);
}

/** A button that shows a picture; the name is for those who don't see it. */
export function iconButton(name: string, shown: keyof typeof paths, press: () => unknown): HTMLButtonElement {
  const element = button(icon(shown), press, 'icon');
  element.ariaLabel = name;
  return element;
}

/** A row that opens something, or only tells it. */
export function row(label: Content, value: Content, press?: () => unknown): HTMLElement {
  if (!press) return h('div.row', h('span', label), h('b', value));
  return button([h('span', label), h('b', value), icon('next')], press, 'row');
}

export const card = (title: string, ...content: Content[]): HTMLElement =>
  h('section.card', title && h('h2', title), ...content);

export const empty = (text: string, ...more: Content[]): HTMLElement => h('div.empty', h('p', text), ...more);

/** How far something is, from 0 to 1. */
export function meter(part: number): HTMLElement {
  const bar = h('i');
  bar.style.width = `${Math.round(Math.min(1, Math.max(0, part)) * 100)}%`;
  return h('div.meter', bar);
}

export interface Field {
  label: string;
  hint?: string;
  /** What can be chosen, as value and name. */
  choices?: readonly (readonly [value: string, name: string])[];
  isLong?: boolean;
  limit?: number;
  inputMode?: string;
}

/** A field under its label, and how to read it. */
export function field({ label, hint = '', choices, isLong, limit = 200, inputMode = 'text' }: Field) {
  const input = h(choices ? 'select' : isLong ? 'textarea' : 'input') as HTMLInputElement;
  if (choices) {
    for (const [value, name] of choices) input.append(new Option(name, value));
  } else Object.assign(input, { placeholder: hint, maxLength: limit, inputMode });
  return { element: h('label.field', h('span', label), input), input, read: () => input.value.trim() };
}
