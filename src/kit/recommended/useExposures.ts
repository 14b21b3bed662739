/*
 * Ties an exposure buffer to the life of a component. The buffer is made once, with the first
 * `capacity`, and its `send` takes the reports of the latest render from a ref, so the
 * subscription needn't be renewed when they change.
 */
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { AppState, Platform } from 'react-native';
import { hostSystem } from '../hostServices';
import { type ExposureReports, exposureBuffer } from './exposures';

const USUAL_CAPACITY = 300;

/** Keeps what has appeared, and reports it whenever the user turns away from the list. */
export function useExposures(reports: ExposureReports, capacity = USUAL_CAPACITY) {
  const latest = useRef(reports);
  useLayoutEffect(() => {
    latest.current = reports;
  });
  const [exposures] = useState(() => {
    const buffer = exposureBuffer(capacity);
    return { ...buffer, send: () => buffer.send(latest.current) };
  });
  useEffect(() => {
    if (Platform.OS === 'ios') {
      const subscription = hostSystem.onViewDidDisappear(exposures.send);
      return () => subscription.remove();
    }
    let before = AppState.currentState;
    const subscription = AppState.addEventListener('change', (state) => {
      const isBack = before === 'background' && state === 'active';
      // Going from active through inactive to background sends once, on the first step; coming
      // back from background to active sends nothing.
      if (before !== 'inactive' && !isBack) exposures.send();
      before = state;
    });
    return () => subscription.remove();
  }, [exposures]);
  return exposures;
}
