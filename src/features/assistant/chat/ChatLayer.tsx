import { LazyLayer } from '#/features/miniapp/shared/LazyLayer';
import { dispatch, useSelect } from '#/shell/store';

const load = async () => (await import('./AIAssistant')).AIAssistant;
const close = () => void dispatch({ type: 'MirekMiniApp/setIsNewMirekVisible', isNewMirekVisible: false });

export const ChatLayer = () => (
  <LazyLayer isWanted={useSelect((state) => state.MirekMiniApp.isNewMirekVisible)} load={load} close={close} />
);
