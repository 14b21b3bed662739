/*
 * Records a video and counts its seconds. The call that starts the camera stays pending for the
 * whole recording and brings the video at its end, so `stopRecording` merely asks for that end and
 * returns no file. The guards read the `now` ref, which changes at once, while the two states
 * serve the drawing.
 */
import { useEffect, useRef, useState } from 'react';
import { KivCamera, type RecordedVideo } from '#/host/KivCamera';
import { KivLog } from '#/shell/log';
import { isIOS } from '#/shell/platform';
import { useSteady } from '#/shell/useSteady';
import { dataOf } from '../capture/pictureResult';

const options = { fileType: isIOS ? 'mov' : 'mp4', videoCodec: 'h264' } as const;

const logError = (text: string, error: unknown) =>
  KivLog.e('VideoCapture/useVideoRecorder', `${text}: ${KivLog.formatErrorMessage(error)}`);

interface Recorder {
  /** In seconds. */
  maxDuration: number;
  limitDuration?: boolean;
  onFinished: (video: RecordedVideo) => void;
  onError: (error: unknown) => void;
}

/** Records one video at a time with the camera on show, and counts its seconds. */
export function useVideoRecorder({ maxDuration, limitDuration = true, onFinished, onError }: Recorder) {
  const [isRecording, setRecording] = useState(false);
  const [elapsed, setElapsed] = useState(0);
  /** What holds at this moment, before anything is drawn. */
  const now = useRef({ isRecording: false, isStopping: false, seconds: 0 }).current;
  const ticker = useRef<ReturnType<typeof setInterval>>(undefined);
  const finished = useSteady(onFinished);
  const failed = useSteady(onError);

  const count = (seconds: number) => {
    now.seconds = seconds;
    setElapsed(seconds);
  };

  const end = () => {
    clearInterval(ticker.current);
    now.isRecording = false;
    now.isStopping = false;
    setRecording(false);
  };

  async function stopRecording(): Promise<void> {
    if (!now.isRecording || now.isStopping) return;
    // After a successful request this stays up until `end`, so ticks that come before the video is
    // ready don't ask again.
    now.isStopping = true;
    try {
      await KivCamera.stopRecording();
    } catch (error) {
      // At the limit, the next second asks again.
      now.isStopping = false;
      logError('stopRecording 异常', error);
    }
  }

  const tick = useSteady(() => {
    count(now.seconds + 1);
    // With a `maxDuration` of 15 the 15th tick asks to stop. `>=` and not `===`, so that tick 16
    // can still ask if that request failed.
    if (limitDuration && now.seconds >= maxDuration) void stopRecording();
  });

  async function startRecording(): Promise<void> {
    if (now.isRecording) return;
    // Set before the first await, so a second press in the same moment returns at the check above.
    now.isRecording = true;
    setRecording(true);
    count(0);
    ticker.current = setInterval(tick, 1000);
    let video: RecordedVideo;
    try {
      video = dataOf(await KivCamera.startRecording(options));
    } catch (error) {
      end();
      logError('onRecordingError', error);
      failed(error);
      return;
    }
    // The recorder is idle again before the callback runs.
    end();
    finished(video);
  }

  useEffect(
    () => () => {
      clearInterval(ticker.current);
      // On leaving, a running recording is stopped, unless a stop is already under way. Nobody is
      // left to hear of a failure.
      if (now.isRecording && !now.isStopping) KivCamera.stopRecording().catch(() => {});
    },
    [now],
  );

  return { isRecording, elapsed, startRecording, stopRecording, resetTimer: () => count(0) };
}
