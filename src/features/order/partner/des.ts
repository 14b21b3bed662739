/**
 * Encrypts and decrypts text with DES, working on arrays of single bits. A text becomes UTF-8
 * bytes, is padded to blocks of eight, and each block passes a start permutation, sixteen rounds
 * and an end permutation. The key is spread into sixteen round keys once per call. Decryption runs
 * the same cipher with the round keys reversed, so a change to a table or a step affects both
 * directions.
 */
type Bits = readonly number[];

const numbers = (text: string) => text.split(' ').map(Number);
/** Bits are counted from 1, the highest first. */
const pick = (bits: Bits, places: Bits): Bits => places.map((place) => bits[place - 1] ?? 0);
const xor = (one: Bits, other: Bits): Bits => one.map((bit, at) => bit ^ (other[at] ?? 0));
const turn = (bits: Bits, by: number): Bits => [...bits.slice(by), ...bits.slice(0, by)];
/**
 * The highest bit comes first: toBits(5, 4) is 0 1 0 1, and toNumber turns that back into 5.
 */
const toBits = (value: number, count: number): Bits =>
  Array.from({ length: count }, (_, at) => (value >> (count - 1 - at)) & 1);
const toNumber = (bits: Bits): number => bits.reduce((value, bit) => value * 2 + bit, 0);

// The tables of the standard.
const start = [58, 60, 62, 64, 57, 59, 61, 63].flatMap((last) => Array.from({ length: 8 }, (_, at) => last - 8 * at));
/**
 * The inverse of start: for each bit it looks up where start has put it. Bit 1 lies at place 40
 * there, so end begins with 40.
 */
const end = start.map((_, at) => start.indexOf(at + 1) + 1);
/**
 * Widens 32 bits to 48: 32 1 2 3 4 5, then 4 5 6 7 8 9, and so on. Neighbouring groups of six
 * share two bits.
 */
const spread = Array.from({ length: 48 }, (_, at) => ((4 * Math.floor(at / 6) + (at % 6) + 31) % 32) + 1);
const mixed = numbers('16 7 20 21 29 12 28 17 1 15 23 26 5 18 31 10 2 8 24 14 32 27 3 9 19 13 30 6 22 11 4 25');
const keyStart = numbers(
  '57 49 41 33 25 17 9 1 58 50 42 34 26 18 10 2 59 51 43 35 27 19 11 3 60 52 44 36 63 55 47 39 31 23 15 7 62 54 46 38 30 22 14 6 61 53 45 37 29 21 13 5 28 20 12 4',
);
const keyPart = numbers(
  '14 17 11 24 1 5 3 28 15 6 21 10 23 19 12 4 26 8 16 7 27 20 13 2 41 52 31 37 47 55 30 40 51 45 33 48 44 49 39 56 34 53 46 42 50 36 29 32',
);
/**
 * The turns add up to 28, the length of a half, so after the last round both halves are back where
 * they began.
 */
const keyTurns = numbers('1 1 2 2 2 2 2 2 1 2 2 2 2 2 2 1');
/** One digit for each six bits: the outer two choose the row of sixteen, the inner four the place in it. */
const boxes = [
  'e4d12fb83a6c59070f74e2d1a6cb953841e8d62bfc973a50fc8249175b3ea06d',
  'f18e6b34972dc05a3d47f28ec01a69b50e7ba4d158c6932fd8a13f42b67c05e9',
  'a09e63f51dc7b428d709346a285ecbf1d6498f30b12c5ae71ad069874fe3b52c',
  '7de3069a1285bc4fd8b56f03472c1ae9a690cb7df13e52843f06a1d8945bc72e',
  '2c417ab6853fd0e9eb2c47d150fa3986421bad78f9c5630eb8c71e2d6f09a453',
  'c1af92680d34e75baf427c9561de0b389ef528c3704a1db6432c95fabe17608d',
  '4b2ef08d3c975a61d0b7491ae35c2f8614bdc37eaf6805926bd814a7950fe23c',
  'd2846fb1a93e50c71fd8a374c56b0e927b419ce206adf35821e74a8dfc90356b',
];

