/*
 * Draws a device around an iframe that holds this same page, with a bar beside it to change device
 * and theme and to go back. What is chosen lives in the page's address: another device loads the
 * page anew, while theme and back key reach the running iframe as events on its window. The
 * drawing is scaled whenever the space around it changes size.
 */
import './frame.css';
import { allGiven } from '../givenOnce';
import { type Device, devices } from './devices';
import { frameText } from './texts';

/**
 * Thickness of the device's body around the screen, in pixels before scaling. It counts twice in
 * each direction, and the outer corners are rounder by as much.
 */
const BODY = 10;
/** Smaller than this, captions can't be read: the device gets lower instead. Wide devices have larger ones. */
const smallest = (width: number) => (width < 468 ? 0.75 : 0.62);

const icons = {
  back: 'M15 18l-6-6 6-6',
  theme: 'M12 3a6 6 0 0 0 9 9 9 9 0 1 1-9-9z',
};

function button(content: string | { icon: keyof typeof icons; label: string }, onClick: () => void): HTMLButtonElement {
  const element = document.createElement('button');
  if (typeof content === 'string') {
    element.textContent = content;
  } else {
    // An icon has no words, so the label serves as its tooltip and as its name for screen readers.
    element.title = content.label;
    element.ariaLabel = content.label;
    element.innerHTML = `<svg viewBox="0 0 24 24"><path d="${icons[content.icon]}"/></svg>`;
  }
  element.onclick = onClick;
  return element;
}

/** The address of this page with some of its values changed. */
function address(values: Record<string, string>): string {
  const url = new URL(location.href);
  // Setting a value replaces the one of that name and keeps the others, so a change of device
  // keeps the theme.
  for (const [name, value] of Object.entries(values)) url.searchParams.set(name, value);
  return url.href;
}

function drawDevice({ client, width, height, corner }: Device): { space: HTMLElement; screen: HTMLIFrameElement } {
  const screen = document.createElement('iframe');
  screen.src = address({ frame: 'off', ...allGiven() });
  screen.title = frameText(client);
  screen.width = String(width);
  screen.height = String(height);
  screen.style.borderRadius = `${corner}px`;
  screen.allow = 'camera; microphone; geolocation; clipboard-read; clipboard-write; display-capture; fullscreen';

  const body = document.createElement('div');
  body.className = 'device';
  body.style.borderRadius = `${corner + BODY}px`;
  body.append(screen);

  /** As large as the device looks, which its scale doesn't change for the page. */
  const place = document.createElement('div');
  place.className = 'place';
  place.append(body);

  const space = document.createElement('main');
  space.className = 'space';
  space.append(place);
  // The observer also reports once when it starts, which gives the device its first size. A phone
  // of 390 by 844 is 410 by 864 with its body. In a space 1000 wide and 500 high it would fit at
  // 0.58, but stays at 0.75: then 667 of its height are visible, the screen gets 647, and the
  // place takes 307 by 500.
  new ResizeObserver(() => {
    const [whole, high] = [width + 2 * BODY, height + 2 * BODY];
    const fitting = Math.min(1, (space.offsetWidth - 32) / whole, space.offsetHeight / high);
    const scale = Math.max(smallest(width), fitting);
    const visible = Math.min(high, Math.round(space.offsetHeight / scale));
    screen.height = String(visible - 2 * BODY);
    body.style.transform = `scale(${scale})`;
    place.style.width = `${Math.floor(whole * scale)}px`;
    place.style.height = `${Math.floor(visible * scale)}px`;
  }).observe(space);
  return { space, screen };
}

/** Shows the application on a drawn device: the same page once more, as large as the device's screen. */
export function showFrame(device: Device): void {
  const { space, screen } = drawDevice(device);
  const bar = document.createElement('nav');
  bar.className = 'bar';

  for (const { client } of devices) {
    const choice = button(frameText(client), () => location.assign(address({ client })));
    choice.ariaPressed = String(client === device.client);
    bar.append(choice);
  }

  const root = document.documentElement;
  const showTheme = (theme: string) => {
    root.dataset.theme = theme;
  };
  const isDark = matchMedia('(prefers-color-scheme: dark)').matches;
  // A theme in the address goes before the one that the system prefers.
  showTheme(new URLSearchParams(location.search).get('theme') ?? (isDark ? 'dark' : 'light'));
  const themeKey = button({ icon: 'theme', label: frameText('theme') }, () => {
    const theme = root.dataset.theme === 'dark' ? 'light' : 'dark';
    showTheme(theme);
    // Kept in the address without a new history entry, so that a reload or another device starts
    // with this theme.
    history.replaceState(history.state, '', address({ theme }));
    // The iframe's address was fixed when it was drawn; an event changes the theme without
    // restarting the application in it.
    screen.contentWindow?.dispatchEvent(new CustomEvent('selvo:theme', { detail: { theme } }));
  });
  themeKey.className = 'apart';
  bar.append(themeKey);

  const isAndroid = new URLSearchParams(location.search).get('os') !== 'ios';
  if (isAndroid) {
    // The page inside takes Escape for its back key, see `listenToBrowser`.
    const pressBack = () => screen.contentWindow?.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
    bar.append(button({ icon: 'back', label: frameText('back') }, pressBack));
  }
  // The iframe has to be in the document before it can take the focus below.
  document.body.append(bar, space);
  void import('../fonts');
  screen.focus();
  // Keys stay with the device, whatever is pressed beside it.
  document.addEventListener('mousedown', (event) => event.preventDefault());
}
