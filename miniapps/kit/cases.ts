import { button, type Content, empty, h, row } from './elements';
import { call } from './gateway';
import { open, settle, show } from './page';

interface Cases<C> {
  /** The gateway functions that list the cases, and that note one as done. */
  functions: readonly [list: string, finish: string];
  texts: Readonly<Record<'title' | 'none' | 'gone' | 'done', string>>;
  /** Above the list. */
  heading?: string;
  lineOf: (one: C) => readonly [name: string, note: string];
  titleOf: (one: C) => string;
  bodyOf: (one: C) => Content;
}

/** Shows what staff see to one by one: a list, and a page for each with the button that says it is done. */
export function showCases<C extends { code: string; done?: object }>(cases: Cases<C>): void {
  const { functions, texts, heading, lineOf, titleOf, bodyOf } = cases;
  const load = () => call<readonly C[]>(functions[0]);
  const loadOne = async (code?: string) => (await load()).find((one) => one.code === code);
  const line = (one: C) => {
    const [name, note] = lineOf(one);
    return row([h('div', name), h('small', note)], one.done && h('span.done', texts.done), () =>
      open('case', { code: one.code }),
    );
  };
  const pages = {
    '': async () => {
      const all = await load();
      return {
        title: texts.title,
        body: all.length ? h('section.card.wide', heading && h('h2', heading), all.map(line)) : empty(texts.none),
      };
    },
    case: async ({ code }: Readonly<Record<string, string>>) => {
      const one = await loadOne(code);
      if (!one) return { title: texts.title, body: empty(texts.gone) };
      const finish = () => settle(call(functions[1], { code }), async () => (await loadOne(code))?.done, texts.done);
      return { title: titleOf(one), body: bodyOf(one), foot: !one.done && button(texts.done, finish, 'main') };
    },
  };
  show(pages, texts.title);
}
