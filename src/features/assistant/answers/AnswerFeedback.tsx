/*
 * Draws two thumbs and turns a press into a request with the staff member's new opinion. The
 * opinion itself lives in the message that the parent passes in, not here. A press works out the
 * next opinion from it, dispatches that, and hands it to onFeedback from the callback, so the
 * thumbs change colour once the parent has put it into the message.
 */
import ThumbsDown from 'lucide-react-native/icons/thumbs-down';
import ThumbsUp from 'lucide-react-native/icons/thumbs-up';
import { View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { dispatch } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import type { AnswerOpinion, ChatMessage } from '../chat/messages';

const opinions = [
  { kind: 'thumbsUp', icon: ThumbsUp, name: 'answerHelpful' },
  { kind: 'thumbsDown', icon: ThumbsDown, name: 'answerNotHelpful' },
] as const;

interface Props {
  message: ChatMessage;
  onFeedback: (id: string, state: AnswerOpinion) => void;
}

/** What staff think of an answer. A second press takes it back. */
export function AnswerFeedback({ message: { id, reqId, traceId, state }, onFeedback }: Props) {
  const s = useStyles();
  const c = useColors();
  const alone = useAlone();
  const aiFeedBack = (kind: AnswerOpinion) =>
    alone(async () => {
      // Pressing the thumb that is already chosen gives '', which sends up 0 and down 0; pressing
      // the other gives, say, up 0 and down 1. The two flags are never both 1.
      const next = state === kind ? '' : kind;
      const [up, down] = [next === 'thumbsUp' ? 1 : 0, next === 'thumbsDown' ? 1 : 0] as const;
      await dispatch({
        type: 'MirekMiniApp/aiFeedBack',
        params: { traceId, reqId: reqId || id, up, down },
        // Left to the callback so that a refused request leaves the shown opinion as it was.
        callBack: () => onFeedback(id, next),
      });
    });
  return (
    <View style={s.marks}>
      {opinions.map(({ kind, icon, name }) => (
        <KivTouchableOpacity
          key={kind}
          aria-label={t(name)}
          aria-pressed={state === kind}
          hitSlop={8}
          isNeedTimeOut={false}
          onPress={() => aiFeedBack(kind)}
        >
          <Picture source={icon} size={18} color={state === kind ? c.actionText : c.text2} />
        </KivTouchableOpacity>
      ))}
    </View>
  );
}

const useStyles = makeStyles(() => ({ marks: { flexDirection: 'row', gap: 20, marginTop: 12 } }));
