/*
 * Runs the share layer: it gets a picture with a code, has it drawn, captures the drawn view and
 * sends or saves the result. Loaders put the picture into state and answer whether that worked,
 * and the actions go on only after a yes. The sharing helper provides the cover, the capture and
 * the knowledge whether the user is still there. Copying a link needs no picture and goes its own
 * way.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Image } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { whyFailed } from '#/components/dialog/sayFailure';
import { KivClipboard } from '#/host/KivClipboard';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { request } from '#/net/request';
import { currentTimestamp } from '#/shell/clock';
import { qrCodeTypeEnum } from '#/shell/enums';
import { Global } from '#/shell/Global';
import { useSelect } from '#/shell/store';
import { timeFormat } from '#/shell/time';
import { getProductShare } from '../detail/productDetailService';
import type { ProductShare } from '../detail/productRecords';
import { getProductShareImageByTenant } from '../tenant/shareTenant';
import { codeLogo } from './codeLogo';
import type { ShareObstacle } from './ObstacleDialog';
import { prepareShareApps, type ShareChannel } from './shareApps';
import type { CodeRequest, ShareLayerProps } from './shareRecords';
import { shareTracks } from './shareTracks';
import { inTime, useSharing } from './useSharing';

interface DrawnCode {
  qrCodeContent?: string | null;
  base64Image?: string | null;
}

const getQRCode = (params: CodeRequest) =>
  request<DrawnCode>({ functionId: 'app.qrcode.getWxMiniprogramQRCode', params });

export function useShareLayer({ type = 'preStore', shareType, onHide, ...props }: ShareLayerProps) {
  const { shopId, pin } = useSelect((state) => state.Common.userInfo);
  const sharing = useSharing('ShareLayer');
  const [base64Image, setBase64Image] = useState('');
  const [qrCodeContent, setQrCodeContent] = useState('');
  const [obstacle, setObstacle] = useState<ShareObstacle>();
  // Several products still count as products: 'productCollection' makes both flags true, 'product'
  // just the second, and anything else neither, which leads to showCode.
  const ofSeveral = shareType === 'productCollection';
  const ofProducts = ofSeveral || shareType === 'product';
  const tracks = shareTracks[type];

  // Returns false so that a loader can tell the user and give its answer in one statement. Once
  // the user has left, the toast is dropped but the answer stays.
  function fail(text = t('shareFailed')): false {
    if (sharing.isThere()) toast(text);
    return false;
  }

  async function showProducts(share?: Partial<ProductShare> | null): Promise<boolean> {
    const options = ofSeveral ? { width: 214, logo: codeLogo } : { width: 240 };
    // Without share data the picture is empty and ends in the same failure as an empty answer.
    const picture = share ? await inTime(getProductShareImageByTenant(share, options)) : '';
    if (!picture) return fail();
    // One that the gateway has prepared has to come first.
    if (!picture.startsWith('data:')) await inTime(Image.prefetch(picture));
    setBase64Image(picture);
    return true;
  }

  // The gateway answers in one of two forms. For QRCODE it gives a text that is drawn here as a
  // code 240 wide; otherwise it gives a finished image in Base64, which needs a prefix to be
  // shown.
  async function showCode(params?: CodeRequest | null): Promise<boolean> {
    const { success, data, resCodeToMessage } = await getQRCode(params ?? {});
    if (!success) return fail(whyFailed({ resCodeToMessage }, 'requestFailed'));
    if (params?.qrCodeType === qrCodeTypeEnum.QRCODE) {
      const content = `${data?.qrCodeContent ?? ''}`;
      if (!content) return fail();
      setBase64Image(await KivNativeUtil.createQRCodeImage({ content, width: 240 }));
      // Kept for copyShareLink, which falls back on it when the opener has passed no link.
      setQrCodeContent(content);
      return true;
    }
    if (!data?.base64Image) return fail();
    setBase64Image(`data:image/jpg;base64,${data.base64Image}`);
    return true;
  }

  /** The picture carries the code of the channel that it goes through. */
  async function loadQRCode(channel: ShareChannel | '' = ''): Promise<boolean> {
    if (props.poster) return true;
    if (!ofProducts) return showCode(channel === 'workWX' ? props.qywxQRParams : props.wxQRParams);
    // Without a channel the opener's own data will do. With one, the data is fetched anew:
    // 'workWX' takes qyWxParams, and 'wx' takes wxParams.
    if (!channel) return showProducts(props.productShareInfo);
    const params = channel === 'workWX' ? props.qyWxParams : props.wxParams;
    // Missing parameters leave success undefined, so the load fails without a request.
    const { success, data } = params ? await getProductShare(params) : {};
    return success ? showProducts(data) : fail();
  }

  const drawFirst = useEffectEvent(() =>
    sharing.act(async () => {
      // Products load without the cover here, while other codes go through draw, which covers the
      // screen and waits for the drawing.
      if (ofProducts) await loadQRCode();
      else await sharing.draw(loadQRCode);
    }),
  );
  useEffect(() => {
    prepareShareApps();
    void drawFirst();
  }, []);

  // The order matters. The check for the application comes first, so nothing is fetched in vain,
  // and draw has to finish before capture, or the picture could still carry the code from before.
  // An empty capture ends the action and leaves the layer open.
  const share = (channel: ShareChannel, missing: ShareObstacle) => () =>
    sharing.act(async () => {
      if (!(await sharing.isInstalled(channel))) return setObstacle(missing);
      if (!(await sharing.draw(() => loadQRCode(channel)))) return;
      tracks?.[channel]?.({ storeid: shopId });
      const picture = await sharing.capture();
      if (!picture) return;
      await sharing.send(channel, picture);
      if (sharing.isThere()) onHide?.();
    });

  const saveToAlbumn = () =>
    sharing.act(async () => {
      // Loads once more without a channel, because an earlier share may have left another
      // channel's code in the picture.
      if (!(await sharing.draw(loadQRCode))) return;
      const picture = await sharing.capture();
      if (!picture) return;
      // A picture that wasn't saved is not tracked, and the layer stays open behind the obstacle.
      if (!(await sharing.save(picture))) return setObstacle('albumPermissionRequired');
      tracks?.save?.({ storeid: shopId });
      toast(t('imageSavedToAlbum'));
      if (sharing.isThere()) onHide?.();
    });

  function copyShareLink(): void {
    const { productShareInfo, copyLinkExtras } = props;
    // An empty qrCodeUrl also falls through to the code's text, which is there only after showCode
    // has handled a QRCODE.
    const link = productShareInfo?.qrCodeUrl || qrCodeContent;
    if (!link) {
      toast(t('copyLinkFailed'));
      return;
    }
    KivClipboard.setString(link);
    const clickTime = currentTimestamp();
    // The caller's extras are spread last, so they win over a field of the same name.
    tracks?.copy?.({
      tenant: Global.identityInfo.currTenant,
      device: Global.isPosDevice ? 'POS' : 'APP',
      guidePin: pin,
      clickTime,
      clickTimeFormatted: timeFormat(clickTime, 'YYYY-MM-DD HH:mm:ss'),
      ...(type === 'product' && { skuId: productShareInfo?.skuId }),
      ...copyLinkExtras,
    });
    toast(t('copyLinkShareSuccess'));
    onHide?.();
  }

  return {
    shot: sharing.shot,
    base64Image,
    obstacle,
    forgetObstacle: () => setObstacle(undefined),
    saveWX: share('wx', 'installWeChat'),
    saveWorkWX: share('workWX', 'installEnterpriseWeChat'),
    saveToAlbumn,
    copyShareLink,
  };
}
