/*
 * Checks that the browser viewer draws just the pages near the window, even with 100,000 of them.
 * `openPdf` is replaced by a document whose first page is 400 by 500, so the viewer starts from a
 * ratio of 1.25 for each page and learns page 2's own form later. The window is faked as 400 by
 * 500 too, which gives a page width of 400. The test then scrolls to the middle and past the end
 * and reads the pages back through `shown`.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import PdfView from './PdfView.web';

const PAGES = 100_000;
/** One page lies across, the others stand upright. */
const ACROSS = 2;
const sizeOf = (page: number) => (page === ACROSS ? { width: 400, height: 200 } : { width: 400, height: 500 });

vi.mock('./openPdf.web', () => ({
  openPdf: () => ({
    opened: Promise.resolve({
      ratio: 500 / 400,
      pdf: {
        numPages: PAGES,
        getPage: async (page: number) => ({
          getViewport: () => sizeOf(page),
          render: () => ({ promise: Promise.resolve(), cancel() {} }),
        }),
      },
    }),
    close() {},
  }),
}));

/**
 * Gives a pair of page number and drawn height for each page in the DOM; the number is the first
 * run of digits in its label.
 */
const shown = () =>
  screen
    .getAllByRole('img')
    .map((page) => [Number(/\d+/.exec(page.ariaLabel ?? '')), Number.parseFloat(page.style.height)]);

it('draws the pages of a long document that are near the window, each in its own form', async () => {
  vi.stubGlobal(
    'ResizeObserver',
    class {
      constructor(private readonly tell: (entries: object[]) => void) {}
      /**
       * The viewer draws nothing until it knows its size, so the observer has to report once by
       * itself. The size comes from the mocked `offsetWidth` and `offsetHeight` below.
       */
      observe(target: HTMLElement) {
        queueMicrotask(() => this.tell([{ target, contentRect: {} }]));
      }
      unobserve() {}
      disconnect() {}
    },
  );
  vi.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockReturnValue(400);
  vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(500);
  const source = { uri: 'a.pdf', cache: false, expiration: 0 };
  const { container } = render(<PdfView source={source} minScale={1} maxScale={3} />);
  // Page 3 comes only after page 2's form is known: its top moves from 1016 to 508 + 208 = 716,
  // which is within the 750 that are drawn.
  await waitFor(() =>
    expect(shown()).toEqual([
      [1, 500],
      [2, 200],
      [3, 500],
    ]),
  );

  const scroller = container.querySelector('[tabindex]') as HTMLElement;
  // Each page with the gap below it; the second is lower.
  scroller.scrollTop = 508 * 49_999 - 300;
  fireEvent.scroll(scroller);
  // Page 50,000 now starts right at the window's top. Drawing reaches 250 above and 750 below
  // that, which touches one neighbour on each side.
  expect(shown().map(([page]) => page)).toEqual([49_999, 50_000, 50_001]);
  scroller.scrollTop = Number.MAX_SAFE_INTEGER;
  fireEvent.scroll(scroller);
  expect(shown()).toEqual([[PAGES, 500]]);
});
