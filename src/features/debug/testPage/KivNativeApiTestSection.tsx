/*
 * Lets a tester save videos to the album and try the host's path, download and open calls by hand.
 * Two blocks do the work, and both hand their results to the parent's `keep`, which logs them and
 * shows the latest one below the blocks. The calls to the host run inside `attempt`, so an
 * exception ends as a log line and a toast. Saving asks for the album permission first; the file
 * block carries a single path from step to step in one text field.
 */
import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { checkAndRequestPermission } from '#/components/dialog/permissionDialog';
import { ANDROID_DOWNLOAD_LOCATION_ENUM, KivNativeFileUtil } from '#/host/KivNativeFileUtil';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { KivNativeVideoUtil } from '#/host/KivNativeVideoUtil';
import { PermissionEnum } from '#/host/permission';
import type { NativeResult } from '#/host/resCode';
import { isANDROID } from '#/shell/platform';
import { Field, Group, useStyles } from '../parts';
import { attempt, type Log, tellResult } from './attempt';
import { TestButton } from './TestButton';
import { toVideoUri } from './videoPaths';

/**
 * Strings go out without quotes; other values become JSON, so `true` reads as "true" and a result
 * object shows its fields.
 */
const asText = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value));

interface Props {
  /** The current video. */
  videoUri: string;
  /** The one that is saved. */
  localVideo: string;
  onLog: Log;
}

/** Saves videos to the album, and tries what the host does with files. */
export function KivNativeApiTestSection({ videoUri, localVideo, onLog }: Props) {
  const s = useStyles();
  const [last, setLast] = useState<{ api: string; res: unknown }>();
  // Gives the result back untouched, so a call can be wrapped on the spot and its value used
  // further. The comma in `<T,>` keeps the TSX parser from taking it for a tag.
  const keep = <T,>(api: string, res: T): T => {
    onLog(`${api}: ${asText(res)}`);
    setLast({ api, res });
    return res;
  };
  return (
    <>
      <VideoSaving localVideo={localVideo} onLog={onLog} keep={keep} />
      <Files videoUri={videoUri} onLog={onLog} keep={keep} />
      {last && (
        <Text selectable numberOfLines={6} style={s.resultText}>
          {`最近 API: ${last.api}\n${asText(last.res)}`}
        </Text>
      )}
    </>
  );
}

/**
 * What both blocks get from the section; each adds the one video it works on.
 */
interface BlockProps {
  onLog: Log;
  /** Writes a result down. */
  keep: <T>(api: string, result: T) => T;
}

/**
 * Callers await this before they save and stop without a toast of their own when it gives a falsy
 * answer.
 */
const mayWriteAlbum = () => checkAndRequestPermission({ permission: PermissionEnum.ALBUM });

