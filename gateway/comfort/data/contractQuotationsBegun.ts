/*
 * Builds the quotations that are there from the start for contracts whose `orderedServices` is
 * 'completion'. For each such contract, every entry of `quoted` picks one line of goods, sells a
 * single piece of it and gives the sale its state. An entry whose line the contract lacks yields
 * nothing. The result is keyed by the quotation's code.
 */
import dayjs from 'dayjs';
import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import { quotationStateEnum as STATE } from '#/features/order/rules/quotationStates';
import { askingFor } from '../../approvals/data/quotationApprovals';
import type { QuotationApproval } from '../../approvals/data/quotationFlows';
import { addressesOf } from '../../customer/data/customerAddresses';
import type { Quotation } from '../../order/data/orderRecords';
import { begunContracts, soldLines } from './contractsBegun';

/** One piece each: of which line of the contract, and what became of it. */
const quoted: ReadonlyArray<{ line: number; state: number; approval?: QuotationApproval }> = [
  { line: 0, state: STATE.TO_SUBMIT },
  { line: 1, state: STATE.IN_APPROVAL, approval: 'discount' },
  { line: 0, state: STATE.CANCELLED },
];

/** Where the services are nearly done, the goods are quoted one by one. */
export const begunContractQuotations = (): ReadonlyMap<string, Quotation> =>
  new Map(
    begunContracts()
      .filter(({ orderedServices }) => orderedServices === 'completion')
      .flatMap((contract, nth) =>
        quoted.flatMap(({ line, state, approval }, at): Array<[string, Quotation]> => {
          const { code: externalCode, tenant, shopId, staffPin, userPin, createTime } = contract;
          // `slice` gives an empty list where the contract has fewer goods; an index would give
          // undefined.
          const goods = contract.goods.slice(line, line + 1).map((one) => ({ ...one, num: 1 }));
          const lines = soldLines(externalCode, goods);
          const [{ price: total } = { price: 0 }] = lines;
          const sale = {
            tenant,
            shopId,
            staffPin,
            userPin,
            externalCode,
            settleType: orderTypeEnum.SmartComfortContract,
            lines,
            total,
            toPay: total,
            off: {},
            freight: 0,
            address: addressesOf(userPin)[0],
            createTime: dayjs(createTime).add(1, 'day').subtract(at, 'hour').format('YYYY-MM-DD HH:mm:ss'),
          };
          // `nth` counts the chosen contracts and `at` the entries of `quoted`: the second entry
          // for the first contract, in shop 1001, gets BJ14100101.
          const code = `BJ14${shopId}${nth}${at}`;
          // `code`, `state` and `approval` come after the spread, so they win over equal keys from
          // `askingFor`.
          return lines.length
            ? [[code, { ...(approval ? askingFor(sale, approval) : sale), code, state, approval }]]
            : [];
        }),
      ),
  );
