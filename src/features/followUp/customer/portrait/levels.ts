/*
 * Turns the codes for buying power and interest in offers into a message key and a tone. Both
 * lookups end in a grey entry for unknown codes, so callers can use the result without a check.
 */
import type { MessageKey } from '#/i18n/i18n';

/** A colour for marks, and its shades for words that stay readable in each theme. */
const tone = (mark: string, light: string, dark: string) => ({ mark, light, dark });
export type Tone = ReturnType<typeof tone>;

const grey = tone('#808080', '#666666', '#A8A6A6');
const orange = tone('#FF5D0D', '#B34700', '#FF8A4D');
const blue = tone('#4965F2', '#3A53D0', '#8C9EFF');
const slate = tone('#8699BF', '#56688F', '#A9B8D9');
const gold = tone('#D4A92A', '#7A5C00', '#D4A92A');
const red = tone('#FA2C19', '#E1240B', '#FF6B57');
const purple = tone('#8A2EE6', '#7446D1', '#B79CF5');
/**
 * For a value that has no levels, such as the score.
 */
export const plain = tone('#1A1A1A', '#1A1A1A', '#ECECEC');

type Levels = Readonly<Record<string, { name: MessageKey; tone: Tone }>>;

/**
 * Keys of an object are texts, so the codes 3 and "3" both find `juniorWhiteCollar`.
 */
const buyPowerMap: Levels = {
  1: { name: 'lowIncome', tone: orange },
  2: { name: 'blueCollar', tone: blue },
  3: { name: 'juniorWhiteCollar', tone: slate },
  4: { name: 'seniorWhiteCollar', tone: gold },
  5: { name: 'tycoon', tone: red },
};

const promotionLevelMap: Levels = {
  1: { name: 'notSensitive', tone: orange },
  2: { name: 'mildSensitive', tone: slate },
  3: { name: 'moderateSensitive', tone: gold },
  4: { name: 'highSensitive', tone: red },
  5: { name: 'verySensitive', tone: purple },
};

/** What a code outside the table says is as good as nothing. */
export const buyPowerOf = (code: unknown) => buyPowerMap[String(code)] ?? { name: 'noDataSimple' as const, tone: grey };
/**
 * -1, null and 9 all miss the table and give `noSensitivity`, which is another name than the
 * `notSensitive` of code 1.
 */
export const promotionLevelOf = (code: unknown) =>
  promotionLevelMap[String(code)] ?? { name: 'noSensitivity' as const, tone: grey };
