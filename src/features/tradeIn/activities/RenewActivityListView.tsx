/*
 * Shows the store's trade-in activities from shared state, each as a card with its period and its
 * ladders, and each ladder leads to a page of its own. The page doesn't start a load when it
 * opens: it shows what the state holds, and only the reload button of the error view fetches
 * again. Absent activities count as a failure, whereas an empty list means that there are none.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { ScrollView, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { KivLoading } from '#/components/dialog/KivLoading';
import { Picture } from '#/components/images/Picture';
import { ErrorState, ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch, getStore, useSelect } from '#/shell/store';
import type { Ladder } from '../tradeInRecords';
import { LadderBox } from './LadderBox';
import { ladderText } from './ladderText';

/**
 * The ladder itself goes along as a prop, so the next page needs no request. Its rule in words
 * becomes that page's title, which adds the currency word there.
 */
const open = (ladder: Ladder) =>
  Actions.push({ routeName: 'RenewActivityGradient', props: { ladder, copywriting: ladderText(ladder) } });

function reload(): void {
  // Read at the moment of the press and not during rendering, so the request is for the shop that
  // is current then.
  const storeCode = getStore().getState().Common.shopInfo.id;
  // The result isn't returned to this page. It shows up through the selector below once the state
  // has changed, and the loading dialog covers the time until then.
  void KivLoading.during(() => dispatch({ type: 'oldToNew/GetRecycleActivities', storeCode }));
}

/** Everything that the store gives for trading in. */
export default function RenewActivityListView() {
  const s = useStyles();
  const { actionText } = useColors();
  const { oldToNewActivities } = useSelect((state) => state.oldToNew);
  return (
    <PageContainer title={t('refreshSubsidyActivity')} style={s.bgColorF5}>
      {!oldToNewActivities && <ErrorState onReload={reload} />}
      {oldToNewActivities?.length === 0 && <ListEmptyImage text={t('noActivity')} />}
      <ScrollView contentContainerStyle={s.list}>
        {oldToNewActivities?.map(({ activityName, startDate, endDate, ladderList }) => (
          <View key={`${activityName} ${startDate}`} style={s.card}>
            <Text style={[s.fontTitle18, s.fontBold]}>{activityName}</Text>
            <Text style={s.fontSubtitle14}>{`${t('usageTime')}${startDate ?? ''}—${endDate ?? ''}`}</Text>
            {ladderList?.map((ladder) => (
              <LadderBox key={String(ladder.ladderAmount)} ladder={ladder}>
                <KivTouchableOpacity role="link" hitSlop={8} style={s.more} onPress={() => open(ladder)}>
                  <Text style={s.link}>{t('activityGradientDetails')}</Text>
                  <Picture source={ChevronRight} size={14} color={actionText} />
                </KivTouchableOpacity>
              </LadderBox>
            ))}
          </View>
        ))}
      </ScrollView>
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  list: { width: '100%', maxWidth: 560, alignSelf: 'center', padding: 12, gap: 12 },
  card: { gap: 8, padding: 12, borderRadius: 8, backgroundColor: c.card },
  more: { minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: 2 },
  link: { fontSize: 14, lineHeight: 20, color: c.deep },
}));
