import { useEffect } from 'react';
import { LazyLayer } from '#/features/miniapp/LazyLayer';
import { notePage } from '#/shell/Actions';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { dispatch, useSelect } from '#/shell/store';

const load = async () => (await import('./AIAssistant')).AIAssistant;
const close = () => void dispatch({ type: 'MirekMiniApp/setIsNewMirekVisible', isNewMirekVisible: false });

export function ChatLayer() {
  const isWanted = useSelect((state) => state.MirekMiniApp.isNewMirekVisible);
  useEffect(() => {
    if (!isWanted) return;
    // Another page that opens, as by a press on a notice, would stay hidden. It may do so while the chat still loads.
    const isStillOnTop = notePage();
    const look = () => void (isStillOnTop() || close());
    EventEmitter.addEventListener(eventNameList.moved, look);
    return () => EventEmitter.removeEventListener(eventNameList.moved, look);
  }, [isWanted]);
  return <LazyLayer isWanted={isWanted} load={load} close={close} />;
}
