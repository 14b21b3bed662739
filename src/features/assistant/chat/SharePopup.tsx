/*
 * Shows the share sheet while there is a product and closes it when there is none. The text module
 * and the poster module do not know each other: the poster gets a function that reads the current
 * text through a ref. Obstacles come back as an alert, which is drawn as a dialog next to the
 * sheet.
 */
import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Sheet, SheetPanel } from '#/components/sheet/Sheet';
import { makeStyles } from '#/components/styles';
import { ObstacleDialog, type ShareObstacle } from '#/features/product/share/ObstacleDialog';
import { ShareImageModule } from '#/features/product/share/ShareImageModule';
import type { PosterAlert } from '#/features/product/share/useSharePoster';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { AICopyModule, type AICopyModuleHandle } from '../copywriting/AICopyModule';
import type { ShareData } from './cards/cardRecords';

/**
 * Typed over all of `PosterAlert`, so an alert added there does not compile until it has an entry
 * here.
 */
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
  // `ShareSheet` is mounted only with data, so its ref and alert begin anew each time that the
  // sheet opens, and it need not deal with a missing product.
  return (
    <SheetPanel visible={data !== undefined} title={t('share')} onClose={onClose}>
      {data && <ShareSheet data={data} onClose={onClose} />}
    </SheetPanel>
  );
}

function ShareSheet({ data: { skuId, shareInfo, shareExt }, onClose }: { data: ShareData; onClose: () => void }) {
  const s = useStyles();
  const userInfo = useSelect((state) => state.Common.userInfo);
  // The sheet takes 0.85 of this: 680 of a height of 800.
  const height = useSelect((state) => state.commonModelStyles.height);
  // Null until the text module is mounted; the poster then gets undefined as its text instead of
  // an error.
  const copywriting = useRef<AICopyModuleHandle>(null);
  // Undefined while no dialog is shown. Closing the dialog clears only this, so the sheet stays
  // open and sharing can be tried again.
  const [alert, setAlert] = useState<PosterAlert>();
  return (
    <>
      <Sheet title={t('share')} isTall height={0.85 * height} onClose={onClose}>
        <ScrollView style={s.bgColorGray} contentContainerStyle={s.content} keyboardShouldPersistTaps="handled">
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
      </Sheet>
      {alert && <ObstacleDialog obstacle={obstacles[alert]} onClose={() => setAlert(undefined)} />}
    </>
  );
}

const useStyles = makeStyles((c) => ({
  content: { padding: 12, gap: 12 },
  poster: { paddingVertical: 16, borderRadius: 8, backgroundColor: c.card },
}));
