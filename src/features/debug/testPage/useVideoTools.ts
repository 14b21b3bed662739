/*
 * Holds the test page's current video and the steps that produce or change it. A capture or a
 * finished recording becomes the source; compressing and marking both read that source, not each
 * other's output, and keep their results apart. A new source clears both results, so that what is
 * saved belongs to the video on show. Host calls run inside `attempt`, which turns exceptions into
 * a log line and a toast, so the code after them still runs.
 */
import { useEffect, useRef, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { addScreenRecorderListener } from '#/features/practice/screenRecorder';
import {
  type CaptureResult,
  DEFAULT_MAX_DURATION,
  VIDEO_CAPTURE_CODE,
  VIDEO_CAPTURE_ROUTE,
} from '#/features/scan/media/contract';
import { KivNativeVideoUtil } from '#/host/KivNativeVideoUtil';
import type { ScreenRecordStatus } from '#/host/KivScreenRecordModule';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { getStore } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import { attempt, type Log } from './attempt';
import { buildDefaultWatermarkLines, toVideoUri, toWatermarkPaths, videoPathFromCaptureResult } from './videoPaths';

/** One video at a time: captured or recorded, then compressed or marked. */
export function useVideoTools(log: Log) {
  const [videoUtilUri, setUri] = useState('');
  const [compressed, setCompressed] = useState('');
  const [marked, setMarked] = useState('');
  const [previewVideoUri, setPreview] = useState('');
  const [lastRecorderOutputPath, setRecorded] = useState('');
  const [watermarkText, setWatermarkText] = useState('');
  const [watermarkBusy, setBusy] = useState(false);
  const [watermarkProgress, setProgress] = useState(0);
  // A ref rather than state: it is needed only for cleaning up, and changing it should not render
  // the page.
  const stopProgress = useRef<() => void>(undefined);

  // Both results must go with the old source. `localVideo` prefers them to the source, so one left
  // behind would be saved in place of the new video.
  const take = (uri: string) => {
    setUri(uri);
    setCompressed('');
    setMarked('');
  };

  const hearRecorder = useSteady(({ status, outputPath, code, message }: ScreenRecordStatus) => {
    log(`[screenRecorder] status=${status} outputPath=${outputPath}`);
    if (status === 'error') log(`[screenRecorder] error code=${code} message=${message}`);
    // Other states are only logged. A stop without a path changes nothing either, and the video
    // chosen before stays.
    if (status !== 'stopped' || !outputPath) return;
    // Kept apart from the current video, so that the recording can be taken up again after a
    // capture has replaced it.
    setRecorded(outputPath);
    take(toVideoUri(outputPath));
    toast('录制结束，已获取视频路径');
  });
  useEffect(() => addScreenRecorderListener(hearRecorder), [hearRecorder]);
  // Reads the ref at the time of leaving, and so ends the subscription that is current then, not
  // the one of the first render.
  useEffect(() => () => stopProgress.current?.(), []);

  function onResult(result: CaptureResult) {
    log(`VideoCapture onResult: ${JSON.stringify(result)}`);
    const { code, message, data } = result;
    // Cancelling has a code of its own and is told apart first; the next check would otherwise
    // report it as a failure.
    if (code === VIDEO_CAPTURE_CODE.CANCELED) return toast('已取消拍摄', 1500);
    if (code !== VIDEO_CAPTURE_CODE.SUCCESS) return toast(message || `拍摄失败 code=${code}`, 2500);
    // `data` may be missing or have another shape, so the field is looked for before it is read.
    // Without it the path is undefined, which ends in an empty URI below.
    const path = data && 'video_path' in data ? data.video_path : undefined;
    const uri = videoPathFromCaptureResult(path);
    if (!uri) {
      log(`无法解析拍摄视频路径: ${path}`);
      return toast('无法解析视频路径');
    }
    take(uri);
    log(`拍摄视频已就绪 uri=${uri}`);
    toast('已获取拍摄视频，可点击下方加水印');
  }

  function openCapture() {
    if (Global.isPosDevice) return toast('POS 设备不支持 VideoCapture');
    log('>>> open VideoCapture (enableWatermark=false) ...');
    const props = { maxDuration: DEFAULT_MAX_DURATION, enableWatermark: false, onResult };
    Actions.push({ routeName: VIDEO_CAPTURE_ROUTE, props });
  }

  function takeRecording() {
    if (!lastRecorderOutputPath) return toast('请先完成一次录屏');
    const uri = toVideoUri(lastRecorderOutputPath);
    take(uri);
    log(`使用录屏视频 uri=${uri}`);
  }

  async function compress(presetName: string): Promise<void> {
    if (!videoUtilUri) return toast('请先选择或指定视频');
    log(`>>> compressVideo preset=${presetName} uri=${videoUtilUri}`);
    await attempt('compressVideo', log, async () => {
      const result = await KivNativeVideoUtil.compressVideo({ uri: videoUtilUri, presetName, deleteSource: false });
      log(`compressVideo: ${JSON.stringify(result)}`);
      // Without `data` the defaults apply and `success` is undefined, which the next line treats
      // as a failure.
      const { success, outputPath = '', outputSize = 0, error } = result.data ?? {};
      if (success !== true) return toast(error || result.message || '压缩失败', 2500);
      setCompressed(outputPath);
      setPreview(toVideoUri(outputPath));
      // The size is counted in bytes: 5242880 / 1024 / 1024 shows as 5.00MB.
      toast(`压缩成功 ${(outputSize / 1024 / 1024).toFixed(2)}MB`, 2500);
    });
  }

  async function addWatermark(): Promise<void> {
    if (!videoUtilUri) return toast('请先选择或指定视频');
    // Nothing is left to read when the URI is only a scheme. This is checked before any state
    // changes, so the page doesn't get stuck as busy.
    const paths = toWatermarkPaths(videoUtilUri);
    if (!paths) return toast('无法解析视频路径');
    const watermark = {
      ...paths,
      waterAttr: buildDefaultWatermarkLines(getStore().getState().Common.userInfo, watermarkText),
      marginLeft: 16,
      marginRight: 16,
      marginBottom: 20,
      fontSize: 40,
      textSpace: 20,
      deleteOriginal: false,
    };
    // The listener of an earlier run is dropped before the new one is stored, or its stop function
    // would be lost. The new one is in place before the host starts.
    stopProgress.current?.();
    stopProgress.current = KivNativeVideoUtil.onAddWatermarkProgress(setProgress);
    setBusy(true);
    setProgress(0);
    // If this run fails, `localVideo` falls back to the compressed video or the source instead of
    // an older marked one.
    setMarked('');
    log(`>>> addWatermarkToVideo payload=${JSON.stringify(watermark)}`);
    await attempt('addWatermarkToVideo', log, async () => {
      const { code, message, data } = await KivNativeVideoUtil.addWatermarkToVideo(watermark);
      log(`addWatermarkToVideo: ${JSON.stringify({ code, message, data })}`);
      if (code !== 0 || !data) return toast(message || '添加水印失败', 2500);
      const output = data.filePath || data.uri || '';
      setMarked(output);
      setPreview(toVideoUri(output));
      toast('添加水印成功');
    });
    // Reached after a failure too, since `attempt` doesn't rethrow what the work throws.
    stopProgress.current?.();
    setBusy(false);
  }

  return {
    videoUtilUri,
    previewVideoUri,
    watermarkText,
    setWatermarkText,
    watermarkBusy,
    watermarkProgress,
    openCapture,
    takeRecording,
    compress,
    addWatermark,
    /** What is saved to the album: the furthest that the video has come. */
    localVideo: marked || compressed || videoUtilUri,
  };
}
