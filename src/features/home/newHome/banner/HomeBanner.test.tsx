/*
 * Follows the banner section from its placeholder to its final look, for several banners, one and
 * none, and for a page without a site.
 */
import { act, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { HomeBanner } from './HomeBanner';

const banner = (title: string) => ({ id: title, title, imageUrl: `/${title}.svg` });
/**
 * The banners here have no subtitle, so the text of a card is just its title.
 */
const titles = () => screen.queryAllByRole('button').map((card) => card.textContent);

test.each([
  ['several, with a copy behind each end', 'S', { list: ['A', 'B'].map(banner) }, ['B', 'A', 'B', 'A']],
  ['a single one', 'S', { list: [banner('A')] }, ['A']],
  ['none, and takes no room then', 'S', { list: [] }, undefined],
  ['none on a page without a site', '', { list: [banner('A')] }, undefined],
])('keeps its room until the page is known, then shows %s', async (_, siteCode, data, expected) => {
  const app = freshApp({ answers: { 'app.homepage.queryAdvertisementList': { data } } });
  app.dispatch({ type: 'NewHome/updateState', payload: { homeTemplateCode: 'ht01' } });
  const { container } = render(<HomeBanner />);
  expect(container.childElementCount).toBe(1);
  // An unknown page must not ask for banners yet; the update below sets the site and the flag
  // together, which starts the load.
  expect(app.calls).toEqual([]);
  await act(async () => app.dispatch({ type: 'NewHome/updateState', payload: { siteCode, isPageKnown: true } }));
  if (expected) await vi.waitFor(() => expect(titles()).toEqual(expected));
  else await vi.waitFor(() => expect(container.childElementCount).toBe(0));
});
