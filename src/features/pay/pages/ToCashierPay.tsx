/*
 * Has the native side draw a QR code from the order's number and shows it with the sum to pay. The
 * content is built from payInfo on each render, and a change of it has the code drawn anew; a
 * failed drawing leaves an empty string, which shows the error with a reload in place of the
 * picture and its caption. Nothing here asks whether the order has been paid, so the page stays
 * until the user goes back.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Image, StatusBar, Text, View } from 'react-native';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, px2dp } from '#/components/styles';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { AppLog } from '#/shell/log';
import { useSelect } from '#/shell/store';
import { useSystemBack } from '#/shell/useSystemBack';
import { orderNumberJson } from '../payInfoRules';
import type { ToCashierPayProps } from '../payRecords';
import { OrderNumber, PayAmount } from './PaySums';

const TAG = 'ToCashierPay';
/**
 * Both the width asked of the native side and the least size of the white box, so the layout keeps
 * its place while the code is being drawn.
 */
const CODE_SIZE = 240;

/** Shows the order as a code, with which the store's cashier finds it and takes the money. */
export default function ToCashierPay({ payInfo, callback }: ToCashierPayProps) {
  const s = useStyles();
  // Part of the card's top margin, since the page runs under the translucent status bar.
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  /** Empty when it can't be drawn, nothing while it is on its way. */
  const [qrCode, setQrCode] = useState<string>();
  const content = orderNumberJson(payInfo);
  useEffect(() => AppLog.i(TAG, '进入至收银台付款页面'), []);
  const draw = async () => {
    // Takes away the old picture or error, so the code of a former order isn't on show while the
    // new one is drawn.
    setQrCode(undefined);
    try {
      setQrCode(await KivNativeUtil.createQRCodeImage({ content, width: CODE_SIZE }));
    } catch (error) {
      // Caught here because the callers drop the promise with void, which would leave a rejection
      // unhandled.
      AppLog.e(TAG, error);
      setQrCode('');
    }
  };
  const drawFirst = useEffectEvent(draw);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another order has another code
  useEffect(() => void drawFirst(), [content]);

  // Serves the title bar and the system's back alike. A callback takes the place of the pop, so
  // whoever passes one must also see to it that the page closes.
  const goBack = () => {
    const isCalledBack = typeof callback === 'function';
    AppLog.i(TAG, `是否进行回调：${isCalledBack}`);
    if (isCalledBack) callback();
    else Actions.pop();
    // Marks the press as dealt with, as React Native's back handlers expect, so that the default
    // way back doesn't run as well.
    return true;
  };
  useSystemBack(goBack);
  return (
    <PageContainer
      title={t('goToCashier')}
      immerse
      titleStyle={s.title}
      leftFunc={goBack}
      needScroll
      style={s.bgColorGray}
    >
      <StatusBar barStyle="light-content" backgroundColor="transparent" translucent />
      <View style={s.ground} />
      <View style={[s.card, { marginTop: statusBarHeight + px2dp(44 + 24) }]}>
        <View style={s.head}>
          <OrderNumber orderNo={payInfo.orderNo} />
        </View>
        <View style={s.body}>
          <PayAmount payInfo={payInfo} />
          {qrCode === '' ? (
            <ErrorState onReload={() => void draw()} />
          ) : (
            <View style={s.code} aria-busy={qrCode === undefined}>
              {qrCode && <Image aria-label={t('scanQRCodeForPayment')} source={{ uri: qrCode }} style={s.img240} />}
            </View>
          )}
          {qrCode !== '' && <Text style={[s.fontTitle16, s.textCenter]}>{t('scanQRCodeForPayment')}</Text>}
        </View>
      </View>
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  title: { color: '#FFFFFF' },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, height: 390, backgroundColor: c.ink },
  card: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    marginBottom: 12,
    paddingHorizontal: 12,
  },
  head: {
    paddingHorizontal: 12,
    paddingVertical: 12,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: c.page,
  },
  body: {
    paddingVertical: 32,
    alignItems: 'center',
    gap: 24,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: c.card,
  },
  code: { minWidth: CODE_SIZE, minHeight: CODE_SIZE, padding: 8, borderRadius: 4, backgroundColor: '#FFFFFF' },
}));
