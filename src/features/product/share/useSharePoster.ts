/*
 * Serves a poster that the page draws itself: the hook supplies the code on it, then captures the
 * whole for an application or the album. The first code is made from the link at hand, while
 * sharing fetches the link of the chosen channel. Failures travel as texts up to loadQRCode, which
 * alone shows them and turns them into a yes or no for the actions. Alerts about permissions and
 * applications are left to the page.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { whyFailed } from '#/components/dialog/sayFailure';
import { KivClipboard } from '#/host/KivClipboard';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import {
  setProductSavePictureClick,
  setProductShareToWeChatClick,
  setProductShareToWeComClick,
} from '#/shell/tracks/shares';
import { getProductShare, type ShareRequest } from '../detail/productDetailService';
import type { ProductShare } from '../detail/productRecords';
import { codeLogo } from './codeLogo';
import { prepareShareApps, type ShareChannel } from './shareApps';
import { useSharing } from './useSharing';

/** What the page around the poster has to tell the user. */
export type PosterAlert = 'albumPermission' | 'wechatNotInstalled';

export interface PosterProps {
  shareInfo: Partial<ProductShare>;
  /** The product's code for each application. */
  shareExt: { wxParams: ShareRequest; qyWxParams: ShareRequest };
  userInfo: { shopId?: number | string | null };
  /** A text that staff send along with the poster. */
  getCopywriting?: () => string | null | undefined;
  onShowAlert?: (kind: PosterAlert) => void;
}

/** What stands in a toast when a code can't be had; nothing when it is there. */
type Failure = string | undefined;

export function useSharePoster({ shareInfo, shareExt, userInfo, getCopywriting, onShowAlert }: PosterProps) {
  const sharing = useSharing('ShareImageModule');
  const [qrCodeBase64, setQrCodeBase64] = useState('');
  const [initFinished, setInitFinished] = useState(false);
  const storeid = userInfo.shopId;

  // Catches its own errors and returns the text for them, so callers need no catch around it. The
  // previous code stays in state when this fails.
  async function generateQRCode(content?: string): Promise<Failure> {
    if (!content) return t('getQRCodeFailed');
    try {
      setQrCodeBase64(await KivNativeUtil.createQRCodeImage({ content, width: 240, logo: codeLogo }));
      return undefined;
    } catch (error) {
      handleCatchError('ShareImageModule_generateQRCode', error);
      return t('getQRCodeFailed');
    }
  }

  async function fetchAndGenerateQRCode(params: ShareRequest): Promise<Failure> {
    try {
      const answer = await getProductShare(params);
      // A successful answer without a link counts as a failure too, and goes on to whyFailed.
      if (answer.success && answer.data?.qrCodeUrl) return generateQRCode(answer.data.qrCodeUrl);
      return whyFailed(answer, 'shareFailed');
    } catch (error) {
      handleCatchError('ShareImageModule_fetchAndGenerateQRCode', error);
      return t('shareFailed');
    }
  }

  async function loadQRCode(channel: ShareChannel | '' = ''): Promise<boolean> {
    const params = channel === 'workWX' ? shareExt.qyWxParams : shareExt.wxParams;
    // With no channel the code is made from shareInfo without a request, and the params chosen
    // above go unused. With 'workWX' the link is fetched by qyWxParams first.
    const failure = await (channel ? fetchAndGenerateQRCode(params) : generateQRCode(shareInfo.qrCodeUrl));
    if (failure && sharing.isThere()) toast(failure);
    return !failure;
  }

  // Uses cover instead of draw, as nothing is captured here and the wait for the drawing can be
  // spared.
  const drawFirst = useEffectEvent(() =>
    sharing.act(async () => {
      await sharing.cover(loadQRCode);
      // Reached after a failed load as well, since loadQRCode answers false instead of throwing.
      // It says that the first attempt is over, not that there is a code.
      setInitFinished(true);
    }),
  );
  useEffect(() => {
    prepareShareApps();
    void drawFirst();
  }, []);

  function copyToClipboard(): void {
    const text = getCopywriting?.();
    // No text leaves the clipboard as it was and shows no toast.
    if (!text) return;
    KivClipboard.setString(text);
    toast(t('copiedToClipboard'));
  }

  function tellSaved(): void {
    setProductSavePictureClick({ storeid });
    toast(t('imageSavedToAlbum'));
  }

  const onSaveToAlbum = () =>
    sharing.act(async () => {
      // Makes the code from shareInfo again, since a share before this may have left a channel's
      // code on the poster.
      if (!(await sharing.draw(loadQRCode))) return;
      const picture = await sharing.capture();
      if (!picture) return;
      // Text and track wait for the saved picture; without it the page is told and nothing is
      // copied.
      if (!(await sharing.save(picture))) return onShowAlert?.('albumPermission');
      copyToClipboard();
      tellSaved();
    });

  const share = (channel: ShareChannel, track: typeof setProductShareToWeChatClick) => () =>
    sharing.act(async () => {
      if (!(await sharing.isInstalled(channel))) return onShowAlert?.('wechatNotInstalled');
      if (!(await sharing.draw(() => loadQRCode(channel)))) return;
      // Tracked before the capture, so a share counts even if the user leaves or the application
      // gives no answer.
      track({ storeid });
      const picture = await sharing.capture();
      if (!picture) return;
      // Goes on when the application answers, when the user has come back, or after 30 seconds at
      // the latest. A rejection skips the copying and saving below.
      await sharing.send(channel, picture);
      // Staff paste the text beside the picture, or send the saved one once more.
      copyToClipboard();
      // A saved picture is tracked as well, so one share can report twice: once for the channel
      // and once for the album.
      if (await sharing.save(picture)) tellSaved();
      else onShowAlert?.('albumPermission');
    });

  return {
    shot: sharing.shot,
    qrCodeBase64,
    initFinished,
    onSaveToAlbum,
    onShareToWechat: share('wx', setProductShareToWeChatClick),
    onShareToWxWork: share('workWX', setProductShareToWeComClick),
  };
}
