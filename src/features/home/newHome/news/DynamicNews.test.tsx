/*
 * Follows the news card from the unknown page to the press on an article. The card shows its
 * heading at once but asks for nothing until the page is known, then loads the news of the page's
 * section and loads again when that section changes. Presses are checked by the tab events they
 * send. The last test covers answers without a usable list, after which the card disappears.
 */
import { act, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { EventEmitter, eventNameList, type TabTarget } from '#/shell/EventEmitter';
import { DynamicNewsConnected } from './DynamicNews';

const article = (code: string, more = {}) => ({ code, title: `资讯 ${code}`, ...more });
/**
 * Finds the articles by how their titles begin, in the order of the screen. The card's own heading
 * begins differently and isn't counted.
 */
const titles = () => screen.queryAllByText(/^资讯/).map(({ textContent }) => textContent);

test('waits for the page, asks for its news, and opens them in the news tab', async () => {
  const app = freshApp({
    answers: {
      'app.homepage.queryArticleList': ({ sectionCode }: { sectionCode: string }) => ({
        data: { content: [1, 2, 3, 4, 5, 6].map((n) => article(`${sectionCode}${n}`, { beginTime: '2026-07-03' })) },
      }),
    },
  });
  const showPage = (sectionCodes: string) =>
    act(async () =>
      app.dispatch({ type: 'NewHome/updateState', payload: { siteCode: 'S', sectionCodes, isPageKnown: true } }),
    );
  render(<DynamicNewsConnected />);
  screen.getByText('动态资讯');
  expect(app.calls).toEqual([]);

  await showPage('A');
  // The gateway gives six articles although five were asked for, so the card has to cut the list
  // itself.
  await vi.waitFor(() => expect(titles()).toEqual(['资讯 A1', '资讯 A2', '资讯 A3', '资讯 A4', '资讯 A5']));
  expect(app.calls[0]?.params).toEqual({ siteCode: 'S', sectionCode: 'A', pageIndex: 1, pageSize: 5 });
  expect(screen.getAllByText('07-03').length).toBe(5);
  // The card stays mounted here; the new section code alone must bring the other news.
  await showPage('B');
  await vi.waitFor(() => expect(titles()[0]).toBe('资讯 B1'));

  const targets: TabTarget[] = [];
  const note = (target: TabTarget) => targets.push(target);
  EventEmitter.addEventListener(eventNameList.switchTab, note);
  await press('资讯 B2');
  await press('更多');
  // Taken off before the comparison, so that a failing one doesn't leave the listener behind.
  EventEmitter.removeEventListener(eventNameList.switchTab, note);
  const tab = { type: 'news', pageRoute: 'NewsDashboard' };
  // An article sends its code and the path of its detail page along, the button for more only the
  // tab.
  expect(targets).toEqual([{ ...tab, pageProps: { pageParams: { code: 'B2' }, path: '/noticeDetail' } }, tab]);
});

test.each([{ success: false, code: '500' }, {}, { data: { content: 'none' } }])('%o gives no card', async (answer) => {
  const app = freshApp({ answers: { 'app.homepage.queryArticleList': answer } });
  app.dispatch({ type: 'NewHome/updateState', payload: { siteCode: 'S', isPageKnown: true } });
  render(<DynamicNewsConnected />);
  await vi.waitFor(() => expect(screen.queryByText('动态资讯')).toBeNull());
});
