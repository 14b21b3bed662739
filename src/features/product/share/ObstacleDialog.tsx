import { KivDialog } from '#/components/dialog/KivDialog';
import { px2dp } from '#/components/styles';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';

/** What keeps a picture from the customer: an application or a permission that is missing. */
export type ShareObstacle =
  | 'installWeChat'
  | 'installEnterpriseWeChat'
  | 'albumPermissionRequired'
  /** One of both applications. */
  | 'shareAppMissing';

/** Says what is missing, and leads to the settings where they help. */
export function ObstacleDialog({ obstacle, onClose }: { obstacle: ShareObstacle; onClose: () => void }) {
  const isOfAlbum = obstacle === 'albumPermissionRequired';
  return (
    <KivDialog
      show
      showCloseIcon
      dialogStyle={{ width: px2dp(318) }}
      titleText={t('tips')}
      contentText={t(obstacle)}
      onlyConfirm={!isOfAlbum}
      cancelText={t('cancel')}
      confirmText={t(isOfAlbum ? 'goToSettings' : 'konwnDes')}
      onClose={onClose}
      onConfirm={isOfAlbum ? () => void KivNativeUtil.openAppSetting() : onClose}
    />
  );
}
