import { KivLoading } from '#/components/common/KivLoading';
import { toast } from '#/components/common/KivToast';
import { t } from '#/i18n/i18n';
import { ListLoadingStateEnum } from '#/shell/enums';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import { getBindCusList } from './authService';
import type { AuthorizedCustomer, CustomerSearch } from './records';

const { end, complete, loading, error } = ListLoadingStateEnum;

export async function changeSearchValue(
  { payload }: { payload: Partial<CustomerSearch> },
  { put, select }: Effects,
): Promise<void> {
  const searchParams = { ...select((state) => state.CustomerAuth.searchParams), ...payload };
  put({ type: 'CustomerAuth/setSearchParams', searchParams });
}

const oncePerPin = (customers: readonly AuthorizedCustomer[]): AuthorizedCustomer[] => {
  const byPin = new Map<string, AuthorizedCustomer>();
  for (const customer of customers) if (!byPin.has(customer.customerPin)) byPin.set(customer.customerPin, customer);
  return [...byPin.values()];
};

const newest = newestOnly();

/** Loads the next page of customers, or with `refreshFlag` a new list. */
export async function getBundleCustomerList(
  { searchParams, refreshFlag = false }: { searchParams: CustomerSearch; refreshFlag?: boolean },
  { put, select }: Effects,
): Promise<void> {
  const loadingState = () => select((state) => state.CustomerAuth.loadingState);
  if (!refreshFlag && loadingState() === loading) return;
  const isNewest = newest.begin();
  const before = refreshFlag ? [] : select((state) => state.CustomerAuth.bundleCustomers);
  put({ type: 'CustomerAuth/updateState', payload: { bundleCustomers: before, loadingState: loading } });

  const params = { ...searchParams };
  const { success, data, resCodeToMessage } = await KivLoading.during(() => getBindCusList(params));
  // The list may have closed, or ask for something else by now.
  if (!isNewest() || loadingState() !== loading) return;
  const { content, totalPages = 0 } = data ?? { content: [] };
  if (!success || !Array.isArray(content)) {
    toast(resCodeToMessage || t('requestFailed'));
    put({ type: 'CustomerAuth/setBundleCustomers', bundleCustomers: [], loadingState: error, totalPages: 0 });
    return;
  }
  put({ type: 'CustomerAuth/setSearchParams', searchParams: params });
  put({
    type: 'CustomerAuth/setBundleCustomers',
    bundleCustomers: oncePerPin([...before, ...content]),
    loadingState: content.length < params.size && totalPages > 0 ? complete : end,
    totalPages,
  });
}
