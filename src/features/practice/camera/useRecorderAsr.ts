/*
 * Joins filming and hearing into one recorder that a component can render from. Both halves write
 * to one shared state through `show`, which merges the change, raises a version number and wakes
 * the listeners; the hook renders again when that number differs. Camera events enter by
 * `handleCameraChange` and go to the filming half, which also lends `startedAt` to the hearing
 * half. When filming ends, hearing is stopped too.
 */
import { type RefObject, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { type CameraRecorderHandle, cameraRecorderHost } from '#/host/cameraRecorder';
import { hasCameraRecorder } from '#/host/KivCameraRecorder';
import { useSteady } from '#/shell/useSteady';
import { filming } from './filming';
import { hearing } from './hearing';
import type { Recorder, RecorderError, RecorderOptions, RecorderState, SentenceTimes } from './recorderRecords';

interface LiveRecorder {
  recorder: Recorder;
  /** Changes with each change of the recorder. */
  version: () => number;
  subscribe: (listener: () => void) => () => void;
  close: () => void;
}

const start: RecorderState = {
  isCameraReady: false,
  isRecording: false,
  videoPath: '',
  durationSec: 0,
  durationText: '00:00',
  statusText: '',
  isAsrReady: false,
  isAsrActive: false,
  isAsrListening: false,
  partialText: '',
};

export function createRecorder(
  view: () => CameraRecorderHandle | null,
  options: Required<RecorderOptions>,
): LiveRecorder {
  const listeners = new Set<() => void>();
  let version = 0;
  const state = { ...start };
  // The state is changed in place, so its identity can't tell React that something is new, but the
  // version can: two calls take it from 0 to 2, even if they set the same values.
  const show = (change: Partial<RecorderState>) => {
    Object.assign(state, change);
    version += 1;
    for (const listener of listeners) listener();
  };
  const { onCameraError: onError, onEndpointResult: onSentence } = options;
  // Whoever is no longer filmed is no longer heard.
  const camera = filming({ state, show, view, onError, onEnd: () => void ears.stopAsr() });
  // `onEnd` above names `ears`, which is assigned only in the next statement. This holds as long
  // as filming doesn't call `onEnd` while it is being set up.
  const { hear, startedAt, close: stopFilming, ...film } = camera;
  const { close: stopHearing, ...ears } = hearing({ state, show, startedAt, onSentence });
  // `Object.assign` returns `state` itself, so the recorder and the state that both halves write
  // to are one object.
  const recorder = Object.assign(state, film, ears, {
    isModuleAvailable: hasCameraRecorder() && Boolean(cameraRecorderHost()),
    handleCameraChange: ({ nativeEvent }: Parameters<Recorder['handleCameraChange']>[0]) => hear(nativeEvent),
  });
  return {
    recorder,
    version: () => version,
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    close() {
      stopFilming();
      stopHearing();
    },
  };
}

/** Films and hears a talk through the mounted view. What it began ends with the page. */
export function useRecorderAsr(
  view: RefObject<CameraRecorderHandle | null>,
  { onEndpointResult, onCameraError }: RecorderOptions = {},
): Recorder {
  const options = {
    onEndpointResult: useSteady((text: string, times: SentenceTimes) => onEndpointResult?.(text, times)),
    onCameraError: useSteady((error: RecorderError) => onCameraError?.(error)),
  };
  // The ref is still empty on the first render, so the recorder gets a function that reads it anew
  // at each use.
  const [{ recorder, version, subscribe, close }] = useState(() => createRecorder(() => view.current, options));
  useSyncExternalStore(subscribe, version);
  // The view goes before other effects end.
  useLayoutEffect(() => close, [close]);
  return recorder;
}
