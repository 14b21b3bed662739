import { KivNativeFileUtil } from '#/host/KivNativeFileUtil';
import type { StaffUserInfo } from '#/shell/Global';
import { isIOS } from '#/shell/platform';

const hasScheme = (path: string) => /^(content|file):\/\//.test(path);

/** A path with its scheme, or nothing for an empty one. */
export function toVideoUri(input?: string): string {
  const path = input?.trim() ?? '';
  return path.startsWith('/') ? `file://${path}` : path;
}

/** Where a capture lies: iOS names it from the application's own folder on. */
export function videoPathFromCaptureResult(given?: string): string {
  const path = given?.trim() ?? '';
  if (!path || hasScheme(path)) return path;
  if (path.startsWith('/')) return isIOS ? `file://${path}` : path;
  const root = isIOS && KivNativeFileUtil.getRootPath();
  return root ? `file://${root}/${path}` : toVideoUri(path);
}

/** What the host reads and writes; the system chooses the place for a video that it lends. */
export function toWatermarkPaths(uri?: string): { inputPath: string; outputPath?: string } | undefined {
  const given = uri?.trim() ?? '';
  if (given.startsWith('content://')) return { inputPath: given };
  const inputPath = given.replace(/^file:\/\//, '');
  if (!inputPath) return undefined;
  const dot = inputPath.lastIndexOf('.');
  return { inputPath, outputPath: `${dot > 0 ? inputPath.slice(0, dot) : inputPath}_watermark.mp4` };
}

export function buildDefaultWatermarkLines({ vexaErp, accountName }: StaffUserInfo, text: string) {
  if (text.trim()) return [{ water: text.trim(), fontSize: 40 }];
  return [
    { water: `测试水印-${vexaErp || accountName || '演示账号'}` },
    { water: new Date().toLocaleString(), color: '#CCCCCC', fontSize: 40 },
  ];
}
