import dayjs from 'dayjs';
import { CONTRACT_STATUS_ENUM as STATUS } from '#/features/comfort/enums';
import { masterOrderStateEnum } from '#/features/order/enums';
import { quotationStateEnum as QUOTATION } from '#/features/order/rules/quotationStates';
import { cents } from '../../core/amounts';
import { stored } from '../../core/store';
import { levelsOf, pathTo } from '../../customer/data/customerAddresses';
import { orders, quotations, released, TIME, take } from '../../order/data/orderBook';
import {
  type Order,
  paidFor,
  paidLines,
  type Quotation,
  type Sale,
  type SoldLine,
} from '../../order/data/orderRecords';
import { isCancelled, orderById } from '../../order/data/orders';
import { PICTURES } from '../../product/data/goods';
import { staff } from '../../session/data/staff';
import type { Contract, ContractLine, ContractPlace } from './contractRecords';
import { begunContracts, serviceLine } from './contractsBegun';
import type { HomeService } from './homeServices';
import { isRefused, keptLines } from './serviceOrders';

const contracts = stored<Record<string, Contract>>('contracts', () =>
  Object.fromEntries(begunContracts().map((contract) => [contract.code, contract])),
);

/** The newest first. */
export const allContracts = (): readonly Contract[] =>
  Object.values(contracts.value).toSorted((a, b) => (a.createTime + a.code < b.createTime + b.code ? 1 : -1));

export const contractByCode = (code: unknown): Contract | undefined => contracts.value[String(code)];

const FIRST_CODE = 90_000;
const serials = stored('contractSerials', () => ({ last: FIRST_CODE }));

interface SettledBatch extends Pick<Contract, 'tenant' | 'shopId' | 'staffPin' | 'userPin' | 'plannedCommenceDate'> {
  address?: ContractPlace;
  quoted: readonly Quotation[];
  services: ReadonlyArray<HomeService & { quantity: number }>;
}

/** Goods or services of quotations, each once, at what is left of their price after all that was taken off. */
function agreedLines(quoted: readonly Quotation[], wanted: SoldLine['kind']): ContractLine[] {
  const found = new Map<string, ContractLine>();
  for (const sale of quoted) {
    for (const { line, amount } of paidLines(sale, paidFor(sale) - sale.freight)) {
      const { kind, skuId, name, picture, price, num: pieces } = line;
      if (kind !== wanted) continue;
      const { num: before = 0, intentPrice: agreed = 0 } = found.get(skuId) ?? {};
      const num = before + pieces;
      const intentPrice = cents((agreed * before + amount) / num);
      found.set(skuId, { skuId, name, picture: picture && PICTURES + picture, price, intentPrice, num });
    }
  }
  return [...found.values()];
}

const noPlace: ContractPlace = { ...levelsOf([]), addressDetail: '' };

/**
 * What a quick sale with services becomes: nothing is ordered before the customer has agreed, who reads the contract's
 * code with their phone. Gives its number.
 */
export function contractOfBatch({ address = noPlace, quoted, services, ...batch }: SettledBatch): string {
  const code = `HT${serials.change((numbers) => ++numbers.last)}`;
  const managerPin = staff.find(({ posts }) =>
    posts.some(({ role, shopId }) => role === 'manager' && shopId === batch.shopId),
  )?.pin;
  const units = new Map<string, number>();
  for (const { productCode, quantity } of services) units.set(productCode, (units.get(productCode) ?? 0) + quantity);
  const contract: Contract = {
    ...batch,
    code,
    address,
    state: 'waiting',
    createTime: dayjs().format(TIME),
    managerPin: managerPin ?? batch.staffPin,
    goods: agreedLines(quoted, 'goods'),
    services: [...[...units].flatMap((unit) => serviceLine(...unit)), ...agreedLines(quoted, 'service')],
    quotations: quoted.map((quotation) => quotation.code),
  };
  contracts.change((all) => {
    all[code] = contract;
  });
  return code;
}

export const changeContract = (code: string, edit: (contract: Contract) => void): void =>
  contracts.change((all) => {
    const contract = all[code];
    if (contract) edit(contract);
  });

const quotationsOf = ({ quotations: codes = [] }: Contract): Quotation[] =>
  codes.flatMap((code) => quotations.find(code) ?? []);

/** What staff have noted last on the quick sale that became a contract. */
export function remarkOn(code: unknown): string | undefined {
  const contract = contractByCode(code);
  return contract && quotationsOf(contract).findLast(({ remark }) => remark)?.remark;
}

