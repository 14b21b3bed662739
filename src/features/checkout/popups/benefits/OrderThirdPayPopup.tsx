/*
 * Shows payment activities with their ladders as tiers to press, and on the other side the
 * activities that can't be used, each with its reason. It holds no state: a press reports the
 * activity and ladder together, and the parent answers with new data. Confirming passes nothing
 * on, so the parent must already know the choice from those presses.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { ThirdPayActivity, ThirdPayInfo, ThirdPayLadder } from '../../thirdPayRecords';
import { Cards } from '../PopupTabs';
import { ThirdPayFrame } from './ThirdPayFrame';
import { ThirdPayTier } from './ThirdPayTier';
import { WarningLine } from './WarningLine';

interface Props {
  /**
   * Both lists are read through it with optional chaining, so null hands Cards no items.
   */
  thirdPayInfoVo?: ThirdPayInfo | null;
  /** Switches a ladder on or off. */
  onSelect?: (choice: { selectedItem: ThirdPayActivity; selectedLadderItem: ThirdPayLadder }) => void;
  onSubmit?: () => void;
  onHide?: () => void;
}

/** One ladder of one activity that a way to pay offers. */
export function OrderThirdPayPopup({ thirdPayInfoVo, onSelect, onSubmit, onHide }: Props) {
  const s = useStyles();
  // Spread into both lists, so they share the key and the text for an empty list.
  const list = {
    keyOf: ({ activityCode }: ThirdPayActivity) => activityCode,
    empty: t('noThirdPartyPaymentActivity'),
  };
  return (
    <ThirdPayFrame
      onHide={onHide}
      onConfirm={onSubmit}
      available={
        <Cards {...list} items={thirdPayInfoVo?.availableActivityVoList}>
          {(activity) => (
            <View style={s.card}>
              <Text style={[s.fontTitle16, s.fontMedium]}>{activity.activityName}</Text>
              <View style={s.tiers}>
                {activity.ladderList?.map((ladder) => (
                  <ThirdPayTier
                    key={ladder.id}
                    activity={activity}
                    ladder={ladder}
                    onPress={() => onSelect?.({ selectedItem: activity, selectedLadderItem: ladder })}
                  />
                ))}
              </View>
            </View>
          )}
        </Cards>
      }
      unavailable={
        <Cards {...list} items={thirdPayInfoVo?.unAvailableActivityVoList}>
          {({ activityName, missReason }) => (
            <View style={s.lost}>
              <Text style={s.lostName}>{activityName}</Text>
              <WarningLine text={missReason} />
            </View>
          )}
        </Cards>
      }
    />
  );
}

/**
 * The unusable card clips its children, because the name paints a background of its own that would
 * otherwise cover the rounded corners. The tint shows only around the reason below.
 */
const useStyles = makeStyles((c) => ({
  card: { padding: 12, borderRadius: 8, backgroundColor: c.card },
  tiers: { gap: 8, marginTop: 12 },
  lost: { overflow: 'hidden', borderRadius: 8, backgroundColor: c.tint },
  lostName: {
    padding: 12,
    fontSize: 16,
    lineHeight: 24,
    fontWeight: '500',
    color: c.text,
    backgroundColor: c.card,
  },
}));
