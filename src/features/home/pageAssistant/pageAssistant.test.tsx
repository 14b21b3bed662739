/*
 * Checks how many pictures an event page draws from good, damaged and absent configurations, and
 * that a failed load leaves no earlier page in the state. The cases answer CONFIG in a fresh app,
 * load through the PageAssistant model and then look at the drawn page or at the state.
 */
import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { PageAssistant } from './PageAssistant';

const CONFIG = 'app.eventPage.config';
/**
 * Takes unknown, so that null and lists with holes can be written into the JSON text too.
 */
const strip = (elements: unknown) => ({ type: '1000', dataConfig: JSON.stringify({ elements }) });
const picture = { imageUrl: 'a.png' };

it.each<[string, unknown, number]>([
  ['pictures', [strip([picture, picture])], 2],
  ['a hole among its pictures', [strip([null, picture])], 1],
  ['no pictures', [strip(null)], 0],
  ['no content', [{ type: '1000', dataConfig: null }, { type: '1000' }, { type: '1000', dataConfig: '{' }], 0],
  ['nothing', null, 0],
])('shows an event page with %s', async (_, componentList, count) => {
  const app = freshApp({ answers: { [CONFIG]: { data: { componentList } } } });
  await app.dispatch({ type: 'PageAssistant/queryPageAssistantData', code: 'a' });
  const { pageAssistantData } = app.getState().PageAssistant;
  const { container } = render(<PageAssistant pageData={pageAssistantData} emptyView="nothing" onClick={() => {}} />);
  expect(container.querySelectorAll('img')).toHaveLength(count);
  // The empty view has to be there exactly when no picture is.
  expect(screen.queryByText('nothing') !== null).toBe(count === 0);
});

it('keeps the page of one edition from the next, whose own does not come', async () => {
  const answer = ({ code }: { code: string }) => (code === 'a' ? { data: { componentList: [] } } : { success: false });
  const app = freshApp({ answers: { [CONFIG]: answer } });
  const load = (code: string) => app.dispatch({ type: 'PageAssistant/queryPageAssistantData', code });
  const shown = () => app.getState().PageAssistant.pageAssistantData;
  await load('a');
  expect(shown()).toEqual({ componentList: [] });
  // The first load has proved that 'a' fills the state, so the {} after 'b' has failed shows that
  // its page was dropped.
  await Promise.all([load('a'), load('b')]);
  expect(shown()).toEqual({});
});
