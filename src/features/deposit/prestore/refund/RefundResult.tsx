/*
 * Shows fixed texts saying that a refund application has gone through and now waits for approval.
 * The page takes no props and makes no request, so whoever opens it must already know that the
 * application succeeded. Its two buttons are the ways out that it draws itself: one leads to the
 * home page, the other back to the prepayment list.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { backHomePage } from '#/features/home/homeNavigation';
import { ActionType } from '#/features/permissions/permissions';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';

/**
 * The close button pops to this route only if it is in the stack. When the page was reached
 * without the list beneath it, a single page is popped instead.
 */
const LIST = 'PrestoreOrderList';

/** A refund is asked for. */
export default function RefundResult() {
  const s = useStyles();
  const { done } = useColors();
  return (
    <PageContainer hideNavigationBar needScroll style={s.page}>
      <Picture source={CircleCheck} size={144} color={done} />
      <Text role="heading" style={s.text}>
        {t('refundApplicationSuccess')}
      </Text>
      <Text style={s.text}>{t('pendingApproval')}</Text>
      <View style={s.buttons}>
        <KivButton
          title={t('backToHome')}
          contentContainerStyle={[s.button, s.borderAllRed]}
          textStyle={s.fontRed16}
          onPress={() => backHomePage(ActionType.popTo)}
        />
        <KivButton
          kind="main"
          title={t('close')}
          contentContainerStyle={s.button}
          onPress={() => (Actions.has(LIST) ? Actions.popTo(LIST) : Actions.pop())}
        />
      </View>
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  page: { alignItems: 'center', paddingTop: 160, backgroundColor: c.card },
  text: { marginTop: 12, fontSize: 18, lineHeight: 26, color: c.text },
  buttons: { flexDirection: 'row', gap: 20, marginTop: 127 },
  button: { minWidth: 114, height: 40, paddingHorizontal: 12, borderRadius: 4 },
}));
