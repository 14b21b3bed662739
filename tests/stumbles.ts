/*
 * Gathers faults of accessibility from the elements that can be seen, and returns them as lines of
 * text. The whole check runs inside the page, so its helpers must stand within the function given
 * to `evaluate`; nothing from outside would reach them.
 */
import type { Page } from 'playwright-core';

/** What a screen reader or the keys would stumble over on the screen that shows, a line for each. */
export const stumblesOf = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const shown = (selector: string) =>
      [...document.querySelectorAll<HTMLElement>(selector)].filter(
        (element) =>
          element.checkVisibility({ visibilityProperty: true, opacityProperty: true }) &&
          !element.closest('[aria-hidden=true]'),
      );
    // Spaces and punctuation don't count: "Pay, now" and "Pay now" both become "Paynow".
    const plain = (text: string) => text.replace(/[\s\p{P}]/gu, '');
    /** The words that somebody sees on it. */
    const wordsOn = (element: HTMLElement) => {
      // Hidden parts are removed from a copy, so the page stays as it is.
      const copy = element.cloneNode(true) as HTMLElement;
      for (const hidden of copy.querySelectorAll('[aria-hidden=true]')) hidden.remove();
      return plain(copy.textContent);
    };
    const isNamed = (element: HTMLElement) =>
      element.matches('[aria-label]:not([aria-label=""]), [aria-labelledby], [placeholder]');
    const stops = 'a[href], button, input, textarea, select, iframe, [tabindex="0"]';
    // One pixel is allowed for rounding: 101 in a height of 100 doesn't scroll, 102 does if the
    // style lets it.
    const cannotScroll = (element: HTMLElement) =>
      element.scrollHeight <= element.clientHeight + 1 || !/auto|scroll/.test(getComputedStyle(element).overflowY);

    const found: string[] = [];
    const report = (fault: string, elements: HTMLElement[]) => {
      for (const element of elements) found.push(`${fault}: ${element.outerHTML.slice(0, 200)}`);
    };
    const controls = shown('button, a, [role=button], [role=checkbox], [role=radio], [role=tab]');
    // A label may say more than is seen, but must contain it: "Cart, 2 items" fits a button that
    // reads "Cart".
    report(
      'is called otherwise than it reads',
      controls.filter((one) => one.ariaLabel && !plain(one.ariaLabel).includes(wordsOn(one))),
    );
    // A button can take its name from its words or from something inside it; a field, progress bar
    // or dialog needs one of its own.
    report(
      'has no name',
      [
        ...controls.filter((one) => !wordsOn(one) && !one.querySelector('[aria-label], img[alt]')),
        ...shown('input:not([type=file]), textarea, [role=progressbar], [role=dialog]'),
      ].filter((one) => !isNamed(one)),
    );
    report('stands outside of its list', [
      ...shown('[role=tab]').filter((one) => !one.closest('[role=tablist]')),
      ...shown('li, [role=listitem]').filter((one) => !one.closest('ul, ol, [role=list]')),
      ...shown('[role=option]').filter((one) => !one.closest('[role=listbox]')),
    ]);
    // A stop inside is enough, since the keys can scroll from there.
    report(
      'scrolls, but not by keys',
      shown('div').filter((one) => !cannotScroll(one) && one.tabIndex < 0 && !one.querySelector(stops)),
    );
    return found;
  });
