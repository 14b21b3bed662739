/*
 * Shows a sign-in code and follows what becomes of it after another device has scanned it.
 * Mounting dispatches a request for a code; the picture arrives through the store, while events
 * about it arrive through qrCodeCallback. Each event either sets the status, asks for a fresh code
 * or is logged. The status decides whether the code lies open or under a cover, and unmounting
 * ends the polling.
 */
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import Smartphone from 'lucide-react-native/icons/smartphone';
import { useEffect, useEffectEvent, useState } from 'react';
import { Image, StatusBar, Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { BarButton } from '#/components/page/NavigationBar';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaButton } from '#/kit/VexaButton';
import { Actions } from '#/shell/Actions';
import { AppLog } from '#/shell/log';
import { dispatch, useSelect } from '#/shell/store';
import { QR_CODE_SIZE, QR_CODE_STATUS_ENUM, QR_TYPE, qrReplyCodes } from '../loginTypes';
import type { QrCodeReport } from '../qrCodeLogin';

/**
 * The union of the values in the enum, so a status outside it does not compile.
 */
type Status = (typeof QR_CODE_STATUS_ENUM)[keyof typeof QR_CODE_STATUS_ENUM];

const { valid, wait, cancel } = QR_CODE_STATUS_ENUM;
/**
 * Replies that translate directly into a status. Partial makes a lookup yield undefined for the
 * others, which the callback needs to tell them apart. Expiry is left out because it leads to a
 * new request and not to a status.
 */
const statusByReply: Partial<Record<string, Status>> = {
  '0': wait,
  [qrReplyCodes.scanned]: wait,
  [qrReplyCodes.cancelled]: cancel,
};

/** Shows a code that the maker's shopping app scans to sign in here. */
export default function VexaMallScanCodeLoginView() {
  const s = useStyles();
  const colors = useColors();
  const qrCode = useSelect((state) => state.login.qrCode);
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  // Starts as valid although no code is there yet, so that the cover does not show while the first
  // one loads.
  const [qrCodeStatus, setQrCodeStatus] = useState<Status>(valid);

  // Serves the first load, an expired code and the refresh button alike. Each request carries the
  // callback through which its events come back.
  const getQrCode = () => {
    const payload = { qrCodeSize: QR_CODE_SIZE, qrType: QR_TYPE, callback: qrCodeCallback };
    dispatch({ type: 'login/getMallQrCode', payload });
  };
  // A report may come without data; the reply code is then an empty string.
  const qrCodeCallback = ({ type, data: { replyCode } = { replyCode: '' } }: QrCodeReport) => {
    // A newly fetched code is valid whatever its reply code says, which also takes the cover off
    // after a refresh.
    const status = type === 'getQrCodeFinish' ? valid : statusByReply[replyCode];
    // The comparison with undefined keeps this independent of the status values themselves. An
    // expired code is replaced without asking the user and the status stays as it was; anything
    // unknown is just logged.
    if (status !== undefined) setQrCodeStatus(status);
    else if (replyCode === qrReplyCodes.expired) getQrCode();
    else AppLog.e('扫码登录', JSON.stringify({ type, replyCode }));
  };

  // As an effect event it can be called from the mount effect without being a dependency, so a new
  // render does not request another code.
  const start = useEffectEvent(getQrCode);
  useEffect(() => {
    start();
    // Stops the polling when the page goes. The void drops the result of dispatch, as a cleanup
    // has nothing to return.
    return () => void dispatch({ type: 'login/exitQrCodeAuthPoll' });
  }, []);

  // A scanned code also changes the hint below the panel, from how to scan to a request not to
  // refresh the page.
  return (
    <View style={s.page}>
      <StatusBar barStyle="light-content" backgroundColor="transparent" translucent />
      <View style={s.band} />
      <View style={[s.bar, { marginTop: statusBarHeight }]}>
        <BarButton icon={ChevronLeft} label={t('back')} color="white" onPress={() => Actions.pop()} />
        <Text role="heading" aria-level={1} style={s.title}>
          {t('vexaLogin')}
        </Text>
      </View>
      <View style={s.panel}>
        <View style={s.head}>
          <Picture source={Smartphone} size={56} color={colors.text3} />
        </View>
        <View style={s.code}>
          {qrCode ? <Image aria-label={t('loginQrCode')} source={{ uri: qrCode }} style={s.picture} /> : null}
          {qrCodeStatus !== valid && <Outcome isScanned={qrCodeStatus === wait} onRefresh={getQrCode} />}
        </View>
      </View>
      <Text style={s.hint}>
        {qrCodeStatus === wait ? (
          t('doNotRefreshPage')
        ) : (
          <>
            {t('open')}
            <Text style={s.fontRed16}>{t('mobileVexa')}</Text>
            {t('scanQRCode')}
          </>
        )}
      </Text>
    </View>
  );
}

/** Covers a code that has done its work, or failed to. */
function Outcome({ isScanned, onRefresh }: { isScanned: boolean; onRefresh: () => void }) {
  // isScanned is true for the waiting status alone. Any other covered state shows the cross and
  // offers a refresh, while a scanned code offers none, as the sign-in is still to be confirmed.
  const s = useStyles();
  const colors = useColors();
  return (
    <View role="alert" style={s.outcome}>
      <Picture
        source={isScanned ? CircleCheck : CircleX}
        size={72}
        color={isScanned ? colors.doneText : colors.action}
      />
      <Text style={s.outcomeText}>{t(isScanned ? 'scanSuccess' : 'loginFailed')}</Text>
      {!isScanned && (
        <VexaButton contentContainerStyle={s.refresh} textStyle={s.fontWhite14} onPress={onRefresh}>
          {t('refresh')}
        </VexaButton>
      )}
    </View>
  );
}

/**
 * The dark band is positioned absolutely, so bar and panel lie over it. With a status bar of 24
 * the panel starts at 121 (24 + 44 + 53), and its upper 49 overlap the band's 170. The cover fills
 * the code's square in translucent white, which is why its text has a fixed dark colour and not
 * one from the theme.
 */
const useStyles = makeStyles((c) => ({
  page: { flex: 1, backgroundColor: c.card },
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 170, backgroundColor: c.ink },
  bar: { height: 44, flexDirection: 'row', alignItems: 'center' },
  title: { fontSize: 22, lineHeight: 30, fontWeight: '600', color: '#FFFFFF' },
  panel: {
    width: 318,
    height: 447,
    marginTop: 53,
    alignSelf: 'center',
    alignItems: 'center',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: c.line,
    backgroundColor: c.card,
  },
  head: { height: 134, justifyContent: 'center' },
  // A code is read best on white, in both themes.
  code: { width: 238, height: 238, backgroundColor: '#FFFFFF' },
  picture: { width: 238, height: 238 },
  outcome: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    backgroundColor: 'rgba(255,255,255,0.9)',
  },
  outcomeText: { fontSize: 22, lineHeight: 30, fontWeight: '600', color: '#262626' },
  refresh: { width: 90, height: 30, borderRadius: 4, backgroundColor: c.action },
  hint: { marginTop: 16, marginHorizontal: 24, fontSize: 16, lineHeight: 24, textAlign: 'center', color: c.text },
}));
