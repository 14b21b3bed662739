/*
 * Tells that the payment went through and offers the ways on from there. The navigation bar is
 * hidden, so the page is left by one of its two buttons or by the system's back. That back press
 * is caught and leads to `backToWork` instead of the page beneath, while the buttons lead to the
 * home page and to the orders.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { backHomePage } from '#/features/home/homeNavigation';
import { t } from '#/i18n/i18n';
import { backToWork } from '#/shell/openHome';
import { useSystemBack } from '#/shell/useSystemBack';
import { showOrders } from './afterPay';

/** The customer has paid. */
export default function OrderPaySuccessView() {
  const s = useStyles();
  const colors = useColors();
  useSystemBack(() => {
    backToWork();
    // Marks the press as dealt with, as React Native's back handlers do, so that the usual step
    // back doesn't follow.
    return true;
  });
  return (
    <PageContainer hideNavigationBar needScroll style={s.page}>
      <Picture source={CircleCheck} size={144} color={colors.done} />
      <Text role="heading" style={[s.fontTitle18, s.fontBold]}>
        {t('orderPaymentSuccess')}
      </Text>
      <View style={s.buttons}>
        <KivButton
          title={t('backToHome')}
          style={s.flex1}
          contentContainerStyle={[s.button, s.outlined]}
          textStyle={s.fontRed16}
          onPress={() => backHomePage()}
        />
        <KivButton
          kind="main"
          title={t('viewOrder')}
          style={s.flex1}
          contentContainerStyle={s.button}
          onPress={() => void showOrders()}
        />
      </View>
    </PageContainer>
  );
}

/**
 * The buttons share their row equally; the row fills a narrow screen and stops at 400 on a wide
 * one, where the page centres it.
 */
const useStyles = makeStyles((c) => ({
  page: { alignItems: 'center', gap: 16, paddingTop: 160, paddingHorizontal: 24, backgroundColor: c.card },
  buttons: { width: '100%', maxWidth: 400, flexDirection: 'row', gap: 12, marginTop: 56 },
  button: { height: 48 },
  outlined: { borderWidth: 1, borderColor: c.action, borderRadius: 4, backgroundColor: c.card },
}));
