/*
 * Tells staff that the check-in went through and leads them to the entry page. The left icon is
 * hidden, and the button and the handler given to useBack both run backToHub. That pops to the hub
 * with a new reload id or, where no hub is open, puts the hub in place of this page.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useBack } from '../gifts/useBack';
import { backToHub } from './backToHub';

export default function CheckInSuccessView() {
  const s = useStyles();
  const { done } = useColors();
  // The same function as on the button, so that both ways out end on the hub.
  useBack(backToHub);
  return (
    <PageContainer hideLeftIcon navigationBarStyle={s.bar} needScroll style={s.bgColorWhite}>
      <View style={s.page}>
        <Picture source={CircleCheck} size={144} color={done} />
        <Text role="heading" style={[s.fontTitle18, s.fontMedium, s.text]}>
          {t('checkInSuccess')}
        </Text>
        <KivButton title={t('back')} contentContainerStyle={s.back} textStyle={s.fontRed16} onPress={backToHub} />
      </View>
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { borderBottomWidth: 0 },
  page: { paddingTop: 80, paddingBottom: 24, alignItems: 'center' },
  text: { marginTop: 19, marginBottom: 168 },
  back: {
    width: 144,
    height: 40,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: c.action,
    backgroundColor: c.card,
  },
}));
