/*
 * Lists customers' wishes, searchable by name or phone number, and begins a sale for the one
 * chosen. The search box feeds its text into the record list, which loads page by page through
 * `queryOpportunityOrderList`; each record is drawn as an `OpportunityCard`. A choice first has to
 * pass the permission check, then sets up the sale in the session and opens the product search.
 */
import Info from 'lucide-react-native/icons/info';
import { Text, View } from 'react-native';
import { acceptedText } from '#/components/form/acceptedText';
import { SearchBox } from '#/components/form/SearchBox';
import { emptyIcon3 } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { RecordRows } from '#/components/list/RecordRows';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { maySell } from '#/features/permissions/maySell';
import { beginComfortSale } from '#/features/session/comfortSale';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { salesSceneTypes } from '#/shell/enums';
import { useReturn } from '#/shell/useReturn';
import type { Opportunity } from './comfortOpportunity';
import { OpportunityCard } from './OpportunityCard';
import { type OpportunitySearch, queryOpportunityOrderList } from './opportunityService';

/**
 * Used both by the loaded records and by the drawn rows, so the two agree on what counts as the
 * same record.
 */
const keyOf = ({ opportunityCode }: Opportunity) => opportunityCode;

/** Begins a sale for what a customer wants: their goods are chosen next. */
function choose({ opportunityCode: externalOrderCode }: Opportunity): void {
  const salesScene = salesSceneTypes.opportunitySales;
  // Asked before anything is changed: without permission no sale is begun and the page stays as it
  // is.
  if (!maySell({ salesScene })) return;
  // Comes before the page change, so the sale is already set up when the product search opens. The
  // opportunity's code goes into both the session and the page's props, under the name
  // `externalOrderCode`.
  beginComfortSale({ salesScene, externalOrderCode });
  Actions.push({ routeName: 'ProductListSearch', props: { externalOrderCode, salesScene } });
}

/**
 * Defined outside the component, so the list gets the same function at every render; one made
 * inside would be new each time.
 */
const renderOpportunity = (opportunity: Opportunity) => <OpportunityCard opportunity={opportunity} onChoose={choose} />;

/** What customers of the store want for their homes. */
export default function SelectOpportunitiesView() {
  const s = useStyles();
  const { attentionText } = useColors();
  const isWide = useColumns() > 1;
  // The list's own page numbers start at 0: its first load asks the gateway for page 1 with ten
  // records, the next for page 2.
  const list = useRecords<Opportunity, OpportunitySearch>({
    load: queryOpportunityOrderList,
    first: { searchKeyWord: '' },
    keyOf,
  });
  // Turns the text of the box into the search object that `load` takes. A further search criterion
  // would have to be added here, in `first` and in `OpportunitySearch`.
  const search = useListSearch(list, (searchKeyWord) => ({ searchKeyWord }), { accept: acceptedText });
  // Some may have been ordered since.
  useReturn(list.renew);
  // The tip only tells of the 90 days. The request sends page, size and search word, so changing
  // the text doesn't change which records come.
  return (
    <PageContainer title={t('chooseOpportunity')} hasBottomTabBar style={s.bgColorGray}>
      <View style={[s.search, isWide && s.wide]}>
        <SearchBox {...search.box} searchPlaceholder={t('searchCustomerByNameOrPhone')} searchMaxLength={99} />
      </View>
      <View style={[s.tip, isWide && s.wide]}>
        <Picture source={Info} size={14} color={attentionText} />
        <Text style={s.tipText}>{t('showOpportunitiesWithin90Days')}</Text>
      </View>
      <RecordRows
        list={list}
        keyOf={keyOf}
        renderRecord={renderOpportunity}
        onRefresh={list.onRefresh}
        empty={{ type: emptyIcon3, text: t('noOpportunitiesFound') }}
        endText="showAllItems"
      />
    </PageContainer>
  );
}

/**
 * `wide` replaces only the horizontal padding, 12 by 24, and must therefore come after `search` or
 * `tip` in the style arrays.
 */
const useStyles = makeStyles((c) => ({
  search: { flexDirection: 'row', paddingHorizontal: 12, paddingVertical: 8, backgroundColor: c.card },
  wide: { paddingHorizontal: 24 },
  tip: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    backgroundColor: c.attentionTint,
  },
  tipText: { fontSize: 12, lineHeight: 18, color: c.attentionText },
}));