function roundKeys(key: Bits): readonly Bits[] {
  let halves = pick(key, keyStart);
  return keyTurns.map((by) => {
    // Turns add up from round to round, so the keys have to be made in this order.
    halves = [...turn(halves.slice(0, 28), by), ...turn(halves.slice(28), by)];
    return pick(halves, keyPart);
  });
}

function scramble(half: Bits, key: Bits): Bits {
  const bits = xor(pick(half, spread), key);
  const digits = boxes.flatMap((box, at) => {
    const [a = 0, b = 0, c = 0, d = 0, e = 0, f = 0] = bits.slice(6 * at, 6 * at + 6);
    // For the bits 0 1 1 0 1 1 the outer two give row 1 and the inner four place 13, so index 29.
    // In the first box that is the digit 5, or 0 1 0 1.
    return toBits(Number.parseInt(box.charAt(toNumber([a, f, b, c, d, e])), 16), 4);
  });
  return pick(digits, mixed);
}

function cipher(block: Bits, keys: readonly Bits[]): number[] {
  const bits = pick(
    block.flatMap((byte) => toBits(byte, 8)),
    start,
  );
  let [left, right]: [Bits, Bits] = [bits.slice(0, 32), bits.slice(32)];
  for (const key of keys) [left, right] = [right, xor(left, scramble(right, key))];
  // Right goes before left, which undoes the swap of the last round. Without it, reversed keys
  // would not decrypt.
  const out = pick([...right, ...left], end);
  return Array.from({ length: 8 }, (_, at) => toNumber(out.slice(8 * at, 8 * at + 8)));
}

/**
 * Bytes beyond the last full block are dropped, so the caller has to pad first.
 */
const inBlocks = (bytes: readonly number[], keys: readonly Bits[]): number[] =>
  Array.from({ length: bytes.length / 8 }, (_, at) => cipher(bytes.slice(8 * at, 8 * at + 8), keys)).flat();

const hexOf = (bytes: readonly number[]) => bytes.map((byte) => byte.toString(16).padStart(2, '0')).join('');
const bytesOf = (hex: string) => (hex.match(/../g) ?? []).map((byte) => Number.parseInt(byte, 16));
/**
 * Escapes such as %E6 keep their two digits and plain signs get theirs from the character code, so
 * "a" gives 61. A lone surrogate makes encodeURIComponent throw.
 */
const utf8Of = (text: string) =>
  bytesOf(encodeURIComponent(text).replace(/%(..)|(.)/g, (_, hex, sign) => hex ?? hexOf([sign.charCodeAt(0)])));

/**
 * Only the first eight bytes of the key count. Bits that a shorter key lacks are read as 0.
 */
const keysOf = (key: string) =>
  roundKeys(
    utf8Of(key)
      .slice(0, 8)
      .flatMap((byte) => toBits(byte, 8)),
  );

/** Hides a text as a partner reads it: DES, block by block, in hexadecimal digits. Too weak for anything of our own. */
export function encryptByDES(text: string, key: string): string {
  const bytes = utf8Of(text);
  // Between 1 and 8, never 0: "1999" gets four bytes of 4, and a text of eight bytes gets a whole
  // block of 8s. The last byte thus always tells how much to cut off.
  const missing = 8 - (bytes.length % 8);
  return hexOf(inBlocks([...bytes, ...Array<number>(missing).fill(missing)], keysOf(key)));
}

/** @public */
export function decryptByDES(hidden: string, key: string): string {
  const bytes = inBlocks(bytesOf(hidden), keysOf(key).toReversed());
  const text = bytes.slice(0, bytes.length - (bytes.at(-1) ?? 0));
  // Throws when the bytes aren't valid UTF-8, as is likely with a wrong key.
  return decodeURIComponent(hexOf(text).replace(/../g, '%$&'));
}
