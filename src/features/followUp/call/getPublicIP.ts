import { currentTimestamp } from '#/shell/clock';
import { publicAddressServices } from '#/shell/config';
import { KivLog } from '#/shell/log';

type Service = (typeof publicAddressServices)[number];

/** In ms: whoever asks again sooner gets none. */
const INTERVAL = 1000;
/** In ms: how long one service may take. */
const PATIENCE = 5000;

const isAddress = (text: string) =>
  /^\d{1,3}(\.\d{1,3}){3}$/.test(text) && text.split('.').every((part) => Number(part) <= 255);

let lastLookup = 0;

/** The phone's public IPv4 address, or null where no service tells it. */
export async function getPublicIP(): Promise<string | null> {
  const now = currentTimestamp();
  if (now - lastLookup < INTERVAL) {
    KivLog.w('请求过于频繁，跳过本次IP获取');
    return null;
  }
  lastLookup = now;
  for (const service of publicAddressServices) {
    const found = await ask(service);
    if (found) return found;
  }
  KivLog.e('所有IP服务都不可用');
  return null;
}

async function ask({ address, isJson }: Service): Promise<string | undefined> {
  const aborter = new AbortController();
  const timer = setTimeout(() => aborter.abort(), PATIENCE);
  try {
    const answer = await fetch(address, { signal: aborter.signal });
    if (!answer.ok) {
      KivLog.w(`服务响应异常 (${address}): ${answer.status}`);
      return undefined;
    }
    const told = isJson ? addressIn(await answer.json()) : await answer.text();
    const found = told.trim();
    if (isAddress(found)) {
      KivLog.i(`成功获取公网IP: ${found} (来自: ${address})`);
      return found;
    }
    KivLog.w(`获取到无效IP格式 (${address}): ${told}`);
  } catch (error) {
    const reason = aborter.signal.aborted ? '请求超时' : (error as Error).message;
    KivLog.e(`获取公网IP失败 (${address}): ${reason}`);
  } finally {
    clearTimeout(timer);
  }
  return undefined;
}

const addressIn = (body: { ip?: unknown; origin?: unknown } | null) => String(body?.ip || body?.origin || '');
