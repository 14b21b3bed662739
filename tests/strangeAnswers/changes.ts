import { isRecord } from '#/shell/utils/records';

/** What a field of an answer becomes, or a list. */
export type Change = (value: unknown, key: string) => unknown;

export const asItIs: Change = (value) => value;

const namesSomething = /(id|code|pin|key|no|state|type|flag|time|date|token|str)$/i;
export const withoutTexts: Change = (value, key) =>
  typeof value === 'string' && !namesSomething.test(key) ? null : value;

/** Whoever reads these takes a number for none of their codes. */
const countsAsText = /^(age|buyPower|warnFlag)$/;
/** Marks digits that stand in the answer without quotes, however long they are. */
const BARE = 'bare ';

/** Numbers as texts, texts of digits as numbers, and lists with holes. */
export const strange: Change = (value, key) => {
  if (Array.isArray(value)) return [null, ...value, null];
  if (typeof value === 'string' && /^(0|[1-9]\d*)$/.test(value) && !countsAsText.test(key)) return BARE + value;
  return typeof value === 'number' ? String(value) : value;
};

function changed(value: unknown, change: Change, key = ''): unknown {
  if (Array.isArray(value))
    return change(
      value.map((item) => changed(item, change, key)),
      key,
    );
  if (!isRecord(value)) return change(value, key);
  return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, changed(field, change, name)]));
}

/** The text of an answer whose data are changed. */
export const answerText = (body: { data: unknown }, change: Change): string =>
  JSON.stringify({ success: true, code: '200', ...body, data: changed(body.data, change) }).replace(
    new RegExp(`"${BARE}(\\d+)"`, 'g'),
    '$1',
  );
