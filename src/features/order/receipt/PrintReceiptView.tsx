import { useEffect, useRef, useState } from 'react';
import { PixelRatio, ScrollView, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivDialog } from '#/components/dialog/KivDialog';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, px2dp, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaLoadingView } from '#/kit/VexaLoadingView';
import { VexaViewShot, type VexaViewShotHandle } from '#/kit/VexaViewShot';
import { Actions } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import { setPrintReceiptPV } from '#/shell/tracks/staff';
import { useSystemBack } from '#/shell/useSystemBack';
import { Receipt } from './Receipt';
import { usePrinting } from './usePrinting';

const PAPER = 296;
const DESIGN = 380;
const pixelRatio = PixelRatio.get();

/** How large something of the receipt's design is for the printer. */
export const convertPrintSize = (size: number, ratio = pixelRatio): number =>
  Math.floor((size * PAPER * ratio) / DESIGN + 1);

/** The design is made for a wider paper than the screen shows. */
const onScreen = (size: number) => px2dp(size * 0.9);

/** Prints the receipt of a paid order by itself. `callback` goes on with the payment, however the page is left. */
export default function PrintReceiptView({ callback }: { callback?: () => void }) {
  const s = useStyles();
  const colors = useColors();
  const paper = useRef<VexaViewShotHandle>(null);
  const isLeft = useRef(false);
  const [info] = useState(() => getStore().getState().OrderManage.printReceiptInfo ?? {});
  const { rootOrderId, goodsCode, hasFailed, message, hideMessage, start } = usePrinting(info, paper);
  useEffect(() => setPrintReceiptPV(), []);

  function leave(): true {
    if (isLeft.current) return true;
    isLeft.current = true;
    // Not every caller returns to a page below this one.
    Actions.pop();
    dispatch({ type: 'OrderManage/setPrintReceiptInfo', printReceiptInfo: null });
    callback?.();
    return true;
  }
  useSystemBack(leave);

  const receipt = { info, rootOrderId, goodsCode };
  return (
    <PageContainer title={t('printVoucher')} leftFunc={leave} style={s.bgColorGray}>
      <View style={s.room}>
        {/* The paper is wider than the screen: it lies below what shows. */}
        <View aria-hidden pointerEvents="none" style={s.below}>
          <VexaViewShot ref={paper} options={{ format: 'png', result: 'base64' }}>
            <Receipt {...receipt} sizeOf={convertPrintSize} />
          </VexaViewShot>
        </View>
        <ScrollView style={s.shown} contentContainerStyle={s.content}>
          <View style={s.sheet}>
            <Receipt {...receipt} sizeOf={onScreen} />
          </View>
        </ScrollView>
      </View>
      <View aria-live="polite" style={s.foot}>
        {hasFailed ? (
          <>
            <Text style={[s.fontTitle14, s.flex1]}>{t('imageGenerationFailedRetry')}</Text>
            <KivButton kind="second" title={t('retry')} contentContainerStyle={s.again} onPress={() => void start()} />
          </>
        ) : message === undefined ? (
          <>
            <VexaLoadingView color={colors.text2} />
            <Text style={s.fontSubtitle14}>{t('receiptPrinting')}</Text>
          </>
        ) : null}
      </View>
      <KivDialog
        show={message !== undefined}
        titleText={t('tips')}
        contentText={message}
        onlyConfirm
        confirmText={t('confirm')}
        // Nothing else prints a receipt later: once there is paper, it can be tried again here.
        onConfirm={hasFailed ? hideMessage : leave}
      />
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  room: { flex: 1, overflow: 'hidden' },
  below: { position: 'absolute', top: 0, left: 0 },
  shown: { flex: 1, backgroundColor: c.page },
  content: { alignItems: 'center', paddingVertical: 12 },
  sheet: { paddingVertical: 16, paddingHorizontal: 16, backgroundColor: '#FFFFFF' },
  foot: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
    backgroundColor: c.card,
  },
  again: { height: 44 },
}));
