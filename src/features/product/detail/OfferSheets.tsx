/*
 * Lists in full the offers that the rows of the page only hint at: subsidies for old machines and
 * the activities of payment companies. Both exported lists take no props and read the detail state
 * themselves, so they can be put into any sheet. Payment offers come in two shapes, nested groups
 * drawn by `MainCard` or a plain list, and the nested one wins when it has entries. Small helpers
 * share the lines for dates and steps between the shapes.
 */
import { Text, View } from 'react-native';
import { errorIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { labelled, t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { useSelect } from '#/shell/store';
import type { Activity, MainActivity } from './productRecords';
import { useDetailState } from './useDetailState';

/**
 * A missing date leaves its side of the dash empty, so an activity with only a start still reads
 * as open at the end.
 */
const Duration = ({ from, to }: { from?: string; to?: string }) => {
  const s = useStyles();
  return <Text style={s.fontSubtitle14}>{`${labelled(t('eventDuration'))}${from ?? ''}-${to ?? ''}`}</Text>;
};

/**
 * Gives bare lines without a wrapper, so the gap of the surrounding view spaces them. A missing
 * list gives no lines. The text is also the key and should differ within one list.
 */
const Steps = ({ ladderList }: Pick<Activity, 'ladderList'>) => {
  const s = useStyles();
  return (ladderList ?? []).map(({ text }) => (
    <Text key={text} style={s.fontTitle14}>
      {`· ${text ?? ''}`}
    </Text>
  ));
};

/** The subsidies for old machines. */
export function OldToNewList() {
  const s = useStyles();
  // Without an offer this is undefined and nothing is drawn. Each activity shows only the first
  // step of its ladder, unlike the payment offers, which show them all.
  const activityList = useDetailState((state) => state.oldToNewPromoInfo?.activityList);
  return activityList?.map(({ activityName, startDate, endDate, ladderList }) => (
    <View key={`${activityName} ${startDate}`} style={[s.card, s.subsidy]}>
      <Text style={[s.fontTitle16, s.fontBold]}>{activityName}</Text>
      <Duration from={startDate} to={endDate} />
      {Boolean(ladderList?.length) && <Text style={s.fontTitle14}>{ladderList?.[0]?.text}</Text>}
    </View>
  ));
}

function RegisteredPrice({ price }: { price: MainActivity['skuLimitPrice'] }) {
  const s = useStyles();
  const colors = useColors();
  return (
    <>
      <Text style={s.fontTitle14}>{labelled(t('registeredPriceForPromotion')) + moneyText(price)}</Text>
      <View style={s.warning}>
        <Picture source={errorIcon} size={14} color={colors.attentionText} />
        <Text style={s.warningText}>{t('registeredPriceForPromotionTips')}</Text>
      </View>
    </>
  );
}

/**
 * Walks down three levels: the main activity, its groups, and the activities of each group with
 * their own dates and steps. Missing lists on the way count as empty, so the card then ends after
 * its head.
 */
function MainCard({ activity }: { activity: MainActivity }) {
  const s = useStyles();
  // The registered price needs both this business type and a price that is not absent or 0;
  // otherwise the price and its warning are left out together.
  const isNormal = useSelect((state) => state.Common.businessType) === 'normal';
  const { activityName, startTime, endTime, skuLimitPrice, groupList } = activity;
  return (
    <View style={s.card}>
      <Text style={[s.fontTitle16, s.fontBold]}>{activityName}</Text>
      <Duration from={startTime} to={endTime} />
      {isNormal && Boolean(skuLimitPrice) && <RegisteredPrice price={skuLimitPrice} />}
      {(groupList ?? []).map(({ groupName, activityList }) => (
        <View key={groupName} style={s.group}>
          <Text style={[s.deep, s.fontBold]}>{groupName}</Text>
          {(activityList ?? []).map((one) => (
            <View key={one.activityName} style={s.one}>
              <Text style={s.fontTitle14}>{one.activityName}</Text>
              <Duration from={one.startTime} to={one.endTime} />
              <Steps ladderList={one.ladderList} />
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

/** The offers of payment companies. */
export function ThirdPayList() {
  const s = useStyles();
  const groups = useDetailState((state) => state.thirdPayPromoInfoNew)?.mainActivityList;
  // Read before the early return below, because hooks must run in the same order at every draw.
  const plain = useDetailState((state) => state.thirdPayPromoInfo)?.activityList;
  if (groups?.length)
    return groups.map((activity) => (
      <MainCard key={`${activity.activityName} ${activity.startTime}`} activity={activity} />
    ));
  // Plain activities carry `startDate` and `endDate` where the grouped ones have `startTime` and
  // `endTime`, and they have no groups, hence a card of their own. Without either list the result
  // is an empty array.
  return (plain ?? []).map(({ activityName, startDate, endDate, ladderList }) => (
    <View key={`${activityName} ${startDate}`} style={s.card}>
      <Text style={[s.fontTitle16, s.fontBold]}>{activityName}</Text>
      <Duration from={startDate} to={endDate} />
      <Steps ladderList={ladderList} />
    </View>
  ));
}

/**
 * `subsidy` is applied after `card` in the style array, so its background replaces that of the
 * card.
 */
const useStyles = makeStyles((c) => ({
  card: { padding: 12, marginBottom: 12, gap: 6, borderRadius: 8, backgroundColor: c.field },
  subsidy: { backgroundColor: c.tint },
  group: { paddingTop: 10, marginTop: 4, gap: 8, borderTopWidth: 1, borderTopColor: c.line },
  one: { gap: 2 },
  deep: { fontSize: 14, lineHeight: 20, color: c.deep },
  warning: { flexDirection: 'row', alignItems: 'flex-start', gap: 6 },
  warningText: { flex: 1, fontSize: 12, lineHeight: 18, color: c.attentionText },
}));
