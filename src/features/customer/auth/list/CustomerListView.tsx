import { useMemo } from 'react';
import { Text, View } from 'react-native';
import { KivList } from '#/components/common/KivList';
import { ListEmptyImage } from '#/components/common/ListEmptyImage';
import { PageContainer } from '#/components/common/PageContainer';
import { makeStyles } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { ListLoadingStateEnum } from '#/shell/enums';
import { useSelect } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import type { AuthorizationScene } from '../../tenant/authCodeRequest';
import {
  getCustomerAuthListPlaceholderByTenant,
  getCustomerAuthListSearchParamKeyByTenant,
  getCustomerAuthListSearchPhoneLengthByTenant,
  getCustomerAuthTabBarOptionsByTenant,
  getNoRegularDepositCustomerTipsByTenant,
} from '../../tenant/authTexts';
import { CustomerListTabBarByTenant } from '../../tenant/CustomerListTabBarByTenant';
import type { OnCustomer } from '../handOver';
import type { AuthorizedCustomer } from '../records';
import { CustomerCard } from './CustomerCard';
import { useCustomerList } from './useCustomerList';

interface Props {
  scene: AuthorizationScene;
  /** Gets the chosen customer. */
  callback?: OnCustomer;
}

/** From here on customers stand in two columns. */
const TWO_COLUMNS = 900;

function inRows(
  customers: readonly AuthorizedCustomer[],
  columns: number,
): ReadonlyArray<readonly AuthorizedCustomer[]> {
  return Array.from({ length: Math.ceil(customers.length / columns) }, (_, row) =>
    customers.slice(row * columns, (row + 1) * columns),
  );
}

const emptyText = (contentType: number | null) => {
  if (contentType === 1) return getNoRegularDepositCustomerTipsByTenant();
  return t(contentType === 2 ? 'keyNoOtherAuthorizedCustomer' : 'keyNoAuthorizedCustomer');
};

/** The customers whose consent still holds. */
export default function CustomerList({ scene, callback }: Props) {
  const s = useStyles();
  const customers = useSelect((state) => state.CustomerAuth.bundleCustomers);
  const loadingState = useSelect((state) => state.CustomerAuth.loadingState);
  const refreshing = useSelect((state) => state.CustomerAuth.refreshing);
  const searched = useSelect((state) => state.CustomerAuth.searchParams[getCustomerAuthListSearchParamKeyByTenant()]);
  const columns = useSelect((state) => state.commonModelStyles.width) < TWO_COLUMNS ? 1 : 2;
  const list = useCustomerList(scene, callback);
  const pick = useSteady(list.pick);
  const rows = useMemo(() => inRows(customers, columns), [customers, columns]);
  const renderRow = useMemo(
    () => (row: readonly AuthorizedCustomer[]) => (
      <View style={s.line}>
        {row.map((customer) => (
          <CustomerCard key={customer.customerPin} customer={customer} onPick={pick} />
        ))}
        {row.length < columns && <View style={s.noCard} />}
      </View>
    ),
    [s, columns, pick],
  );
  return (
    <PageContainer
      searchFunc={list.search}
      searchValue={searched}
      searchPlaceholder={getCustomerAuthListPlaceholderByTenant()}
      searchMaxLength={getCustomerAuthListSearchPhoneLengthByTenant()}
      searchInputProps={{ keyboardType: 'number-pad' }}
      hasBottomTabBar
      style={s.bgColorWhite}
    >
      <CustomerListTabBarByTenant
        activeValue={list.contentType ?? undefined}
        options={getCustomerAuthTabBarOptionsByTenant()}
        onChange={list.chooseTab}
      />
      <KivList
        data={rows}
        keyExtractor={(row) => row[0]?.customerPin ?? ''}
        renderItem={renderRow}
        loadingState={loadingState}
        refreshing={refreshing}
        onRefresh={list.pull}
        onLoadMore={list.loadMore}
        placeholder={<View />}
        empty={<ListEmptyImage type={ListEmptyImage.ImgType[3]} text={emptyText(list.contentType)} />}
        footer={loadingState === ListLoadingStateEnum.complete && customers.length > 0 ? <End /> : undefined}
        style={s.bgColorGray}
        contentContainerStyle={s.list}
      />
    </PageContainer>
  );
}

function End() {
  const s = useStyles();
  return (
    <View style={s.end}>
      <Text style={s.endText}>{t('showAllItems')}</Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  list: { alignItems: 'stretch', paddingBottom: 12 },
  line: { flexDirection: 'row', justifyContent: 'center', gap: 12, paddingTop: 12 },
  noCard: { width: 366 },
  end: { height: 50, alignItems: 'center', justifyContent: 'center' },
  endText: { fontSize: 12, lineHeight: 18, color: c.text2 },
}));
