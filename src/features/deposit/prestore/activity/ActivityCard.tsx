/*
 * Shows one activity of the list with its picture, name, period and a foot that tells whether
 * customers can pay yet. The same content is wrapped in one of two ways: as a plain view while the
 * activity is still to come, or as a touchable that calls onOpen. What opening means is left to
 * the list.
 */
import Flame from 'lucide-react-native/icons/flame';
import { Text, View } from 'react-native';
import { RowTouchable } from '#/components/button/RowTouchable';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { PrestorePicture } from '../PrestorePicture';
import type { PrestoreActivity } from '../prestoreRecords';
import { isToCome, periodOf } from './activityTime';

/** An activity among others. It opens once customers can pay under it. */
export function ActivityCard({ activity, onOpen }: { activity: PrestoreActivity; onOpen: () => void }) {
  const s = useStyles();
  const { deep } = useColors();
  // Built before the choice of wrapper, so both kinds of card look alike. In the foot, the empty
  // view takes the tag's place: with space-between, a single child would move to the left edge.
  const content = (
    <>
      <View style={s.head}>
        <PrestorePicture />
        <View style={s.words}>
          <Text numberOfLines={2} style={s.name}>
            {activity.name}
          </Text>
          <Text style={s.fontSubtitle14}>{periodOf(activity)}</Text>
        </View>
        <View aria-hidden style={s.mark}>
          <Picture source={Flame} size={14} color={deep} />
        </View>
      </View>
      <View style={s.foot}>
        {isToCome(activity) ? (
          <>
            <View />
            <Text style={[s.box, s.toCome]}>{t('comingSoon')}</Text>
          </>
        ) : (
          <>
            <View style={s.tag}>
              <Picture source={Flame} size={14} color={deep} />
              <Text style={s.tagWord}>{t('hotActivity')}</Text>
            </View>
            <Text style={[s.box, s.now]}>{t('prestoreNow')}</Text>
          </>
        )}
      </View>
    </>
  );
  // Without a touchable there is nothing to press, so onOpen can't run for an activity that is
  // still to come.
  if (isToCome(activity)) return <View style={s.card}>{content}</View>;
  return (
    <RowTouchable style={s.card} onPress={onOpen}>
      {content}
    </RowTouchable>
  );
}

/**
 * The corner mark lies over the head and takes no room there. The words keep clear of it by their
 * own padding: 12 from the head and 16 here make 28, the width of the mark. The head grows, so in
 * a card that is stretched the foot stays at the bottom.
 */
const useStyles = makeStyles((c) => ({
  card: { flex: 1, borderRadius: 8, backgroundColor: c.card, overflow: 'hidden' },
  head: { flexGrow: 1, flexDirection: 'row', gap: 12, padding: 12 },
  words: { flex: 1, minWidth: 0, minHeight: 72, justifyContent: 'space-between', gap: 4, paddingRight: 16 },
  name: { fontSize: 16, lineHeight: 22, fontWeight: '500', color: c.text },
  mark: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 28,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: 8,
    backgroundColor: c.tint,
  },
  foot: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
  tag: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  tagWord: { fontSize: 14, lineHeight: 20, color: c.actionText },
  box: {
    paddingVertical: 5,
    paddingHorizontal: 12,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: '500',
    borderWidth: 1,
    borderRadius: 4,
  },
  now: { color: c.actionText, borderColor: c.action },
  toCome: { color: c.attentionText, borderColor: c.attentionTint, backgroundColor: c.attentionTint },
}));
