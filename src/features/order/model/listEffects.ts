import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import type { ServiceResult } from '#/net/result';
import { ListLoadingStateEnum } from '#/shell/enums';
import { KivLog } from '#/shell/log';
import type { Effects } from '#/shell/store';
import { setOrderManageLog } from '#/shell/tracks/orders';
import { latestRows } from '../latestRows';
import type { MasterOrderRow } from '../orderRecords';
import type { QuotationRow } from '../quotationRecords';
import type { MasterOrderQuery, QuotationQuery } from './orderService';
import * as service from './orderService';
import type { OrderModel, Questions } from './orderState';

/** How a page is asked for; the gateway doesn't hear of it. */
export interface Manner {
  isPullRefresh?: boolean;
  /** All pages up to this one load anew; what shows stays until they are there. */
  isRenewal?: boolean;
}
const forGateway = <T extends object>({ isPullRefresh: _, isRenewal: __, ...query }: T & Manner) =>
  query as unknown as T;

const NOTHING_TO_SAY = '2010000';

const masterRows = (rows: readonly MasterOrderRow[]) =>
  latestRows(rows, ({ orderIdStr, orderId }) => String(orderIdStr ?? orderId));
const quotationRows = (rows: readonly QuotationRow[]) => latestRows(rows, ({ orderCode }) => orderCode);

interface PageLoad<T extends { totalPage?: number }> {
  model: OrderModel;
  list: Questions['page']['list'];
  /** Name of the effect, for the log. */
  name: string;
  pageNum: number;
  /** It replaces what shows. Only pages that follow wait for the one before them. */
  isReload: boolean;
  call: () => Promise<ServiceResult<T>>;
  succeed: (data: T | undefined, totalPage: number) => void;
  isSilent?: (answer: ServiceResult<T>) => boolean;
}

/** The pages up to one, as a single page. */
async function pagesUpTo<
  K extends string,
  T extends { totalPage?: number } & { [key in K]?: readonly unknown[] | null },
>(last: number, rowsKey: K, load: (pageNum: number) => Promise<ServiceResult<T>>): Promise<ServiceResult<T>> {
  const rows: unknown[] = [];
  for (let pageNum = 1; ; pageNum++) {
    const answer = await load(pageNum);
    const { success, data } = answer;
    if (!success || !data) return answer;
    rows.push(...(data[rowsKey] ?? []));
    if (pageNum >= Math.min(last, Number(data.totalPage ?? 0)))
      return { ...answer, data: { ...data, [rowsKey]: rows } };
  }
}

const masterPages = (payload: MasterOrderQuery & Manner, load: typeof service.getMasterOrderList) =>
  payload.isRenewal
    ? pagesUpTo(payload.pageNum, 'orderList', (pageNum) => load({ ...forGateway(payload), pageNum }))
    : load(forGateway(payload));

/** Loads a page of one of the lists. The newest request wins. */
async function loadPage<T extends { totalPage?: number }>(load: PageLoad<T>, { put, select }: Effects): Promise<void> {
  const { model, list, name, pageNum, isReload, call, succeed, isSilent } = load;
  const { asked, orderListLoadingState } = select((s) => s[model]);
  if (asked.page && !isReload) return;
  const page = { list };
  const setState = (state: number) =>
    put({ type: `${model}/setOrderListLoadingState` as const, orderListLoadingState: state });
  put({ type: `${model}/setAsked` as const, asked: { page } });
  setState(ListLoadingStateEnum.loading);

  const answer = await call();
  const { success, code, data } = answer;
  const isNewest = select((s) => s[model].asked.page) === page;
  if (isNewest) {
    put({ type: `${model}/setAsked` as const, asked: { page: undefined } });
    const { complete, end, error } = ListLoadingStateEnum;
    if (success) {
      const totalPage = Number(data?.totalPage ?? 0);
      // There may be fewer pages than before.
      setState(totalPage > 0 && pageNum >= totalPage ? complete : end);
      succeed(data, totalPage);
    } else {
      setState(error);
      if (!isSilent?.(answer)) sayFailure(answer);
    }
  }

  const event = `订单管理-model-${name}`;
  const totalPage = data?.totalPage;
  setOrderManageLog({ orderListLoadingState, code, pageNum, totalPage }, event);
  KivLog.i(event, [
    `orderListLoadingState: ${orderListLoadingState}`,
    `res.code: ${code}`,
    `payload.pageNum: ${pageNum}`,
    `totalPage: ${totalPage}`,
  ]);
}

