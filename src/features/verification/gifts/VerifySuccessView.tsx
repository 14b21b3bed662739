/*
 * Tells that the gifts of a receipt went out and leads on to the next one. The button and the back
 * handling share `toNextReceipt`, so both ways off the page end alike.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { StatusBar, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { toNextReceipt } from './toNextReceipt';
import { useBack } from './useBack';

export default function VerifySuccessView() {
  const s = useStyles();
  const { done } = useColors();
  // The form was replaced by this page when it succeeded, so there is no form below to go back to;
  // `useBack` gets the way onward instead. The bar's left icon is hidden, which leaves the button
  // as the way out drawn on the page.
  useBack(toNextReceipt);
  return (
    <PageContainer hideLeftIcon navigationBarStyle={s.bar} needScroll style={s.bgColorWhite}>
      <StatusBar translucent barStyle="dark-content" backgroundColor="transparent" />
      <View style={s.page}>
        <Picture source={CircleCheck} size={143} color={done} />
        <Text role="heading" style={[s.fontTitle16, s.fontBold, s.text]}>
          {t('giftVerificationSuccess')}
        </Text>
        <KivButton title={t('back')} contentContainerStyle={s.back} textStyle={s.fontRed16} onPress={toNextReceipt} />
      </View>
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { borderBottomWidth: 0 },
  page: { paddingTop: 100, paddingBottom: 24, alignItems: 'center' },
  text: { marginTop: 12, marginBottom: 100 },
  back: {
    height: 48,
    paddingHorizontal: 48,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: c.action,
    backgroundColor: c.card,
  },
}));
