/*
 * Lays out a full-page notice of success: a check mark, a title, a tip and two buttons. It keeps
 * no state and does not navigate; the caller supplies the texts and decides through onHome and
 * onView where the buttons lead.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';

/**
 * Both texts are shown as they come, so the caller translates them; only the button labels are
 * translated here.
 */
interface Props {
  title: string;
  tip: string;
  onHome: () => void;
  onView: () => void;
}

/** A whole page: the order is there, and what comes next. */
export function SubmittedNews({ title, tip, onHome, onView }: Props) {
  const s = useStyles();
  const colors = useColors();
  // The navigation bar is hidden, so the two buttons are the ways on that this layout draws. The
  // back key is the caller's to handle, as OrderResultView does.
  return (
    <PageContainer hideNavigationBar hasBottomTabBar style={s.page}>
      <Picture source={CircleCheck} size={144} color={colors.done} />
      <Text role="heading" style={s.title}>
        {title}
      </Text>
      <Text style={s.tip}>{tip}</Text>
      <View style={s.buttons}>
        <KivButton
          title={t('backToHome')}
          contentContainerStyle={[s.button, s.second]}
          textStyle={s.fontRed14}
          onPress={onHome}
        />
        <KivButton
          title={t('viewOrder')}
          contentContainerStyle={[s.button, s.bgColorRed]}
          textStyle={s.fontWhite14}
          onPress={onView}
        />
      </View>
    </PageContainer>
  );
}

/**
 * The button widths are fixed: two of 144 with a gap of 24 take 312, or 336 with the side padding.
 */
const useStyles = makeStyles((c) => ({
  page: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12, backgroundColor: c.card },
  title: { marginTop: 12, fontSize: 18, lineHeight: 26, fontWeight: '600', textAlign: 'center', color: c.text },
  tip: { marginTop: 12, fontSize: 14, lineHeight: 20, textAlign: 'center', color: c.text2 },
  buttons: { flexDirection: 'row', gap: 24, marginTop: 80 },
  button: { width: 144, height: 40, borderRadius: 4 },
  second: { borderWidth: 1, borderColor: c.action, backgroundColor: c.card },
}));
