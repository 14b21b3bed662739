import { toast } from '#/components/dialog/KivToast';
import type { NativeResult } from '#/host/resCode';

export type Log = (line: string) => void;

/** Tries something with the host. What it throws is written down and said. */
export async function attempt(name: string, log: Log, work: () => Promise<void>): Promise<void> {
  try {
    await work();
  } catch (error) {
    const { message = '' } = (error ?? {}) as Partial<Error>;
    log(`${name} error: ${message}`);
    toast(message || `${name} 异常`);
  }
}

/** Says what became of a file that was to be kept on the device. */
export function tellResult({ code, message, data }: NativeResult, kind: '保存' | '下载'): void {
  if (code === 0) toast(kind === '下载' ? `下载成功 ${data}` : `保存成功${data ? ` ${data}` : ''}`, 2500);
  else if (code === -2) toast('无存储权限');
  else toast(message || `${kind}失败`, 2500);
}
