/** A figure as the server sends it; "--" for whatever is no number. */
export function figure(value: unknown): string {
  const text = String(value ?? '').trim();
  return Number.isNaN(Number.parseFloat(text)) ? '--' : text;
}

const shift = (value: number, decimals: number): number => {
  const [digits, exponent = 0] = String(value).split('e');
  return Number(`${digits}e${Number(exponent) + decimals}`);
};

/** Rounds the decimal form of a number, so that 1.005 gives 1.01; halves go up. */
const round = (value: number, decimals: number): number => shift(Math.round(shift(value, decimals)), -decimals);

/** An amount in ten thousands. */
export function toWan(value: unknown): string {
  const amount = Number.parseFloat(String(value ?? ''));
  return Number.isNaN(amount) ? '--' : String(round(amount / 10_000, 2));
}

export type Figures = Readonly<Partial<Record<string, unknown>>>;
