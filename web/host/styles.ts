import { element } from './element';

const added = new Set<string>();

/** Gives the page the rules of something that it shows for the first time: as a file they would hold up every start. */
export function addStyles(css: string): void {
  if (added.has(css)) return;
  added.add(css);
  document.head.append(element('style', { textContent: css }));
}
