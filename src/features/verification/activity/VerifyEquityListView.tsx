/*
 * Lists the benefits already used, with a search by the customer's phone number. The typed text
 * becomes `customerPhone` in the query of the list that `useRecords` loads through
 * `getUsedEquityList`, and `RecordRows` draws a `UseCard` for each record. Nothing can be changed
 * from here.
 */
import { Text, View } from 'react-native';
import { emptyIcon2 } from '#/components/images/icons';
import { RecordRows } from '#/components/list/RecordRows';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { UsedEquity } from '../coupons/couponRecords';
import { getUsedEquityList } from '../coupons/verifyCouponService';
import { isWholePhone } from '../isWholePhone';

/**
 * Kept outside the component so that its identity holds from render to render.
 */
const renderUse = (record: UsedEquity) => <UseCard {...record} />;

/** The benefits that customers have used in the store. */
export default function VerifyEquityListView() {
  const s = useStyles();
  const list = useRecords({ load: getUsedEquityList, first: { customerPhone: '' } });
  // The search field belongs to the page container here: `search.box` is spread into it below.
  // `isWholePhone` is passed as the test for which texts may be asked for.
  const search = useListSearch(list, (customerPhone) => ({ customerPhone }), { mayAsk: isWholePhone });
  return (
    <PageContainer
      {...search.box}
      searchPlaceholder={t('searchByCustomerPINMobile')}
      searchInputProps={{ inputMode: 'numeric' }}
      style={s.bgColorGray}
    >
      <RecordRows
        list={list}
        onRefresh={list.onRefresh}
        renderRecord={renderUse}
        empty={{ type: emptyIcon2, text: t('noEquityUsageRecord') }}
        endText="showAllItems"
      />
    </PageContainer>
  );
}

/**
 * Fields appear as they came, with no fallback, so a missing one leaves its label or line without
 * a value.
 */
function UseCard({ customerPhone, thirdPartyCouponName, equityKey, updateTime }: UsedEquity) {
  const s = useStyles();
  return (
    <View style={s.card}>
      <Text style={[s.fontTitle14, s.fontBold]}>{customerPhone}</Text>
      <Text style={[s.fontTitle18, s.fontMedium]}>{thirdPartyCouponName}</Text>
      <Text style={s.fontSubtitle14}>
        {t('VexaEquityCodeColon')}
        {equityKey}
      </Text>
      <Text style={s.fontSubtitle14}>
        {t('usageTime')}
        {updateTime}
      </Text>
    </View>
  );
}

/**
 * `flex: 1` lets a card fill the place it gets in its line.
 */
const useStyles = makeStyles((c) => ({
  card: { flex: 1, padding: 12, gap: 6, borderRadius: 8, backgroundColor: c.card },
}));
