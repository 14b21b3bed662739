/*
 * Turns the extras of a screen into the address to load. The raw address comes from targetUrl or
 * the scene, is decoded on request and then gets the query values. Each failure shows a toast and
 * yields an empty address.
 */
import { useEffect, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { withoutLogin } from '../webview/getOstraUrl';
import { trustedOriginOf } from '../webview/trustedOrigin';
import { CUSTOM_H5_FIXED_PARAMS, type CustomH5Extras, getCustomH5Url } from './customH5Records';
import { buildCustomH5Url } from './query';

const TAG = 'CustomH5';

function resolveRawUrl({ targetUrl, scene, targetUrlDecode }: CustomH5Extras): string {
  const address = targetUrl || getCustomH5Url(scene);
  if (!targetUrlDecode) return address;
  try {
    // Throws on a broken escape such as '%E0%A', which then counts as no address.
    return decodeURIComponent(address);
  } catch (error) {
    KivLog.w(TAG, `URL 解码失败：${error}`);
    return '';
  }
}

function addressOf(extras: CustomH5Extras, statusBarHeight = 0): string {
  if (Global.isPosDevice) {
    toast(t('customH5MobileOnly'), 2000);
    return '';
  }
  const rawUrl = resolveRawUrl(extras);
  if (!rawUrl) {
    toast(t('customH5MissingUrl'), 2000);
    KivLog.w(TAG, `未能解析 URL：scene=${extras.scene ?? ''}`);
    return '';
  }
  // Judged by the decoded address, the same one that is extended below.
  const { passThroughParams } = extras;
  return buildCustomH5Url({
    rawUrl,
    fixedParams: { ...CUSTOM_H5_FIXED_PARAMS, statusBarHeight },
    passThroughParams: trustedOriginOf(rawUrl) ? passThroughParams : withoutLogin(passThroughParams),
  });
}

/** The address to show; empty while there is none. */
export function useCustomH5Url(extras: CustomH5Extras, statusBarHeight?: number): string {
  const [uri, setUri] = useState('');
  // A new extras object resolves the address again, toasts included, even if its contents are
  // equal.
  useEffect(() => setUri(addressOf(extras, statusBarHeight)), [extras, statusBarHeight]);
  return uri;
}
