/*
 * Shows the chosen subsidy and, beneath it, the store's first activity with its first ladder. It
 * only reads the shared oldToNew state: the order page asks for the activities when it opens, and
 * they appear here once they are in. The two presses in the head change nothing themselves but
 * open further pages, one for the subsidy and one for more activities.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { useSelect } from '#/shell/store';
import { LadderBox } from '../activities/LadderBox';

/** What the customer gets on top of the price: the chosen subsidy, and what the store gives. */
export function SubsidyBand() {
  const s = useStyles();
  const { actionText, text3 } = useColors();
  // Before a choice activityName is '' and not undefined, which is why the prompt below hangs on
  // || and would not appear with ??.
  const { activityName, oldToNewActivities } = useSelect((state) => state.oldToNew);
  // The activities are null after a failed question and [] while one is under way or when there
  // are none. All three leave first undefined, and the lower part stays away.
  const [first] = oldToNewActivities ?? [];
  // The lower part hangs on the ladder, so an activity without one does not show its name either.
  const ladder = first?.ladderList?.[0];
  return (
    <View style={s.band}>
      <View style={s.head}>
        <KivTouchableOpacity timeOut={500} style={s.title} onPress={() => Actions.push({ routeName: 'RenewActivity' })}>
          <Text style={[s.fontTitle16, s.fontBold]}>{t('refreshSubsidyActivity')}</Text>
          <Text numberOfLines={1} style={s.chosen}>
            {activityName || t('pleaseSelect')}
          </Text>
          <Picture source={ChevronRight} size={16} color={text3} />
        </KivTouchableOpacity>
        <KivTouchableOpacity
          role="link"
          timeOut={500}
          style={s.more}
          onPress={() => Actions.push({ routeName: 'RenewActivityList' })}
        >
          <Text style={s.fontRed14}>{t('moreActivities')}</Text>
          <Picture source={ChevronRight} size={14} color={actionText} />
        </KivTouchableOpacity>
      </View>
      {ladder && (
        <View style={s.activity}>
          <Text numberOfLines={1} style={s.fontSubtitle14}>
            {first.activityName}
          </Text>
          <LadderBox ladder={ladder} />
        </View>
      )}
    </View>
  );
}

/**
 * Title and chosen name take the free width, so a long name is cut to one line instead of pushing
 * the link to more activities off the row.
 */
const useStyles = makeStyles((c) => ({
  band: { backgroundColor: c.card },
  head: { minHeight: 48, flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 12 },
  chosen: { flex: 1, fontSize: 14, lineHeight: 20, color: c.text2 },
  more: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 2, paddingHorizontal: 12 },
  activity: { gap: 8, paddingHorizontal: 12, paddingBottom: 12 },
}));