/** Skus of the services of a contract, ordered or not. */
export const servicesIn = (code: unknown): string[] =>
  contractByCode(code)?.services.flatMap(({ skuId, num }) => (num ? skuId : [])) ?? [];

/** Its goods are ordered from the contract later. */
export function takeIntoContract(quotation: Quotation): void {
  const { held } = quotation;
  // The agreed prices hold what coupons and old machines took off: these stay spent.
  const taken = { ...released(quotation), held: held && { ...held, goods: [], deposits: [] } };
  take(taken);
  quotations.keep({ ...taken, state: QUOTATION.SUBMITTED });
}

/** Its customer can use again what the agreed prices held. */
export function cancelContract(contract: Contract): void {
  for (const quotation of quotationsOf(contract))
    if (quotation.state === QUOTATION.SUBMITTED) quotations.keep(released(quotation));
  changeContract(contract.code, (one) => {
    one.state = 'cancelled';
  });
}

/** What becomes of a contract once the price of one of its quotations is approved, or never will be. */
export function settleContract(quotationCode: string, isAgreed: boolean): void {
  const contract = allContracts().find(
    ({ state, quotations: codes }) => state !== 'cancelled' && codes?.includes(quotationCode),
  );
  const quotation = quotations.find(quotationCode);
  if (!contract || !quotation) return;
  if (isAgreed) takeIntoContract(quotation);
  else cancelContract(contract);
}

/** The customer agrees. Says why that can't be, or nothing. */
export function confirmContract(code: unknown, userPin: unknown): string | undefined {
  const contract = contractByCode(code);
  if (contract?.userPin !== String(userPin)) return '合同不存在';
  if (contract.state === 'cancelled') return '合同已取消';
  if (quotationsOf(contract).some(({ state }) => state === QUOTATION.IN_APPROVAL))
    return '合同价格尚未获批，暂不能确认';
  changeContract(contract.code, (one) => {
    one.state = 'agreed';
  });
  return undefined;
}

const over: readonly number[] = [QUOTATION.CANCELLED, QUOTATION.SUBMISSION_FAILED, QUOTATION.CONVERSION_FAILED];

/** What the customer has refused to pay can be ordered anew. */
const ordersOf = (code: string): Order[] =>
  orders
    .all()
    .flatMap(({ id, externalCode }) => (externalCode === code && orderById(id)) || [])
    .filter((order) => !isRefused(order));

/** What was sold from a contract or an opportunity: orders, and quotations that are to become some. */
export const salesOf = (code: string): Sale[] => [
  ...ordersOf(code).flatMap((order) => (isCancelled(order) ? [] : [{ ...order, lines: keptLines(order) }])),
  ...quotations
    .all()
    .filter(
      ({ externalCode, orderId, state, isDeleted }) =>
        externalCode === code && !(orderId || isDeleted || over.includes(state)),
    ),
];

/** The contract as it stands with all that was ordered of it, whoever did it. */
export interface ContractStanding {
  /** What can still be ordered; `num` tells how much. */
  goods: ContractLine[];
  services: ContractLine[];
  /** One of `CONTRACT_STATUS_ENUM`. */
  status: number;
}

export function standingOf(contract: Contract): ContractStanding {
  const sold = salesOf(contract.code).flatMap(({ lines }) => lines);
  const soldOf = ({ skuId }: ContractLine) =>
    sold.reduce((sum, line) => sum + (line.skuId === skuId && line.kind !== 'gift' ? line.num : 0), 0);
  const open = (lines: readonly ContractLine[]) =>
    lines.map((line) => ({ ...line, num: Math.max(0, line.num - soldOf(line)) })).filter(({ num }) => num > 0);
  const goods = open(contract.goods);
  const services = open(contract.services);
  return { goods, services, status: statusOf(contract, sold.length > 0, goods.length + services.length > 0) };
}

function statusOf({ state }: Contract, hasSold: boolean, hasMore: boolean): number {
  if (state === 'cancelled' || !(hasSold || hasMore)) return STATUS.CANCELED;
  if (state === 'waiting') return STATUS.PENDING_APPROVAL;
  if (!hasMore) return STATUS.COMPLETED;
  return hasSold ? STATUS.PARTIALLY_COMPLETED : STATUS.PENDING_COMPLETED;
}

/** Nothing else is ordered before it is paid. */
export const unpaidOf = ({ code }: Contract): Order | undefined =>
  ordersOf(code).find(({ state }) => state === masterOrderStateEnum.PENDING_PAYMENT);

/** Streets get other names and numbers: then nobody finds the home any more. */
export const isPlaceKnown = ({ address: { townId, countyId } }: Contract): boolean =>
  pathTo(townId || countyId).length > 0;
