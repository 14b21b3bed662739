import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { PayPageProps } from '../payRecords';
import { BankPayPage, BankPayTip } from './BankPayPage';
import { WaitingPhone } from './WaitingPhone';

/** The bank's app needs a moment before there is anything to ask about, in ms. */
const START = 1000;

/** The customer pays in the bank's app. */
export default function CCBLifePay(props: PayPageProps) {
  const s = useCommonStyles();
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), START);
    return () => clearTimeout(timer);
  }, []);
  return (
    <BankPayPage {...props} title={t('jianHangShengHuoAppZhiFu')} isReady={isReady}>
      <WaitingPhone width={150} height={120} />
      <Text style={[s.fontTitle16, s.textCenter]}>{t('qingGuKeZaiJianHangShengHuoAppZhongWanChengZhiFu')}</Text>
      <BankPayTip>{t('dengDaiYongHuZhiFuZhong')}</BankPayTip>
    </BankPayPage>
  );
}
