import { LazyLayer } from '#/features/miniapp/LazyLayer';
import { dispatch, useSelect } from '#/shell/store';

const load = async () => (await import('./ScreenRecordFloatButton')).ScreenRecordFloatButton;
const close = () => void dispatch({ type: 'AISimulationAssess/resetExam' });

/** The button that records the screen, while something has to be recorded. */
export function ScreenRecordLayer() {
  const isWanted = useSelect((state) => {
    const { floatButtonVisible, screenRecorderActive } = state.AISimulationAssess;
    return floatButtonVisible || screenRecorderActive;
  });
  return isWanted && <LazyLayer isWanted load={load} close={close} />;
}
