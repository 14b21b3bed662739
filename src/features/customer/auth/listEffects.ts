/*
 * Connects the store's customer list to the shared paging helper, which gets the request, a view
 * of the current state and a way to write back. A loading sign covers each request.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { modelPages } from '#/components/list/modelPages';
import type { Effects } from '#/shell/store';
import { getBindCusList } from './authService';
import type { AuthorizedCustomer, CustomerSearch } from './customerRecords';

const loadCustomers = modelPages<AuthorizedCustomer, CustomerSearch>(({ customerPin }) => customerPin);

/** Loads a page of customers; the first one begins the list anew. */
export async function getBundleCustomerList(
  { searchParams }: { searchParams: CustomerSearch },
  { put, select }: Effects,
): Promise<void> {
  await loadCustomers({
    searchRequest: searchParams,
    page: searchParams.page,
    load: (params) => KivLoading.during(() => getBindCusList(params)),
    now() {
      // The store and the helper name the same things differently: bundleCustomers is records,
      // searchParams is searchRequest. This translates one way and show translates back.
      const { bundleCustomers: records, searchParams: searchRequest, ...list } = select((state) => state.CustomerAuth);
      return { ...list, records, searchRequest };
    },
    show: ({ records: bundleCustomers, searchRequest, loadingState, totalPages, refreshing }) =>
      put({
        type: 'CustomerAuth/updateState',
        payload: { bundleCustomers, searchParams: searchRequest, loadingState, totalPages, refreshing },
      }),
  });
}
