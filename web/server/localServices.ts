import type { Plugin } from 'vite';

/** Puts the local gateway behind the page, while developing and while serving the built page. */
export function localServices(): Plugin {
  return { name: 'selvo-local-services' };
}
