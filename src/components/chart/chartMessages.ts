/** The chart engine's own options, as JSON carries them. */
export type ChartOptions = Readonly<Record<string, unknown>>;

/** How a chart begins; sizes are those of the layout. */
export interface ChartStart {
  height: number;
  /** Without it the chart is as wide as its page. */
  width?: number;
  options?: ChartOptions;
}

export const HIDE_TIP = 'hideTip';
