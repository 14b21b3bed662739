import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import { Text } from 'react-native';
import { useSystemBack } from '#/shell/useSystemBack';
import { KivButton } from '../button/KivButton';
import { Picture } from '../images/Picture';
import { makeStyles, useColors } from '../styles';
import { PageContainer } from './PageContainer';

interface Props {
  /** Whether it went well. */
  isDone: boolean;
  text: string;
  /** Says more about it, or why it went wrong. */
  detail?: string;
  buttonText: string;
  onPress: () => void;
}

/** A whole page that says what became of something, with one way on. Back takes it, too: none leads to a filed form. */
export function OutcomePage({ isDone, text, detail, buttonText, onPress }: Props) {
  const s = useStyles();
  const colors = useColors();
  const color = isDone ? colors.doneText : colors.actionText;
  const leave = () => {
    onPress();
    return true;
  };
  useSystemBack(leave);
  return (
    <PageContainer hideNavigationBar needScroll style={s.page}>
      <Picture source={isDone ? CircleCheck : CircleX} size={144} color={isDone ? colors.done : colors.action} />
      <Text role="heading" style={s.text}>
        {text}
      </Text>
      <Text style={s.detail}>{detail}</Text>
      <KivButton
        title={buttonText}
        contentContainerStyle={[s.button, { borderColor: color }]}
        textStyle={[s.fontTitle16, s.fontMedium, { color }]}
        onPress={onPress}
      />
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  page: { alignItems: 'center', paddingTop: 160, paddingHorizontal: 24, backgroundColor: c.card },
  text: { marginTop: 16, fontSize: 18, lineHeight: 26, textAlign: 'center', color: c.text },
  // As high without words.
  detail: {
    minHeight: 56,
    maxWidth: '80%',
    marginBottom: 71,
    paddingTop: 8,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
    color: c.text2,
  },
  button: { width: 342, maxWidth: '100%', height: 48, borderWidth: 1, borderRadius: 4, backgroundColor: c.card },
}));
