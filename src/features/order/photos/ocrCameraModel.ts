import { defineModel, keeping, later } from '#/shell/store';
import type { PhotoBinding } from './photoRecords';

const initialState = (): { bindParams: PhotoBinding } => ({ bindParams: {} });
type State = ReturnType<typeof initialState>;

/** Vouchers on their way to the store's cashier. */
export const ocrCamera = defineModel({
  namespace: 'OCRCamera',
  ofSale: true,
  state: initialState(),
  effects: later(() => import('./ocrCameraEffects')),
  reducers: {
    setBindParams: keeping<State>()('bindParams'),
    setStateInit: initialState,
  },
});

declare module '#/shell/store' {
  interface Models {
    OCRCamera: typeof ocrCamera;
  }
}
