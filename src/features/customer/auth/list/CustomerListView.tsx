/*
 * Shows the authorized customers with a phone search on top, tabs below it and rows that load page
 * by page. Input goes to useCustomerList, which sends the request; the answer comes back through
 * the store, from which the rows are read. A tapped card goes the same way, through the hook's
 * pick, and ends at the callback of whoever opened the list.
 */
import { useCallback } from 'react';
import { View } from 'react-native';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { RecordRows } from '#/components/list/RecordRows';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import type { AuthorizationScene } from '../../tenant/authCodeRequest';
import {
  getCustomerAuthListPlaceholderByTenant,
  getCustomerAuthListSearchPhoneLengthByTenant,
  getCustomerAuthTabBarOptionsByTenant,
  getNoRegularDepositCustomerTipsByTenant,
} from '../../tenant/authTexts';
import { CustomerListTabBarByTenant } from '../../tenant/CustomerListTabBarByTenant';
import type { AuthorizedCustomer } from '../customerRecords';
import type { OnCustomer } from '../handOver';
import { CustomerCard } from './CustomerCard';
import { useCustomerList } from './useCustomerList';

interface Props {
  /**
   * Settles what is asked for: the shop comes from its content, and product sales add their scene
   * to the request.
   */
  scene: AuthorizationScene;
  /** Gets the chosen customer. */
  callback?: OnCustomer;
}

const keyOf = ({ customerPin }: AuthorizedCustomer) => customerPin;

/**
 * Tab 1 has a text of its own for each tenant. Both 0, the start, and null, a tab tapped twice,
 * stand for everyone and share the general text.
 */
const emptyText = (contentType: number | null) => {
  if (contentType === 1) return getNoRegularDepositCustomerTipsByTenant();
  return t(contentType === 2 ? 'keyNoOtherAuthorizedCustomer' : 'keyNoAuthorizedCustomer');
};

/** The customers whose consent still holds. */
export default function CustomerList({ scene, callback }: Props) {
  const s = useCommonStyles();
  // The rows and their progress live in the store, where getBundleCustomerList puts them; the hook
  // holds just the tab and the typed text.
  const records = useSelect((state) => state.CustomerAuth.bundleCustomers);
  const loadingState = useSelect((state) => state.CustomerAuth.loadingState);
  const refreshing = useSelect((state) => state.CustomerAuth.refreshing);
  const list = useCustomerList(scene, callback);
  // The hook builds a new pick on each render. Passed on directly, it would change renderCustomer
  // every time and make the memoized cards draw again with each typed digit.
  const pick = useSteady(list.pick);
  const renderCustomer = useCallback(
    (customer: AuthorizedCustomer) => <CustomerCard customer={customer} onPick={pick} />,
    [pick],
  );
  return (
    <PageContainer
      searchFunc={list.search}
      searchValue={list.text}
      searchPlaceholder={getCustomerAuthListPlaceholderByTenant()}
      searchMaxLength={getCustomerAuthListSearchPhoneLengthByTenant()}
      searchInputProps={{ keyboardType: 'number-pad' }}
      hasBottomTabBar
      style={s.bgColorGray}
    >
      <View style={s.bgColorWhite}>
        <CustomerListTabBarByTenant
          activeValue={list.contentType ?? undefined}
          options={getCustomerAuthTabBarOptionsByTenant()}
          onChange={list.chooseTab}
        />
      </View>
      <RecordRows
        list={{ records, loadingState, refreshing, onLoadMore: list.loadMore }}
        keyOf={keyOf}
        renderRecord={renderCustomer}
        onRefresh={list.pull}
        empty={{ type: ListEmptyImage.ImgType[3], text: emptyText(list.contentType) }}
        endText="showAllItems"
      />
    </PageContainer>
  );
}