const isSilent = ({ code }: ServiceResult) => String(code) === NOTHING_TO_SAY;

/** Master orders that the user's store has sold. */
export const masterOrders =
  (model: OrderModel, load = service.getMasterOrderList) =>
  async ({ payload }: { payload: MasterOrderQuery & Manner }, tools: Effects): Promise<void> => {
    const { pageNum, isRenewal } = payload;
    const isReload = pageNum === 1 || isRenewal === true;
    await loadPage(
      {
        model,
        list: 'master',
        name: 'getMasterOrderList',
        pageNum,
        isReload,
        isSilent,
        call: () => masterPages(payload, load),
        succeed: (data, masTotalPage) => {
          const shown = isReload ? [] : tools.select((s) => s[model].masterOrderList);
          const masterOrderList = masterRows([...shown, ...(data?.orderList ?? [])]);
          tools.put({ type: `${model}/setMasPage` as const, masPage: pageNum });
          tools.put({ type: `${model}/setMasTotalPage` as const, masTotalPage });
          tools.put({ type: `${model}/setMasterOrderList` as const, masterOrderList });
        },
      },
      tools,
    );
  };
export const getMasterOrderList = masterOrders('OrderManage');

/** All orders of the store. */
export async function getStoreOrderList(
  { payload }: { payload: MasterOrderQuery & Manner },
  tools: Effects,
): Promise<void> {
  const { pageNum, isRenewal } = payload;
  const isReload = pageNum === 1 || isRenewal === true;
  await loadPage(
    {
      model: 'OrderManage',
      list: 'store',
      name: 'getStoreOrderList',
      pageNum,
      isReload,
      isSilent,
      call: () => KivLoading.during(() => masterPages(payload, service.getMasterOrderList)),
      succeed: (data, storeTotalPage) => {
        const shown = isReload ? [] : tools.select((s) => s.OrderManage.storeOrderList);
        const storeOrderList = masterRows([...shown, ...(data?.orderList ?? [])]);
        tools.put({ type: 'OrderManage/setStorePage', storePage: pageNum });
        tools.put({ type: 'OrderManage/setStoreTotalPage', storeTotalPage });
        tools.put({ type: 'OrderManage/setStoreOrderList', storeOrderList });
      },
    },
    tools,
  );
}

export interface QuotationPageLoad {
  payload: QuotationQuery & Manner;
  /** The list becomes `tmp` with the page after it. */
  specialRefresh?: boolean;
  tmp?: readonly QuotationRow[];
}

export const quotations =
  (model: OrderModel) =>
  async ({ payload, specialRefresh = false, tmp = [] }: QuotationPageLoad, tools: Effects): Promise<void> => {
    const { pageNum } = payload.pageDTO;
    const isFirst = pageNum === 1 || payload.isRenewal === true;
    const load = (page = pageNum) => {
      const query = forGateway(payload);
      return service.getProvisionalOrderList({ ...query, pageDTO: { ...query.pageDTO, pageNum: page } });
    };
    await loadPage(
      {
        model,
        list: 'provisional',
        name: 'getProvisionalOrderList',
        pageNum,
        isReload: isFirst || specialRefresh,
        call: () => (payload.isRenewal ? pagesUpTo(pageNum, 'provisionalOrderList', load) : load()),
        succeed: (data, proTotalPage) => {
          const above = specialRefresh ? tmp : tools.select((s) => s[model].provisionalOrderList);
          const rows = quotationRows([...(isFirst ? [] : above), ...(data?.provisionalOrderList ?? [])]);
          tools.put({ type: `${model}/setProPage` as const, proPage: pageNum });
          tools.put({ type: `${model}/setProTotalPage` as const, proTotalPage });
          tools.put({ type: `${model}/setProvisionalOrderList` as const, provisionalOrderList: rows });
        },
      },
      tools,
    );
  };
export const getProvisionalOrderList = quotations('OrderManage');
