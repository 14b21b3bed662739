/*
 * Ranks the staff by their sales of one kind in one month, with the user's own row repeated above
 * the list. `load` dispatches the request, the model puts the rows into the store, and the page
 * draws them from there; only the loading state is local. `Ranked` draws both the own row and the
 * others, and its flags and styles make the list seem to lie over the end of the own row.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { StaffPicture } from '#/components/images/Avatar';
import { emptyIcon3 } from '#/components/images/icons';
import { KivList } from '#/components/list/KivList';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { useOwnRows } from '#/components/list/useOwnRows';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { ListLoadingStateEnum } from '#/shell/enums';
import { dispatch, useSelect } from '#/shell/store';
import { rateText } from './figures';
import { type Kind, type RankedStaff, typeOf } from './performanceService';

interface Props {
  performanceType: Kind;
  /** "YYYY-MM". */
  month: string;
}

const { loading, complete, error } = ListLoadingStateEnum;

/** Where the staff member stands among their colleagues. */
export default function StaffRankingPage({ performanceType, month }: Props) {
  const s = useStyles();
  const rankData = useSelect((state) => state.StaffPerformance.rankData);
  const pin = useSelect((state) => state.Common.userInfo.pin);
  // Starts as loading, so that the empty message doesn't show before the first answer.
  const [loadingState, setLoadingState] = useState<ListLoadingStateEnum>(loading);
  // Found by comparing staff codes with the user's `pin`. A user who isn't in the ranking has no
  // row above the list; one who is appears twice, here and at their place in the list.
  const own = rankData.find(({ staffCode }) => staffCode === pin);

  async function load(): Promise<void> {
    setLoadingState(loading);
    const payload = { type: typeOf[performanceType], month };
    // The answer only tells whether the request succeeded; the rows themselves arrive through
    // `rankData`. A falsy answer puts the list into its error state.
    const isThere = await dispatch({ type: 'StaffPerformance/getPerformanceRank', payload });
    setLoadingState(isThere ? complete : error);
  }
  // The first request is started from here, and the list can call `load` again through
  // `onLoadMore`.
  useOwnRows('StaffPerformance.rankData', { begin: () => void load(), end() {} });
  // The month gets a first day because dayjs is to read a whole date: "2024-05" becomes
  // "2024-05-01". The translation supplies the format, so the order of year and month follows the
  // language.
  const title = {
    month: dayjs(`${month}-01`).format(t('calendarMonth')),
    kind: performanceType.toUpperCase(),
  };
  // The footer is a strip with rounded lower corners that closes the block of rows. It gets its
  // style only when there are rows, so no stray strip shows under the empty message.
  return (
    <PageContainer title={t('staffRankingTitle', title)} style={s.bgColorGray}>
      <KivList
        data={rankData}
        keyExtractor={({ staffCode }, at) => staffCode ?? String(at)}
        renderItem={renderColleague}
        loadingState={loadingState}
        onLoadMore={load}
        header={own && <Ranked staff={own} isOwn />}
        footer={<View style={rankData.length > 0 && s.end} />}
        empty={<ListEmptyImage type={emptyIcon3} text={t('noStaffRanking')} />}
        contentContainerStyle={s.list}
      />
    </PageContainer>
  );
}

/**
 * Only the row at index 0 is marked as first. That goes by its position in the list and not by its
 * `ranking`.
 */
const renderColleague = (staff: RankedStaff, at: number) => <Ranked staff={staff} isFirst={at === 0} />;

function Ranked({ staff, isOwn, isFirst }: { staff: RankedStaff; isOwn?: boolean; isFirst?: boolean }) {
  const s = useStyles();
  // Places 1 to 3 keep the strong colour; 4 and beyond, and a missing place, get the weaker one.
  // The dividing line belongs to the top of a row, so the first row and the own row go without it.
  return (
    <View style={[s.row, isOwn && s.own, isFirst && s.first]}>
      <Text style={[s.place, !(staff.ranking && staff.ranking <= 3) && s.behind]}>{staff.ranking}</Text>
      <StaffPicture sex={staff.sex} size={40} />
      <View style={[s.rest, !isFirst && !isOwn && s.line]}>
        <View style={s.flex1}>
          <View style={s.rowJustifyLeftCenter}>
            <Text numberOfLines={1} style={[s.fontTitle16, s.fontMedium]}>
              {staff.staffName}
            </Text>
            {isOwn && <Text style={s.me}>{t('ownRank')}</Text>}
          </View>
          <Text numberOfLines={1} style={s.fontSubtitle12}>
            {staff.storeName}
          </Text>
        </View>
        <View>
          <Text style={s.amount}>{moneyText(staff.saleAmount) || '--'}</Text>
          <Text style={s.rate}>{`${t('performanceCompletion')} ${rateText(staff.completionRate)}`}</Text>
        </View>
      </View>
    </View>
  );
}

/**
 * The own row is 80 high with 10 of padding at the bottom, which leaves the same 70 for its
 * content as in the other rows. The first row moves up by 10 to cover that padding, and the own
 * row's colour shows behind its rounded corners. These numbers have to change together. On wide
 * screens the list stops at 720 and is centred.
 */
const useStyles = makeStyles((c) => ({
  list: { width: '100%', maxWidth: 720, alignSelf: 'center', padding: 12 },
  row: { height: 70, flexDirection: 'row', alignItems: 'center', paddingRight: 12, backgroundColor: c.card },
  own: {
    height: 80,
    paddingBottom: 10,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: c.ownRow,
  },
  // The list lies over the end of the own row.
  first: { marginTop: -10, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  end: { height: 8, borderBottomLeftRadius: 8, borderBottomRightRadius: 8, backgroundColor: c.card },
  place: { width: 64, fontSize: 20, lineHeight: 28, fontWeight: '600', textAlign: 'center', color: c.text },
  behind: { color: c.text2 },
  rest: { flex: 1, height: 70, marginLeft: 12, flexDirection: 'row', alignItems: 'center', gap: 12 },
  line: { borderTopWidth: 1, borderTopColor: c.line },
  me: {
    marginLeft: 8,
    paddingHorizontal: 4,
    borderRadius: 2,
    fontSize: 12,
    lineHeight: 18,
    color: c.text,
    backgroundColor: c.card,
  },
  amount: {
    fontSize: 16,
    lineHeight: 24,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    textAlign: 'right',
    color: c.text,
  },
  rate: { fontSize: 12, lineHeight: 18, fontVariant: ['tabular-nums'], textAlign: 'right', color: c.text2 },
}));
