/*
 * Tells whether an order went through and sends the user on accordingly. The single flag
 * submitSuccess picks sign, colours, texts and the way out. The page's back button, the system's
 * back and the button below all run through leave, so the rule of where to go stands in one place.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { backToWork } from '#/shell/openHome';
import { useSystemBack } from '#/shell/useSystemBack';

/** What came of an order. After a success every way back leads past the form, which would make it once more. */
export default function RenewSuccessView({ submitSuccess }: { submitSuccess: boolean }) {
  const s = useStyles();
  const { done, doneText, action, actionText } = useColors();
  // A failure takes off just this page, back to what lies beneath. A success returns to the
  // trade-in home, but only if that is among the open pages; an order begun from elsewhere ends at
  // backToWork instead.
  function leave(): void {
    if (!submitSuccess) Actions.pop();
    else if (Actions.has('OldToNew')) Actions.popTo('OldToNew');
    else backToWork();
  }
  const leaveBySystem = () => {
    leave();
    // By React Native's convention for the back press, true says that it has been dealt with;
    // otherwise the default step back would follow on top of leave.
    return true;
  };
  useSystemBack(leaveBySystem);
  // Border and words of the button take the text shade, while the large sign takes the plain done
  // or action colour.
  const color = submitSuccess ? doneText : actionText;
  return (
    <PageContainer title={t('oldForNew')} leftFunc={leave} needScroll style={s.bgColorWhite}>
      <View style={s.page}>
        <Picture source={submitSuccess ? CircleCheck : CircleX} size={143} color={submitSuccess ? done : action} />
        <View style={s.texts}>
          <Text role="heading" style={s.text}>
            {t(submitSuccess ? 'submitRecycleOrderSuccess' : 'orderSubmissionFailed')}
          </Text>
          <Text style={s.text}>{t(submitSuccess ? 'waitStaffVisitCheck' : 'pleaseReorder')}</Text>
        </View>
        <KivButton
          title={t(submitSuccess ? 'gotIt' : 'reorder')}
          contentContainerStyle={[s.button, { borderColor: color }]}
          textStyle={[s.fontTitle16, s.fontMedium, { color }]}
          onPress={leave}
        />
      </View>
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  page: { paddingTop: 64, paddingBottom: 24, paddingHorizontal: 24, alignItems: 'center' },
  texts: { marginTop: 24, marginBottom: 64, gap: 4 },
  text: { fontSize: 18, lineHeight: 26, fontWeight: '600', textAlign: 'center', color: c.text },
  button: { minWidth: 200, height: 44, borderRadius: 4, borderWidth: 1, backgroundColor: c.card },
}));
