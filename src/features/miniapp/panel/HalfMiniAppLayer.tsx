/*
 * Imports the panel on demand, wanted while the store's flag is up. Closing from here also empties
 * extrasInfo, which the panel's own close leaves.
 */
import { dispatch, useSelect } from '#/shell/store';
import { LazyLayer } from '../LazyLayer';

const load = async () => (await import('./CommonHalfMiniAppPanel')).CommonHalfMiniAppPanel;
const close = () =>
  void dispatch({ type: 'CommonHalfMiniAppPanel/updateState', payload: { panelVisible: false, extrasInfo: {} } });

export const HalfMiniAppLayer = () => (
  <LazyLayer isWanted={useSelect((state) => state.CommonHalfMiniAppPanel.panelVisible)} load={load} close={close} />
);
