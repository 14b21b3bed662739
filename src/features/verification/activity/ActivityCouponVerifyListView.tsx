/*
 * Shows who was issued activity coupons, with a search field above the list. `useRecords` loads
 * pages through `getActivityCouponVerifyList`; `useListSearch` turns the typed text into a new
 * query for that same list, with `isWholePhone` as the test for what may be asked. `RecordRows`
 * then draws the records, one `IssueCard` for each.
 */
import Flame from 'lucide-react-native/icons/flame';
import { Text, View } from 'react-native';
import { SearchField } from '#/components/form/SearchField';
import { emptyIcon2 } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { RecordRows } from '#/components/list/RecordRows';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { Facts } from '#/components/text/Facts';
import { t } from '#/i18n/i18n';
import { isWholePhone } from '../isWholePhone';
import { type ActivityCouponRecord, getActivityCouponVerifyList } from './activityCouponService';

/**
 * Shown for a value that is missing or an empty string alike, since the card falls back with `||`.
 */
const NONE = '——';
/**
 * Defined outside the component, so it is the same function at each render and gives the rows no
 * cause to be built anew.
 */
const renderIssue = (record: ActivityCouponRecord) => <IssueCard {...record} />;

/** Who was given the coupons of activities. */
export default function ActivityCouponVerifyListView() {
  const s = useStyles();
  // The empty keyword is the query of the first load, before anything has been typed.
  const list = useRecords({ load: getActivityCouponVerifyList, first: { searchKeyWord: '' } });
  const search = useListSearch(list, (searchKeyWord) => ({ searchKeyWord }), { mayAsk: isWholePhone });
  return (
    <PageContainer title={t('couponVerificationRecordsTitle')} style={s.bgColorGray}>
      <View style={s.search}>
        <SearchField inputMode="numeric" placeholder={t('searchByCustomerPinMobile')} {...search.field} />
      </View>
      <RecordRows
        list={list}
        onRefresh={list.onRefresh}
        renderRecord={renderIssue}
        empty={{ type: emptyIcon2, text: t('noVerificationRecord') }}
        endText={list.records.length > 0 ? 'showAllItems' : undefined}
      />
    </PageContainer>
  );
}

/**
 * The record's fields are the props themselves. A missing name becomes the general word for a
 * customer, while the other values fall back to dashes.
 */
function IssueCard(record: ActivityCouponRecord) {
  const s = useStyles();
  const { mark } = useColors();
  // The numbers may come as one string, as a list or not at all. 'A' gives 'A', ['A', 'B'] gives
  // 'A、B', and a missing value gives '', which the dashes then replace.
  const couponIds = [record.couponIds ?? []].flat().join('、');
  return (
    <View style={s.card}>
      <View style={s.head}>
        <View style={s.name}>
          <Picture source={Flame} size={18} color={mark} />
          <Text numberOfLines={1} style={[s.fontTitle16, s.fontBold, s.words]}>
            {record.customerName || t('customer')}
          </Text>
        </View>
        <Text numberOfLines={1} style={[s.fontTitle14, s.fontBold, s.words]}>
          {record.customerPin || NONE}
        </Text>
      </View>
      <Facts
        areSpread
        facts={[
          [t('phoneNumber'), record.customerMobile || NONE],
          [t('couponKeyLabel'), record.couponKey || NONE],
          [t('couponNumberLabel'), couponIds || NONE],
          [t('verificationTime'), record.createTime || NONE],
        ]}
      />
    </View>
  );
}

/**
 * Name and PIN share one row of fixed height, so both may shrink and are cut to a single line.
 */
const useStyles = makeStyles((c) => ({
  search: { paddingHorizontal: 12, paddingVertical: 8, backgroundColor: c.card },
  card: { flex: 1, paddingHorizontal: 12, paddingBottom: 4, borderRadius: 8, backgroundColor: c.card },
  head: {
    height: 48,
    marginBottom: 4,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  name: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  words: { flexShrink: 1 },
}));
