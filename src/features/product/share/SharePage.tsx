/*
 * Hosts the poster module and turns its alerts into one dialog. `ShareImageModule` reports an
 * alert through `setAlert`, and the state drives what the dialog says: a missing album permission
 * offers the way to the settings, any other alert only a confirmation that an application is
 * missing.
 */
import { useState } from 'react';
import { KivDialog } from '#/components/dialog/KivDialog';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { ShareImageModule } from './ShareImageModule';
import type { PosterAlert, PosterProps } from './useSharePoster';

/** Shares one product as a poster. */
export default function SharePage({ shareInfo, shareExt }: Pick<PosterProps, 'shareInfo' | 'shareExt'>) {
  const s = useCommonStyles();
  const userInfo = useSelect((state) => state.Common.userInfo);
  const [alert, setAlert] = useState<PosterAlert>();
  const close = () => setAlert(undefined);
  const isOfAlbum = alert === 'albumPermission';
  return (
    <PageContainer title={t('shareProduct')} needScroll style={[s.bgColorWhite, s.pv16]}>
      <ShareImageModule shareInfo={shareInfo} shareExt={shareExt} userInfo={userInfo} onShowAlert={setAlert} />
      <KivDialog
        show={alert !== undefined}
        titleText={t('tips')}
        contentText={t(isOfAlbum ? 'albumPermissionRequired' : 'shareAppMissing')}
        onlyConfirm={!isOfAlbum}
        cancelText={t('cancel')}
        confirmText={t(isOfAlbum ? 'goToSettings' : 'konwnDes')}
        onClose={close}
        onConfirm={() => {
          // Closing first is fine for the check below: `isOfAlbum` belongs to this render and
          // keeps its value although the alert has just been cleared.
          close();
          if (isOfAlbum) void KivNativeUtil.openAppSetting();
        }}
      />
    </PageContainer>
  );
}
