import { BarChart, LineChart } from 'echarts/charts';
import { GridComponent, TooltipComponent } from 'echarts/components';
import { type EChartsType, init, registerTheme, use } from 'echarts/core';
import { CanvasRenderer } from 'echarts/renderers';
import type { ChartOptions, ChartStart } from './chartMessages';
import { HIDE_TIP } from './chartMessages';

/**
 * The page that draws a chart, apart from the application. It hears texts: first how to begin, then the options that
 * have changed, or that the tooltip is to go.
 */
use([BarChart, LineChart, GridComponent, TooltipComponent, CanvasRenderer]);
// Names of the application's typeface, on devices and in browsers: a narrower one would be measured wrongly.
registerTheme('light', {
  textStyle: { fontFamily: "'Segoe UI', 'Noto Sans SC', 'PingFang SC', system-ui" },
  // Amounts are written without separators everywhere.
  valueAxis: { axisLabel: { formatter: String } },
});

const main = document.createElement('div');
main.id = 'main';
document.body.style.margin = '0';
document.body.append(main);

let chart: EChartsType | undefined;

function begin({ height, width, options }: ChartStart): void {
  main.style.height = `${height}px`;
  main.style.width = width === undefined ? 'auto' : `${width}px`;
  chart = init(main, 'light');
  if (options) chart.setOption(options);
}

/** It would wait for as long as it does when a mouse leaves the chart. */
function hideTip(): void {
  const [tooltip] = (chart?.getOption() as { tooltip?: Array<{ hideDelay?: number }> } | undefined)?.tooltip ?? [];
  chart?.setOption({ tooltip: { hideDelay: 0 } });
  chart?.dispatchAction({ type: 'hideTip' });
  chart?.dispatchAction({ type: 'updateAxisPointer', currTrigger: 'leave' });
  chart?.setOption({ tooltip: { hideDelay: tooltip?.hideDelay } });
}

function hear(text: string): void {
  if (text === HIDE_TIP) hideTip();
  else if (chart) chart.setOption(JSON.parse(text) as ChartOptions);
  else begin(JSON.parse(text) as ChartStart);
}

Object.assign(window, { hearChart: hear });
window.addEventListener('message', ({ source, data }) => {
  if (source === window.parent && typeof data === 'string') hear(data);
});
