/** What a host method answers. Wrappers add the `resCode` of their own table. */
export interface NativeResult<T = unknown> {
  /** 0 is success; some hosts answer it as text. */
  code?: number | string;
  message?: string;
  msg?: string;
  description?: string;
  data?: T;
  /** "880", the two digits of the wrapper's table and those of the entry; "880000" is success everywhere. */
  resCode?: string;
  resCodeToMessage?: string;
  [field: string]: unknown;
}

interface Row {
  resCode: string;
  label: string;
}

/** Rows by the host's code; a row may tell methods apart. */
export type ResCodeTable = Record<string, Row & { [method: string]: Row | string }>;

const permissionFailed = { resCode: '880705', label: '获取权限失败' };
const permissionError = { resCode: '880700', label: '失败：代码异常' };
const uploadFailed = { resCode: '880700', label: '失败：返回值为空,以及其他' };
const uploadRefused = { resCode: '880704', label: '没有存储权限' };

const table: ResCodeTable = {
  0: { resCode: '880000', label: '成功' },
  1: {
    resCode: '880700',
    label: '失败',
    checkAndRequestPermission: permissionFailed,
    requestPermission: permissionFailed,
  },
  '-1': {
    resCode: '880701',
    label: '用户拒绝权限',
    uploadBase64File: uploadFailed,
    uploadFile: uploadFailed,
    checkAndRequestPermission: permissionError,
    requestPermission: permissionError,
  },
  '-2': {
    resCode: '880702',
    label: '权限未授权，且用户无法更新',
    uploadBase64File: uploadRefused,
    uploadFile: uploadRefused,
  },
  '-3': { resCode: '880703', label: '还没有请求用户进行授权' },
  '-100': { resCode: '880700', label: '未知错误' },
  2: { resCode: '880706', label: '无法压缩到指定大小内' },
};

/** The `resCode` that a table gives a host's code, or `fallback` for a code it lacks. */
export function findResCode(rows: ResCodeTable, code: unknown, fallback: string, method = ''): string {
  const row = Object.hasOwn(rows, String(code)) ? rows[String(code)] : undefined;
  const ofMethod = row && Object.hasOwn(row, method) ? row[method] : undefined;
  return (typeof ofMethod === 'object' ? ofMethod : row)?.resCode ?? fallback;
}

/** The host's answer as a record; an empty answer counts as a failure. */
export function nativeResult<T>(answer: unknown, codeField = 'code'): NativeResult<T> {
  return answer && typeof answer === 'object'
    ? (answer as NativeResult<T>)
    : { [codeField]: -1, description: '返回值为空' };
}

/** Adds the result code of the general native utilities to what the host answered. */
export function appendResCode<T>(answer: unknown, codeField = 'code', method?: string): NativeResult<T> {
  const result = nativeResult<T>(answer, codeField);
  result.resCode = findResCode(table, result[codeField], '880700', method);
  return result;
}

export function appendArrayResCode<T>(list: T[], codeField = 'code', method?: string): T[] {
  for (const answer of list) appendResCode(answer, codeField, method);
  return list;
}
