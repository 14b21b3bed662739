import { hostSystem, tracking } from '../hostServices';
import type { ClickData } from './records';

type Field =
  | ('page' | 'page_id' | 'page_param' | 'event_id' | 'event_param' | 'shop_id')
  | ('order_id' | 'sku_tag' | 'event_func' | 'next_page_param' | 'log_type1' | 'log_type2');

/** What a report says beside the products: `rcmExposeDataNew` to hosts from 7.1.4 on, `rcmExposeData` to older ones. */
export interface ExposureReports {
  rcmExposeData?: ClickData;
  rcmExposeDataNew?: Partial<Record<Field, string>>;
}

/** Whether version `a` is `b` or a later one, by three numbers. One that lacks the number that decides is older. */
export function compareVersion(a: string, b: string): boolean {
  const [left = [], right = []] = [a, b].map((version) => version.split('.').map((part) => Number.parseInt(part, 10)));
  for (const place of [0, 1, 2]) {
    const by = (left[place] ?? Number.NaN) - (right[place] ?? Number.NaN);
    if (by !== 0) return by > 0;
  }
  return true;
}

/** Sends what has appeared, unless the owner has nothing to say of it. */
function report(shown: string, version: string, { rcmExposeData, rcmExposeDataNew }: ExposureReports): boolean {
  if (compareVersion(version, '7.1.4')) {
    if (!rcmExposeDataNew) return false;
    const { page = '', page_id = '', page_param = '', event_id = '', shop_id = '', order_id = '' } = rcmExposeDataNew;
    const { sku_tag = '', event_func = '', next_page_param = '', log_type1 = '', log_type2 = '' } = rcmExposeDataNew;
    const place = [page, page_id, page_param, event_id, shown, shop_id, order_id];
    tracking.sendExposureData(...place, sku_tag, event_func, next_page_param, log_type1, log_type2);
    return true;
  }
  if (!rcmExposeData) return false;
  const { event_id = '', event_func = '_onPress', page = '', page_param = '' } = rcmExposeData;
  const { next_page_param = '', page_id = '', shop_id = '' } = rcmExposeData;
  tracking.sendClickData(event_id, shown, event_func, page, page_param, next_page_param, page_id, shop_id);
  return true;
}

/** Products that have come on the screen, the newest first, until they are reported. */
export function exposureBuffer(capacity: number) {
  let entries: readonly string[] = [];
  let room = capacity;
  let sent = Promise.resolve();

  async function send(reports: ExposureReports): Promise<void> {
    const reported = entries;
    if (reported.length === 0) return;
    const version = await hostSystem.getClientVersion();
    if (report(reported.join('_'), version, reports)) entries = entries.filter((entry) => !reported.includes(entry));
  }
  return {
    setCapacity(next: number): void {
      room = next;
    },
    add(entry: string): void {
      entries = [entry, ...entries.slice(0, room - 1)];
    },
    /** One report after the other: none tells again what the one before has told. Without the host's version all stays. */
    send(reports: ExposureReports): void {
      sent = sent.then(() => send(reports)).catch(() => {});
    },
  };
}
