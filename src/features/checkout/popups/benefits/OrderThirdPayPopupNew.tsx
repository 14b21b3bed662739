/*
 * Shows payment activities as a tree: main activity, group, activity, ladder. Pressing a group or
 * a ladder changes nothing here; it builds a proposal for the whole choice and sends it to the
 * parent, whose new data then redraws the marks. On each render updateTreeSelection prepares the
 * usable tree, and that same tree is both displayed and submitted. Unusable activities are listed
 * with a reason, per group if they have groups.
 */
import WalletCards from 'lucide-react-native/icons/wallet-cards';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { ActivityGroup, MainActivity, ThirdPayInfo } from '../../thirdPayRecords';
import { ChoiceMark } from '../ChoiceMark';
import { Cards } from '../PopupTabs';
import { ThirdPayFrame } from './ThirdPayFrame';
import { ThirdPayTier } from './ThirdPayTier';
import { proposeGroup, proposeLadder, titleOf, updateTreeSelection } from './thirdPayTree';
import { WarningLine } from './WarningLine';

/**
 * The shape that both kinds of press send. A proposal replaces the earlier choice as a whole and
 * isn't a change to a single entry.
 */
type Propose = (choice: { mainActivityList: MainActivity[] | null }) => void;

interface Props {
  /**
   * Only the usable list goes through updateTreeSelection; the unusable one is drawn as it comes.
   */
  thirdPayInfoVo?: ThirdPayInfo | null;
  /** Gets a choice to be checked; null takes the whole choice back. */
  onSelect?: Propose;
  /** Gets all activities with what is chosen of them. */
  onSubmit?: (activities: MainActivity[]) => void;
  onHide?: () => void;
}

/** One group of activities that ways to pay offer. The gateway judges every choice. */
export function OrderThirdPayPopupNew({ thirdPayInfoVo, onSelect, onSubmit, onHide }: Props) {
  const s = useStyles();
  // Confirming submits this very value, so what is sent matches what was last drawn. Without any
  // data it is an empty list, and confirming submits that.
  const available = updateTreeSelection(thirdPayInfoVo?.availableMainActivityVoList ?? []);
  // Both lists use the main activity's code as key. Groups, activities and ladders have keys of
  // their own, which need to be unique only among their siblings.
  const list = {
    keyOf: ({ mainActivityCode }: MainActivity) => mainActivityCode,
    empty: t('noThirdPartyPaymentActivity'),
  };
  return (
    <ThirdPayFrame
      onHide={onHide}
      onConfirm={() => onSubmit?.(available)}
      available={
        <Cards {...list} items={available}>
          {(main) => (
            <View style={s.card}>
              <Title main={main} />
              {main.groupActivityVoList?.map((group) => (
                <Group key={group.groupActivityCode} main={main} group={group} onSelect={onSelect} />
              ))}
            </View>
          )}
        </Cards>
      }
      unavailable={
        <Cards {...list} items={thirdPayInfoVo?.unAvailableMainActivityVoList}>
          {(main) => (
            <View style={[s.card, !main.groupActivityVoList?.length && s.lost]}>
              <Title main={main} isOff />
              {main.groupActivityVoList?.length ? (
                main.groupActivityVoList.map(({ groupActivityCode, groupActivityName, unavailableReason }) => (
                  <View key={groupActivityCode} style={[s.group, s.lost]}>
                    <Text style={[s.groupHead, s.groupName]}>{groupActivityName}</Text>
                    <WarningLine text={unavailableReason} />
                  </View>
                ))
              ) : (
                <WarningLine text={main.missReason} />
              )}
            </View>
          )}
        </Cards>
      }
    />
  );
}

/**
 * With isOff just the icon turns grey; the text keeps its colour.
 */
function Title({ main, isOff }: { main: MainActivity; isOff?: boolean }) {
  const s = useStyles();
  const colors = useColors();
  return (
    <View style={s.title}>
      <Picture source={WalletCards} size={24} color={isOff ? colors.text3 : colors.actionText} />
      <Text style={s.titleText}>{titleOf(main)}</Text>
    </View>
  );
}

/**
 * A press on the head proposes the group, a press on a tier proposes that ladder inside it. Both
 * need main as well, since the proposal is built from the main activity downwards. The tiers lie
 * outside the head's touchable, so pressing one doesn't also press the group.
 */
function Group({ main, group, onSelect }: { main: MainActivity; group: ActivityGroup; onSelect?: Propose }) {
  const s = useStyles();
  // A missing flag counts as not selected, which keeps aria-checked a real boolean. A read-only
  // group has a dead head and a mark that is off.
  const { groupActivityName, selected = false, readOnly } = group;
  return (
    <View style={[s.group, selected && s.chosen]}>
      <KivTouchableOpacity
        role="checkbox"
        aria-checked={selected}
        disabled={readOnly}
        style={s.groupHead}
        onPress={() => onSelect?.({ mainActivityList: proposeGroup(main, group) })}
      >
        <Text style={s.groupName}>{groupActivityName}</Text>
        <ChoiceMark isChosen={selected} isOff={readOnly} />
      </KivTouchableOpacity>
      {group.activityVoList?.map((activity) => (
        <View key={activity.activityCode} style={s.activity}>
          <Text style={s.fontTitle14}>{activity.activityName}</Text>
          {activity.ladderList?.map((ladder) => (
            <ThirdPayTier
              key={ladder.id}
              activity={activity}
              ladder={ladder}
              onPress={() => onSelect?.({ mainActivityList: proposeLadder(main, group, activity, ladder) })}
            />
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * An unusable main activity without groups is tinted as a whole and shows its own missReason. With
 * groups the card stays plain and each group is tinted with its own unavailableReason: two groups
 * give two warning lines. The chosen style changes only the border colour and must follow group in
 * the style array to win.
 */
const useStyles = makeStyles((c) => ({
  card: { gap: 8, padding: 12, borderRadius: 8, backgroundColor: c.card },
  lost: { backgroundColor: c.tint },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  titleText: { flex: 1, fontSize: 12, lineHeight: 18, color: c.text },
  group: { overflow: 'hidden', borderWidth: 1, borderColor: c.line, borderRadius: 4 },
  chosen: { borderColor: c.action },
  groupHead: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: c.tint,
  },
  groupName: { flex: 1, fontSize: 14, lineHeight: 20, fontWeight: '500', color: c.text },
  activity: { gap: 8, padding: 12, borderTopWidth: 1, borderTopColor: c.line },
}));
