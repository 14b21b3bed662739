import { isANDROID } from '#/shell/platform';

/** The host module of an Android service; where it can't be had, a warning and nothing. */
export function androidOnly<T>(module: T | undefined): T | undefined {
  if (isANDROID && module) return module;
  console.warn(isANDROID ? '当前方法底层未引入' : '该方法仅支持Android端');
  return undefined;
}
