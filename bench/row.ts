/** One measured thing: what it costs here and in its plain counterpart, and what must not pass its aim. */
export interface Row {
  name: string;
  selvo: string;
  bare: string;
  /** Mostly how many times the plain counterpart. */
  measured: number;
  aim: number;
}
