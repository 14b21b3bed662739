import './frame.css';
import { type Device, devices } from './devices';

const BODY = 10;

const icons = {
  back: 'M15 18l-6-6 6-6',
  theme: 'M12 3a6 6 0 0 0 9 9 9 9 0 1 1-9-9z',
};

function button(content: string | { icon: keyof typeof icons; label: string }, onClick: () => void): HTMLButtonElement {
  const element = document.createElement('button');
  if (typeof content === 'string') {
    element.textContent = content;
  } else {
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
  for (const [name, value] of Object.entries(values)) url.searchParams.set(name, value);
  return url.href;
}

function drawDevice({ name, width, height, corner }: Device): { space: HTMLElement; screen: HTMLIFrameElement } {
  const screen = document.createElement('iframe');
  screen.src = address({ frame: 'off' });
  screen.title = name;
  screen.width = String(width);
  screen.height = String(height);
  screen.style.borderRadius = `${corner}px`;
  screen.allow = 'camera; microphone; geolocation; clipboard-read; clipboard-write; display-capture; fullscreen';

  const body = document.createElement('div');
  body.className = 'device';
  body.style.borderRadius = `${corner + BODY}px`;
  body.append(screen);

  const space = document.createElement('main');
  space.className = 'space';
  space.append(body);
  new ResizeObserver(() => {
    const [whole, high] = [width + 2 * BODY, height + 2 * BODY];
    const scale = Math.min(1, (space.clientWidth - 32) / whole, space.clientHeight / high);
    body.style.transform = `scale(${scale}) translateX(-50%)`;
  }).observe(space);
  return { space, screen };
}

/** Shows the application on a drawn device: the same page once more, as large as the device's screen. */
export function showFrame(device: Device): void {
  const { space, screen } = drawDevice(device);
  const bar = document.createElement('nav');
  bar.className = 'bar';

  for (const { client, name } of devices) {
    const choice = button(name, () => location.assign(address({ client })));
    choice.ariaPressed = String(client === device.client);
    bar.append(choice);
  }

  const root = document.documentElement;
  const showTheme = (theme: string) => {
    root.dataset.theme = theme;
  };
  const isDark = matchMedia('(prefers-color-scheme: dark)').matches;
  showTheme(new URLSearchParams(location.search).get('theme') ?? (isDark ? 'dark' : 'light'));
  const themeKey = button({ icon: 'theme', label: '深色或浅色' }, () => {
    const theme = root.dataset.theme === 'dark' ? 'light' : 'dark';
    showTheme(theme);
    history.replaceState(history.state, '', address({ theme }));
    screen.contentWindow?.dispatchEvent(new CustomEvent('selvo:theme', { detail: { theme } }));
  });
  themeKey.className = 'apart';
  bar.append(themeKey);

  const isAndroid = new URLSearchParams(location.search).get('os') !== 'ios';
  if (isAndroid) {
    const pressBack = () => screen.contentWindow?.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
    bar.append(button({ icon: 'back', label: '返回键' }, pressBack));
  }
  document.body.append(bar, space);
  void import('../fonts');
  screen.focus();
}
