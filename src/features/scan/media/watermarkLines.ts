/*
 * Puts together the lines of a photo's watermark: the time first, if it is asked for, then those
 * built from the texts.
 */
import { timeFormat } from '#/shell/time';
import type { WatermarkTexts } from './contract';
import { buildWatermarkLines } from './mediaUtils';

/** The local time, to the minute. */
const buildWatermarkTimeLine = (time?: number | Date): string => timeFormat(time || new Date(), 'YYYY-MM-DD HH:mm');

/**
 * Without `showWatermarkTime` the given `time` is ignored; with it, a missing time or 0 means now.
 */
export const resolveWatermarkLines = (
  props: WatermarkTexts & { showWatermarkTime?: boolean } = {},
  time?: number | Date,
): string[] => [...(props.showWatermarkTime ? [buildWatermarkTimeLine(time)] : []), ...buildWatermarkLines(props)];
