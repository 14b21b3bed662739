/** Widths of bars and gaps in turn, by value; the last one ends the code. */
const patterns = `
  212222 222122 222221 121223 121322 131222 122213 122312 132212 221213 221312 231212 112232 122132 122231 113222
  123122 123221 223211 221132 221231 213212 223112 312131 311222 321122 321221 312212 322112 322211 212123 212321
  232121 111323 131123 131321 112313 132113 132311 211313 231113 231311 112133 112331 132131 113123 113321 133121
  313121 211331 231131 213113 213311 213131 311123 311321 331121 312113 312311 332111 314111 221411 431111 111224
  111422 121124 121421 141122 141221 112214 112412 122114 122411 142112 142211 241211 221114 413111 241112 134111
  111242 121142 121241 114212 124112 124211 411212 421112 421211 212141 214121 412121 111143 111341 131141 114113
  114311 411113 411311 113141 114131 311141 411131 211412 211214 211232 2331112
`
  .trim()
  .split(/\s+/);

const TO_TEXT = 100;
const START_TEXT = 104;
const START_PAIRS = 105;
const STOP = 106;

const characterValues = (text: string) => Array.from(text, (character) => character.charCodeAt(0) - 32);

/** The values of a text: two digits each where it has nothing else, else one character each. */
function valuesOf(text: string): number[] {
  if (/^\d\d+$/.test(text)) {
    const last = text.length % 2 ? [TO_TEXT, ...characterValues(text.slice(-1))] : [];
    return [START_PAIRS, ...(text.match(/../g) ?? []).map(Number), ...last];
  }
  if (!/^[ -~]+$/.test(text)) throw new Error('A bar code holds only letters, digits and signs of ASCII');
  return [START_TEXT, ...characterValues(text)];
}

/** Widths of bars and gaps in turn, of a bar code of the kind Code 128. */
export function code128(text: string): number[] {
  const values = valuesOf(text);
  const check = values.reduce((sum, value, place) => sum + value * Math.max(1, place), 0) % 103;
  return [...values, check, STOP].flatMap((value) => Array.from(patterns[value] ?? '', Number));
}
