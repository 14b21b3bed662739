import { useRef, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivActionPanel } from '#/components/common/KivActionPanel';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { Picture } from '#/components/common/Picture';
import { makeStyles, px2dp } from '#/components/common/styles';
import { closeIcon } from '#/components/images/icons';
import { ObstacleDialog, type ShareObstacle } from '#/features/product/share/ObstacleDialog';
import { ShareImageModule } from '#/features/product/share/ShareImageModule';
import type { PosterAlert } from '#/features/product/share/useSharePoster';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { AICopyModule, type AICopyModuleHandle } from '../copywriting/AICopyModule';
import type { ShareData } from './cards/records';

const obstacles: Record<PosterAlert, ShareObstacle> = {
  albumPermission: 'albumPermissionRequired',
  wechatNotInstalled: 'shareAppMissing',
};

interface Props {
  /** The product that is shared; none while the sheet is closed. */
  data: ShareData | undefined;
  onClose: () => void;
}

/** Shares a product of an answer: a text that the assistant writes, and the poster that it goes with. */
export function SharePopup({ data, onClose }: Props) {
  const metrics = useSelect((state) => state.commonModelStyles);
  return (
    <KivActionPanel
      title={t('share')}
      visible={data !== undefined}
      commonModelStyles={metrics}
      onClose={onClose}
      onPressMaskClose
      detail={data && <Sheet data={data} onClose={onClose} />}
    />
  );
}

function Sheet({ data: { skuId, shareInfo, shareExt }, onClose }: { data: ShareData; onClose: () => void }) {
  const s = useStyles();
  const userInfo = useSelect((state) => state.Common.userInfo);
  const { height, bottomBarHeight } = useSelect((state) => state.commonModelStyles);
  const copywriting = useRef<AICopyModuleHandle>(null);
  const [alert, setAlert] = useState<PosterAlert>();
  return (
    <View style={[s.sheet, { height: 0.85 * height, paddingBottom: Math.max(px2dp(20), bottomBarHeight) }]}>
      <View style={s.head}>
        <Text role="heading" style={[s.fontTitle18, s.fontMedium]}>
          {t('share')}
        </Text>
        <KivTouchableOpacity aria-label={t('close')} isNeedTimeOut={false} style={s.close} onPress={onClose}>
          <Picture source={closeIcon} size={20} />
        </KivTouchableOpacity>
      </View>
      <ScrollView style={s.body} contentContainerStyle={s.content} keyboardShouldPersistTaps="handled">
        <AICopyModule ref={copywriting} skuId={skuId} />
        <View style={s.poster}>
          <ShareImageModule
            shareInfo={shareInfo}
            shareExt={shareExt}
            userInfo={userInfo}
            getCopywriting={() => copywriting.current?.getCopywriting()}
            onShowAlert={setAlert}
          />
        </View>
      </ScrollView>
      {alert && <ObstacleDialog obstacle={obstacles[alert]} onClose={() => setAlert(undefined)} />}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  sheet: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    overflow: 'hidden',
    backgroundColor: c.card,
  },
  head: { height: 44, alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', right: 0, width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  body: { flex: 1, backgroundColor: c.page },
  content: { padding: 12, gap: 12 },
  poster: { paddingVertical: 16, borderRadius: 8, backgroundColor: c.card },
}));
