/*
 * Puts a capturable picture and the enabled share buttons into a `ShareFrame` within a portal.
 * `useShareLayer` holds the code, the handlers and the obstacle, and its `shot` ref is tied to the
 * view around the picture. An obstacle that a handler meets comes back as state and opens the
 * dialog.
 */
import { t } from '#/i18n/i18n';
import { Portal } from '#/kit/Portal';
import { VexaViewShot } from '#/kit/VexaViewShot';
import { ObstacleDialog } from './ObstacleDialog';
import { ShareButton } from './ShareButton';
import { ShareFrame } from './ShareFrame';
import { SharePicture } from './SharePicture';
import { copyLinkIcon, saveImageIcon, wechatIcon, workWechatIcon } from './shareIcons';
import type { ShareLayerProps } from './shareRecords';
import { useShareLayer } from './useShareLayer';

/** Above the screen: a picture with a code that customers scan, and the ways by which it reaches them. */
export function ShareLayer({ show = false, ...props }: ShareLayerProps) {
  // `Layer` is mounted only while shown, so its hooks start afresh at each opening and are cleaned
  // up at closing.
  return show ? <Layer {...props} /> : null;
}

/**
 * Replaced as a whole, not merged: a config of `{ weChat: true }` alone leaves a single button.
 */
const usualChannels = { weChat: true, workWechat: true, saveImage: true, copyLink: false };

function Layer(props: ShareLayerProps) {
  const { poster, showData, shareChannelConfig: channels = usualChannels } = props;
  const layer = useShareLayer(props);
  const picture = (
    <VexaViewShot ref={layer.shot} options={{ format: 'png', result: 'base64' }}>
      {poster ?? <SharePicture showData={showData} code={layer.base64Image} />}
    </VexaViewShot>
  );
  // The order here is the order on the screen. A channel that is off leaves a falsy entry, which
  // the rendering below skips.
  const ways = [
    channels.weChat && { icon: wechatIcon, label: t('wechatFriend'), onPress: layer.saveWX, style: props.shareWXStyle },
    channels.workWechat && { icon: workWechatIcon, label: t('enterpriseWeChat'), onPress: layer.saveWorkWX },
    channels.saveImage && {
      icon: saveImageIcon,
      label: t('saveImage'),
      onPress: layer.saveToAlbumn,
      style: props.shareSaveStyle,
    },
    channels.copyLink && { icon: copyLinkIcon, label: t('copyLink'), onPress: layer.copyShareLink },
  ];
  return (
    <>
      <Portal>
        <ShareFrame picture={picture} onClose={() => props.onHide?.()}>
          {ways.map((way) => way && <ShareButton key={way.label} {...way} />)}
        </ShareFrame>
      </Portal>
      {layer.obstacle && <ObstacleDialog obstacle={layer.obstacle} onClose={layer.forgetObstacle} />}
    </>
  );
}
