import type { WatermarkTexts } from './contract';
import { buildWatermarkLines } from './mediaUtils';

const pad = (part: number) => String(part).padStart(2, '0');

/** The local time, to the minute. */
export function buildWatermarkTimeLine(time?: number | Date): string {
  const at = time ? new Date(time) : new Date();
  const date = [at.getFullYear(), pad(at.getMonth() + 1), pad(at.getDate())].join('-');
  return `${date} ${pad(at.getHours())}:${pad(at.getMinutes())}`;
}

export const resolveWatermarkLines = (
  props: WatermarkTexts & { showWatermarkTime?: boolean } = {},
  time?: number | Date,
): string[] => [...(props.showWatermarkTime ? [buildWatermarkTimeLine(time)] : []), ...buildWatermarkLines(props)];
