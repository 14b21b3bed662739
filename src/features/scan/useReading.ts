import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { useSteady } from '#/shell/useSteady';
import { DEFAULT_SCAN_INTERVAL } from './codes';
import { type BackCamera, useBackCamera } from './useBackCamera';

function onAppState(tell: () => void): () => void {
  const subscription = AppState.addEventListener('change', tell);
  return () => subscription.remove();
}

const useIsInForeground = () => useSyncExternalStore(onAppState, () => AppState.currentState !== 'background');

export interface Reading {
  camera: BackCamera;
  /** The page is on top of the others, and the application of the device's. */
  isInUse: boolean;
  /** The camera looks for codes. */
  isReading: boolean;
  /** Whether a code may be taken, at this moment and not as of the last drawing. */
  mayTake: () => boolean;
  resumeScan: () => void;
  pauseScan: () => void;
  /** After a code: reads on after a while, or only when told to. */
  rest: () => void;
}

export interface ReadingOptions {
  /** False reads on by itself after each code. */
  scanOnce?: boolean;
  /** In ms. */
  scanInterval?: number;
}

/** When a scanner reads: while it is looked at, has a camera, and waits for a code. */
export function useReading({ scanOnce = true, scanInterval = DEFAULT_SCAN_INTERVAL }: ReadingOptions): Reading {
  const isOnTop = useIsFocused();
  const isInForeground = useIsInForeground();
  const isInUse = isOnTop && isInForeground;
  const camera = useBackCamera(isInUse);
  const [isWaiting, setWaiting] = useState(true);
  const isReading = isInUse && isWaiting && Boolean(camera.device);

  /** A burst of reports comes faster than the screen draws. */
  const isOpen = useRef(true);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const wait = (isOn: boolean) => {
    clearTimeout(timer.current);
    isOpen.current = isOn;
    setWaiting(isOn);
  };
  const resumeScan = useSteady(() => wait(true));
  const pauseScan = useSteady(() => wait(false));
  const rest = useSteady(() => {
    wait(false);
    if (!scanOnce) timer.current = setTimeout(resumeScan, scanInterval);
  });
  const mayTake = useSteady(() => isOpen.current && isReading);
  return { camera, isInUse, isReading, mayTake, resumeScan, pauseScan, rest };
}
