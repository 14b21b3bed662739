export type Id = string | number | null | undefined;

/** Ids travel as numbers and as texts: this is their one form, empty where there is none. */
export const normalizeSkuId = (id: unknown): string => (id === null || id === undefined ? '' : String(id).trim());

/** "0" stands for no shop. */
export const shopIdOf = (id: Id): string => {
  const text = normalizeSkuId(id);
  return text === '0' ? '' : text;
};

/** The first that is there, as `??` has it. */
export const present = <T>(...values: readonly T[]): T | undefined =>
  values.find((value) => value !== null && value !== undefined);

/** The first text or list that is not empty. */
export const filled = <T>(...values: readonly T[]): T | undefined => values.find(Boolean);
