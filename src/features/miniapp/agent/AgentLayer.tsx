/*
 * Mounts the agent's sheet lazily: the store's visibility flag starts the import, and closing sets
 * that flag back to false.
 */
import { dispatch, useSelect } from '#/shell/store';
import { LazyLayer } from '../LazyLayer';

const load = async () => (await import('./MirekMiniApp')).MirekMiniApp;
const close = () => void dispatch({ type: 'MirekMiniApp/setIsVisible', isVisible: false });

export const AgentLayer = () => (
  <LazyLayer isWanted={useSelect((state) => state.MirekMiniApp.isVisible)} load={load} close={close} />
);
