/*
 * Shows whether messages are unread and opens the message centre on a press. The notice comes from
 * the prop or, if that is left out, from the NewHome state; from it follows whether the card is
 * drawn and with which texts. openMessages also asks for the notice again through a page waiter,
 * since it may be out of date after a visit.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { pageWaiter } from '#/shell/pageWaiter';
import { dispatch, useSelect } from '#/shell/store';

interface Props {
  /** Whether messages are unread, none until that is known. Left out, the configurable home's is taken. */
  unreadMessageNotice?: unknown;
  /** Keeps the card's place until that is known. */
  isWaiting?: boolean;
}

/** Opens the messages. Whoever comes back may have read them. */
export function openMessages(): void {
  // Made before the push, while the page that is being left still stands in front.
  const whenOnTop = pageWaiter();
  Actions.push({ routeName: 'MessageCenter' });
  whenOnTop(() => void dispatch({ type: 'NewHome/fetchMessageNotice' }));
}

/** Tells whether there are new messages, and opens them. */
export function NewMessages({ unreadMessageNotice, isWaiting = false }: Props) {
  const s = useStyles();
  const colors = useColors();
  const ownNotice = useSelect((state) => state.NewHome.unreadMessageNotice);
  // Only undefined falls back to the store. A null from the caller stays null, so with null given
  // and true in the store nothing is drawn; the ?? operator would show the store's value instead.
  const notice = unreadMessageNotice === undefined ? ownNotice : unreadMessageNotice;
  // Comes before the check for null: an unknown notice would otherwise remove the card and let the
  // content below move up.
  if (isWaiting) {
    return (
      <View aria-busy style={[s.card, s.awaited]}>
        <PlaceholderBlock style={s.titleBlock} />
        <PlaceholderBlock style={s.lineBlock} />
      </View>
    );
  }
  // False is an answer and goes on to the text for no unread messages; only a notice that isn't
  // known hides the card.
  if (notice === null || notice === undefined) return null;
  // The notice may be of any type and counts by its truthiness. Boolean() keeps a falsy value such
  // as 0 from being rendered outside a Text, which React Native doesn't allow.
  return (
    <KivTouchableOpacity style={s.card} onPress={openMessages}>
      <View style={s.head}>
        <Text style={s.title}>{t('latestNews')}</Text>
        {Boolean(notice) && (
          <>
            <Text style={s.fontSubtitle14}>{t('newMessages')}</Text>
            <View style={s.dot} />
            <Picture source={ChevronRight} size={16} color={colors.text3} />
          </>
        )}
      </View>
      <View style={s.body}>
        <Picture source={MessageSquareText} size={20} color={colors.text2} />
        <Text numberOfLines={1} style={[s.fontTitle14, s.flex1]}>
          {t(notice ? 'newMessagesArrived' : 'noUnreadMessages')}
        </Text>
      </View>
    </KivTouchableOpacity>
  );
}

/**
 * The awaited height of 80 is that of the full card: padding 12, title 24, gap 12, a body row of
 * 20 and padding 12. Whoever changes one of these must change it too.
 */
const useStyles = makeStyles((c) => ({
  card: { marginHorizontal: 12, marginTop: 16, padding: 12, gap: 12, borderRadius: 8, backgroundColor: c.card },
  /** As high as with its texts. */
  awaited: { height: 80, gap: 0, justifyContent: 'space-between', paddingVertical: 16 },
  titleBlock: { width: 64, height: 16 },
  lineBlock: { width: 160, height: 14 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { flex: 1, fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: c.mark },
  body: { flexDirection: 'row', alignItems: 'center', gap: 8 },
}));
