import { buildSpm, SPM_A, SPM_B } from '../spm';
import { spmTrackClick, spmTrackPv } from '../track';

export type EventData = Record<string, unknown>;

/** A click at a fixed position. Its action is also its event, unless that has a name of its own. */
export const click =
  (page: string, area: string, action: string, label: string, event = action) =>
  (data?: EventData): void =>
    spmTrackClick(buildSpm(page, area, action), `W_Selvo_${event}`, label, {}, data);

export const pageView =
  (page: string, event: string, label: string) =>
  (data?: EventData): void =>
    spmTrackPv(`${SPM_A}.${page}`, `W_Selvo_${event}`, label, {}, data);

const MONITOR_AREA = 'c00009950';

/** Tells how the application itself is doing. */
export const monitor = (action: string, label: string): ((data?: EventData) => void) =>
  click(SPM_B.Monitor, MONITOR_AREA, action, label);
