import { type ReactElement, useEffect } from 'react';
import { getCurrentRouteName } from '#/shell/Actions';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { isHomePageRoute } from '#/shell/edition';
import { TopView } from '../page/TopView';

const quietPages = ['Login', 'VersionLogPage', 'ScenarizationH5'];

/** Whether the page on top is one where nobody serves a customer. */
function isQuietPage(): boolean {
  const page = getCurrentRouteName().at(-1) ?? '';
  return quietPages.includes(page) || isHomePageRoute(page);
}

/** What staff work with above the pages, like the assistant or a recording of the screen. */
const workAbove = new Set<object>();

/** Keeps questions of `askInQuiet` waiting as long as staff work with something above the pages. */
export function useWorkAbove(isUp: boolean): void {
  useEffect(() => {
    if (!isUp) return;
    const work = {};
    workAbove.add(work);
    EventEmitter.emit(eventNameList.moved, undefined);
    return () => {
      workAbove.delete(work);
      EventEmitter.emit(eventNameList.moved, undefined);
    };
  }, [isUp]);
}

const isQuiet = () => workAbove.size === 0 && isQuietPage();

const nextMove = () =>
  new Promise<void>((goOn) => {
    const hear = () => {
      EventEmitter.removeEventListener(eventNameList.moved, hear);
      goOn();
    };
    EventEmitter.addEventListener(eventNameList.moved, hear);
  });

async function whenQuiet(): Promise<void> {
  await TopView.whenEmpty();
  while (!isQuiet()) {
    await nextMove();
    await TopView.whenEmpty();
  }
}

/**
 * A question whose answer may end or restart the application. It comes once nobody serves a customer and nothing else is
 * up, steps back while another page or work above the pages is open, and is there again when something has swept it
 * away. Only what this gives ends it: call it with the answer.
 */
export function askInQuiet(question: ReactElement): () => void {
  let key = '';
  let isOver = false;
  const stepBack = () => {
    if (!isQuiet()) TopView.remove(key);
  };
  const ask = async () => {
    while (!isOver) {
      await whenQuiet();
      if (isOver) return;
      key = TopView.add(question);
      await TopView.whenGone(key);
    }
  };
  EventEmitter.addEventListener(eventNameList.moved, stepBack);
  void ask();
  return () => {
    isOver = true;
    EventEmitter.removeEventListener(eventNameList.moved, stepBack);
    TopView.remove(key);
  };
}
