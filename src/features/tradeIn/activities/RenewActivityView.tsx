/*
 * Lets the user pick at most one subsidy activity for an order, or none. The activities are loaded
 * for the district in the shared recycling region, while the pick starts from the one already in
 * the store and lives in this page until it is confirmed. Confirming writes it to the store and
 * goes back; leaving in another way changes nothing there. A second piece of local state holds the
 * activity whose details are open, independent of the pick.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { CheckMark } from '#/components/form/CheckMark';
import { ErrorState, ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { useDetail } from '#/components/page/useDetail';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { recycleRegion } from '../recycleState';
import type { SubsidyActivity } from '../tradeInRecords';
import { getActivity } from '../tradeInService';
import { ActivitySheet, periodOf } from './ActivitySheet';

/**
 * Takes a whole activity or the empty object that stands for no choice. With the empty object the
 * token, id and name all become empty strings, so confirming without a choice clears an earlier
 * one. The defaults step in for undefined only, not for null.
 */
function keep(activity: Partial<SubsidyActivity>): void {
  const { promotionTokenId = '', id: activityId = '', name: activityName = '' } = activity;
  dispatch({ type: 'oldToNew/setPromotionTokenId', promotionTokenId, activityId, chosenActivity: activity });
  dispatch({ type: 'oldToNew/setActivityName', activityName });
  // Comes after both dispatches, so the page that appears again already finds the new choice in
  // the store.
  Actions.pop();
}

/** The subsidies that a customer can have with an order, of which one is chosen. */
export default function RenewActivityView({ from }: { from?: string }) {
  const s = useStyles();
  // The function runs on the first render only. Later changes in the store don't overwrite what
  // the user has ticked here.
  const [chosen, setChosen] = useState(() => getStore().getState().oldToNew.chosenActivity);
  const [shown, setShown] = useState<SubsidyActivity>();
  const { districtRegionCode: regionCode } = useSelect(recycleRegion);
  // The order page named here asks for type 1, and every other origin, including none, for type 0.
  // The district code is the finest part of the region that is sent.
  const { detail, isFailed, load } = useDetail(
    () => getActivity({ type: from === 'VIZOrderSubmit' ? 1 : 0, regionCode }),
    'activityQueryFailed',
  );
  // Used only when there are no activities to list, so a filled detail wins over a failure.
  // Failure is tested first, then a result that has arrived and is empty, and what remains is the
  // wait for the first answer. The confirm button is absent in all three cases.
  const none = isFailed ? (
    <ErrorState onReload={() => void load()} />
  ) : detail ? (
    <ListEmptyImage text={t('noActivity')} />
  ) : (
    <PlaceholderRows count={3} />
  );
  return (
    <View style={s.flex1}>
      <PageContainer title={t('refreshActivityDetails')} hasBottomTabBar style={s.bgColorGray}>
        {detail?.length ? (
          <>
            <ScrollView role="radiogroup" aria-label={t('refreshActivityDetails')} contentContainerStyle={s.list}>
              {detail.map((activity) => {
                // Compared by id and not by object, since the stored choice and the freshly loaded
                // activity are different objects. After a choice is taken back the id is
                // undefined, and no activity that has an id is ticked.
                const isOn = activity.id === chosen.id;
                return (
                  <View key={activity.id} style={[s.card, isOn && s.cardOn]}>
                    <KivTouchableOpacity
                      role="radio"
                      aria-checked={isOn}
                      isNeedTimeOut={false}
                      style={s.choice}
                      // A second press takes the choice back.
                      onPress={() => setChosen(isOn ? {} : activity)}
                    >
                      <CheckMark isTicked={isOn} />
                      <View style={s.words}>
                        <Text numberOfLines={2} style={[s.fontTitle16, s.fontMedium]}>
                          {activity.name}
                        </Text>
                        <Text style={s.fontSubtitle12}>{periodOf(activity)}</Text>
                      </View>
                    </KivTouchableOpacity>
                    <KivTouchableOpacity
                      role="link"
                      isNeedTimeOut={false}
                      style={s.more}
                      onPress={() => setShown(activity)}
                    >
                      <Text style={s.fontRed14}>{t('viewDetails')}</Text>
                    </KivTouchableOpacity>
                  </View>
                );
              })}
            </ScrollView>
            <FootButton title={t('confirm')} onPress={() => keep(chosen)} />
          </>
        ) : (
          none
        )}
      </PageContainer>
      <ActivitySheet activity={shown} onClose={() => setShown(undefined)} />
    </View>
  );
}

/**
 * The card has a border of its own background colour even when it isn't chosen, so ticking it
 * changes colours without shifting the layout.
 */
const useStyles = makeStyles((c) => ({
  list: { width: '100%', maxWidth: 560, alignSelf: 'center', padding: 12, gap: 12 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: c.card,
    borderRadius: 8,
    backgroundColor: c.card,
  },
  cardOn: { borderColor: c.action, backgroundColor: c.tint },
  choice: { flex: 1, minHeight: 72, flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 12 },
  words: { flex: 1, gap: 4 },
  more: { minHeight: 72, justifyContent: 'center', paddingHorizontal: 12 },
}));
