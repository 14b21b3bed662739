/*
 * Fetches the bank's QR code for the order and shows it inside BankPayPage, which asks whether the
 * order has been paid. The code's state steers both: while it is undefined the box is busy, an
 * empty string shows the error with its reload, and only a real code makes isReady true.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Image, View } from 'react-native';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { dispatch } from '#/shell/store';
import type { PayPageProps } from '../payRecords';
import { BankPayPage, BankPayTip } from './BankPayPage';

/** The customer scans the bank's code with any app that pays. */
export default function CCBAggregatedPay(props: PayPageProps) {
  const s = useStyles();
  /** Empty when it can't be had, nothing while it is on its way. */
  const [qrCode, setQrCode] = useState<string>();
  const load = async () => {
    // Puts a retry back in the state of the first load: the error goes, and isReady is false until
    // a code is there.
    setQrCode(undefined);
    const order = await dispatch({ type: 'Pay/getPrePayOrder', payload: { orderNum: props.payInfo.orderNo } });
    // No order and an order without a code end alike, as the empty string.
    setQrCode(order?.paymentQrCode ?? '');
  };
  const loadFirst = useEffectEvent(load);
  useEffect(() => void loadFirst(), []);
  return (
    <BankPayPage {...props} title={t('peltoBankAggregat')} isReady={Boolean(qrCode)}>
      <View style={s.code} aria-busy={qrCode === undefined}>
        {qrCode === '' && <ErrorState onReload={() => void load()} />}
        {qrCode ? (
          <Image
            aria-label={t('peltoBankAggregat')}
            source={{ uri: `data:image/png;base64,${qrCode}` }}
            resizeMode="contain"
            style={s.picture}
          />
        ) : null}
      </View>
      <BankPayTip>{t('canUseCcbWechatCloudQuickpayAlipayScanPay')}</BankPayTip>
    </BankPayPage>
  );
}

const useStyles = makeStyles(() => ({
  code: { minWidth: 224, minHeight: 224, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 224, height: 224, borderRadius: 4, backgroundColor: '#FFFFFF' },
}));
