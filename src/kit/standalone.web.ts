const URL_VALUE = /url\(["']?([^"')]+)["']?\)/;

/** The file behind an address, as an address that holds it: a picture that is being drawn loads nothing. */
async function embedded(url: string): Promise<string> {
  if (url.startsWith('data:')) return url;
  const response = await fetch(url);
  if (!response.ok) throw new Error(`${url} answered ${response.status}.`);
  const file = await response.blob();
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}

/** The first of the characters that a list such as "U+4e00-4eff, U+8cd2" holds. */
function firstWithin(characters: readonly string[], ranges: string): string | undefined {
  const bounds = ranges.split(',').map((range) => {
    const [from = '', to = from] = range.trim().slice(2).split('-');
    return [Number.parseInt(from, 16), Number.parseInt(to, 16)] as const;
  });
  return characters.find((character) => {
    const code = character.codePointAt(0) ?? 0;
    return bounds.some(([first, last]) => code >= first && code <= last);
  });
}

interface Face {
  css: string;
  family: string;
  /** One that is drawn with it. */
  character: string;
}

/** The page's typefaces, as far as a text needs them. */
export async function facesFor(text: string): Promise<Face[]> {
  const characters = [...new Set(text)].filter((character) => /[\p{L}\p{N}\p{P}\p{S}]/u.test(character));
  const faces: Array<Promise<Face>> = [];
  for (const sheet of document.styleSheets) {
    // Sheets from elsewhere keep their rules to themselves.
    if (sheet.href && new URL(sheet.href).origin !== location.origin) continue;
    for (const rule of sheet.cssRules) {
      if (!(rule instanceof CSSFontFaceRule)) continue;
      const character = firstWithin(characters, rule.style.getPropertyValue('unicode-range') || 'U+0-10ffff');
      const url = URL_VALUE.exec(rule.cssText)?.[1];
      if (!character || !url) continue;
      const family = rule.style.getPropertyValue('font-family').replace(/["']/g, '');
      const file = embedded(new URL(url, sheet.href ?? document.baseURI).href);
      const css = rule.cssText.replace(/font-display:[^;]+;/, '');
      faces.push(file.then((address) => ({ css: css.replace(URL_VALUE, `url(${address})`), family, character })));
    }
  }
  return Promise.all(faces);
}

/** A copy that looks the same without the page's style sheets and files. */
export async function standalone(original: HTMLElement): Promise<HTMLElement> {
  const copy = original.cloneNode(true) as HTMLElement;
  const copies = [copy, ...copy.querySelectorAll<HTMLElement>('*')];
  const originals = [original, ...original.querySelectorAll<HTMLElement>('*')];
  const drawn = originals.map(async (element, i) => {
    const own = copies[i] as HTMLElement;
    const look = getComputedStyle(element);
    const picture = URL_VALUE.exec(look.backgroundImage)?.[1];
    own.style.cssText = [...look].map((name) => `${name}:${look.getPropertyValue(name)}`).join(';');
    if (picture) own.style.backgroundImage = `url(${await embedded(picture)})`;
    if (element instanceof HTMLImageElement) (own as HTMLImageElement).src = await embedded(element.src);
    if (element instanceof HTMLCanvasElement) {
      const still = new Image();
      still.src = element.toDataURL();
      still.style.cssText = own.style.cssText;
      own.replaceWith(still);
    }
  });
  await Promise.all(drawn);
  copy.style.margin = '0';
  return copy;
}