function VideoSaving({ localVideo, onLog, keep }: BlockProps & { localVideo: string }) {
  const s = useStyles();
  const [videoSaveUrl, setUrl] = useState('');
  const [saveVideoFileDeleteOriginal, setDelete] = useState(false);

  // The permission comes before `call`, so a refusal means that nothing is converted or
  // downloaded. An undefined result means that `call` has already told the user why it stopped; it
  // is neither logged nor reported again.
  const save = (api: string, call: () => Promise<NativeResult | undefined>) =>
    attempt(api, onLog, async () => {
      if (!(await mayWriteAlbum())) return;
      const result = await call();
      if (result) tellResult(keep(api, result), '保存');
    });
  const withUrl = () => {
    const url = videoSaveUrl.trim();
    if (!url) return toast('请填写视频 URL');
    return save('saveVideoWithUrl', () => KivNativeVideoUtil.saveVideoWithUrl(url));
  };
  // The two buttons for local files differ only in `pathOf`, which decides the form in which the
  // host gets the path. An empty string from it means that no path was found, and the host's save
  // is not called.
  const withFile = (pathOf: (uri: string) => Promise<string>) => {
    if (!localVideo) return toast('请先选择/压缩/水印得到本地视频');
    return save('saveVideoWithFile', async () => {
      const uri = await pathOf(toVideoUri(localVideo));
      if (uri) return KivNativeVideoUtil.saveVideoWithFile({ uri, deleteOriginal: saveVideoFileDeleteOriginal });
      toast('无法解析为绝对路径，可点「原样 uri 保存」测 content', 2500);
      return undefined;
    });
  };
  const absolutePath = async (uri: string) => {
    if (!isANDROID || !uri.startsWith('content://')) return uri.replace(/^file:\/\//, '');
    const result = (await KivNativeFileUtil.getPathByUri(uri)) as NativeResult<string>;
    onLog(`getPathByUri(for save): ${asText(result)}`);
    return result?.code === 0 ? (result.data ?? '') : '';
  };
  // Passes the URI on as it is. The log line comes before the host is called, so a failure that
  // follows can be read with it in mind.
  const unchanged = async (uri: string) => {
    if (isANDROID && uri.startsWith('content://')) {
      onLog('>>> saveVideoWithFile 原样 content://（预期 Android 可能失败）');
    }
    return uri;
  };
  // This call answers with a plain truth value instead of a code and a message, so it can't go
  // through `save` and `tellResult` and does their steps itself. The URL is checked before the
  // permission is asked for, so an empty field opens no dialog.
  const withOldUrl = () =>
    attempt('KivNativeUtil.saveVideoWithUrl', onLog, async () => {
      const url = videoSaveUrl.trim();
      if (!url) return toast('请填写视频 URL');
      if (!(await mayWriteAlbum())) return;
      const isSaved = keep('KivNativeUtil.saveVideoWithUrl', await KivNativeUtil.saveVideoWithUrl(url));
      toast(isSaved ? '保存成功' : '保存失败', 2500);
    });

  return (
    <Group title="KivNativeVideoUtil · 保存到相册" hint="URL 下载保存 / 本地文件保存；保存前会申请相册权限">
      <Field placeholder="视频 URL（saveVideoWithUrl）" value={videoSaveUrl} onChangeText={setUrl} />
      <TestButton text="saveVideoWithUrl" onPress={withUrl} />
      <TestButton text="saveVideoWithFile（绝对路径）" onPress={() => withFile(absolutePath)} />
      <TestButton text="saveVideoWithFile（原样 uri）" onPress={() => withFile(unchanged)} />
      <TestButton
        text={`deleteOriginal: ${saveVideoFileDeleteOriginal ? '是' : '否'}`}
        onPress={() => setDelete(!saveVideoFileDeleteOriginal)}
      />
      <TestButton text="KivNativeUtil.saveVideoWithUrl（废弃 boolean）" onPress={withOldUrl} />
      <Text style={s.hint}>本地保存源：优先水印输出 → 压缩输出 → 当前选中视频。Android content 请先转绝对路径。</Text>
    </Group>
  );
}

function pathsText(): string {
  // Taken off their object, these functions are called without a `this`, so they must not come to
  // depend on one.
  const { getRootPath, getCachePath, getTmpPath, getDocPath, getFilePath } = KivNativeFileUtil;
  // The getters that belong to one system are called on that system alone; the other gets a fixed
  // text in their place.
  return [
    `root=${getRootPath()}`,
    `externalRoot=${getRootPath(true)}`,
    `cache=${getCachePath()}`,
    `tmp=${isANDROID ? '(仅 iOS)' : getTmpPath()}`,
    `doc=${isANDROID ? '(仅 iOS)' : getDocPath()}`,
    `files=${isANDROID ? getFilePath() : '(仅 Android)'}`,
  ].join('\n');
}

function Files({ videoUri, onLog, keep }: BlockProps & { videoUri: string }) {
  const [fileOpenUri, setOpenUri] = useState('');
  const [fileDownloadUrl, setUrl] = useState('');
  const [fileDownloadPath, setPath] = useState('');
  // On leaving, Android is handed a handler that does nothing in place of the logging one. The
  // outer `void` makes the cleanup return undefined on both systems.
  useEffect(() => () => void (isANDROID && KivNativeFileUtil.onReceiveDownloadProgress(() => {})), []);

  const showPaths = () =>
    attempt('paths', onLog, async () => {
      keep('paths', pathsText());
      toast('路径已写入日志', 1500);
    });
  const convert = (api: 'getPathByUri' | 'getUriByPath') =>
    attempt(api, onLog, async () => {
      // The field is both source and target: a success overwrites it with the answer. A URI turned
      // into a path can thus be turned back with the next button, while a failure leaves the text
      // as it was.
      const result = keep(api, (await KivNativeFileUtil[api](fileOpenUri.trim())) as NativeResult<string>);
      if (result?.code === 0 && result.data) setOpenUri(result.data);
      else toast(result?.message || `${api} 失败`);
    });
  const download = () => {
    const [url, path] = [fileDownloadUrl.trim(), fileDownloadPath.trim()];
    if (!url || !path) return toast('请填写下载 URL 与保存路径');
    if (isANDROID) {
      // Registered before the download starts, so that its first events find a handler.
      KivNativeFileUtil.onReceiveDownloadProgress((event) => {
        // The number may lie in `data` or on the event itself. With `??` a progress of 0 counts as
        // a value and is logged.
        const progress = event.data?.progress ?? event.progress;
        if (progress !== undefined) onLog(`[download progress] ${progress}%`);
      });
    }
    onLog(`>>> downloadFile url=${url} path=${path}`);
    return attempt('downloadFile', onLog, async () => {
      const location = isANDROID ? ANDROID_DOWNLOAD_LOCATION_ENUM.appExternalFiles : undefined;
      const result = keep('downloadFile', await KivNativeFileUtil.downloadFile(url, path, location));
      const file = result.code === 0 && result.data;
      setOpenUri(file ? (isANDROID ? file : `file://${file}`) : '');
      tellResult(result, '下载');
    });
  };
  // Opens whatever the field holds, typed or downloaded. The result is only logged and shown in
  // the section, without a toast; only an exception raises one, through `attempt`.
  const open = () => {
    if (!fileOpenUri.trim()) return toast('请先下载文件');
    return attempt('openFileByThirdApp', onLog, async () => {
      keep('openFileByThirdApp', await KivNativeFileUtil.openFileByThirdApp(fileOpenUri.trim()));
    });
  };

  return (
    <Group title="KivNativeFileUtil">
      <TestButton text="打印沙盒路径（getRootPath 等）" onPress={showPaths} />
      <Field placeholder="fileOpenUri / getPathByUri 测试" value={fileOpenUri} onChangeText={setOpenUri} />
      {isANDROID && (
        <>
          <TestButton text="填入当前视频 uri" onPress={() => setOpenUri(videoUri)} />
          <TestButton text="getPathByUri" onPress={() => convert('getPathByUri')} />
          <TestButton text="getUriByPath（用上一步绝对路径）" onPress={() => convert('getUriByPath')} />
        </>
      )}
      <Field placeholder="下载 URL" value={fileDownloadUrl} onChangeText={setUrl} />
      <Field placeholder="保存相对路径，如 /testpage/demo.pdf" value={fileDownloadPath} onChangeText={setPath} />
      <TestButton text="downloadFile（Android 监听进度见日志）" onPress={download} />
      <TestButton text="openFileByThirdApp / iOS 预览 PDF" onPress={open} />
    </Group>
  );
}
