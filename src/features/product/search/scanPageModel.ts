import { defineModel, later, mergeState } from '#/shell/store';
import type { ProductItem } from './searchRecords';

interface ScanPageState {
  /** Address of the last price tag. */
  priceTagData: string;
  /** Products of the last bar code. */
  barCodeData: readonly ProductItem[] | null;
}

/** What scanned codes stand for. */
export const scanPage = defineModel({
  namespace: 'scanPage',
  state: { priceTagData: '', barCodeData: null } as ScanPageState,
  effects: later(() => import('./scanPageEffects')),
  reducers: { updateState: mergeState<ScanPageState> },
});

declare module '#/shell/store' {
  interface Models {
    scanPage: typeof scanPage;
  }
}
