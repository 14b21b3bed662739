/*
 * Answers the calls about contracts: a page of them, one in detail, a change, and whether anything
 * can be ordered. Lists, details and checks rest on `standingOf`, which subtracts what was sold
 * from what was agreed. Changes go through `changeContract`, and a contract left with nothing sold
 * and nothing open is cancelled as well. Names and phones of customers leave masked or sealed.
 */
import type { ContractDetail, ContractRow, ContractSku } from '#/features/comfort/contracts/contractRecords';
import type { ContractChange, ContractSearch, OrderCheck } from '#/features/comfort/contracts/contractService';
import {
  operationTypeEnum as OPERATION,
  querySceneEnum as SCENE,
  CONTRACT_STATUS_ENUM as STATUS,
  PRODUCT_TYPE_CODE_ENUM as TYPE,
} from '#/features/comfort/enums';
import { regionNames } from '#/features/customer/address/addressText';
import { refused } from '../cart/cartAdd';
import { cents, isCount } from '../core/amounts';
import { pageFrom1 } from '../core/pageFrom';
import { seal } from '../core/sealed';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { inBothWays } from '../core/words/hongKong';
import { customerOf, maskedName, maskedPhone } from '../customer/data/customers';
import { storeOf } from '../session/storeOf';
import type { Contract, ContractLine } from './data/contractRecords';
import {
  allContracts,
  cancelContract,
  changeContract,
  contractByCode,
  isPlaceKnown,
  standingOf,
  unpaidOf,
} from './data/contracts';
import { cancelRefused } from './data/serviceOrders';

const statusNames: Readonly<Record<number, string>> = {
  [STATUS.PENDING_APPROVAL]: '待审批',
  [STATUS.PENDING_COMPLETED]: '待成交',
  [STATUS.PARTIALLY_COMPLETED]: '部分成交',
  [STATUS.COMPLETED]: '全部成交',
  [STATUS.CANCELED]: '已取消',
};

/**
 * The agreed price goes before the list price, even when it is 0. Two pieces listed at 100 and
 * agreed at 90, with one at 50, make 2 × 90 + 50 = 230.
 */
const sumOf = (lines: readonly ContractLine[]) =>
  cents(lines.reduce((sum, { price, intentPrice, num }) => sum + (intentPrice ?? price) * num, 0));

/** What every answer tells of a contract. */
function headOf(contract: Contract) {
  // Only the status looks at what was sold. `quotePrice` sums the contract's own lines, so an
  // order doesn't lower it, but units taken off do.
  const { status } = standingOf(contract);
  return {
    code: contract.code,
    statusCode: status,
    statusName: statusNames[status],
    quotePrice: sumOf([...contract.goods, ...contract.services]),
  };
}

function rowOf(contract: Contract): ContractRow {
  const { name = '', phone = '' } = customerOf(contract.userPin) ?? {};
  return {
    ...headOf(contract),
    id: contract.code,
    customerName: maskedName(name),
    customerAddress: `${regionNames(contract.address).join('')}***`,
    customerMobileEncrypt: seal('contact', phone),
  };
}

const skuOf = ({ skuId, name, picture, price, intentPrice, num }: ContractLine): ContractSku => ({
  skuCode: skuId,
  skuName: name,
  mainImage: picture,
  normalPrice: price,
  quantity: num,
  ...(intentPrice !== undefined && { intentPrice }),
});

/** Nothing that was sealed longer ago than its key can be read. */
const LOST = 'AAAA';

function detailOf(contract: Contract): ContractDetail {
  // These are the lines still open, with `num` lowered by what was sold, so they can add up to
  // less than the `quotePrice` from `headOf`.
  const { goods, services } = standingOf(contract);
  const { userPin: pin, address, plannedCommenceDate = '', isDamaged } = contract;
  const { name = '', phone = '' } = customerOf(pin) ?? {};
  // For a damaged contract all three sealed fields become unreadable, while the masked name and
  // phone are still filled in.
  const sealed = (text: string) => (isDamaged ? LOST : seal('contact', text));
  return {
    ...headOf(contract),
    plannedCommenceDate,
    serviceCompanyCode: 'FW01',
    serviceCompanyName: '杉禾舒适家服务有限公司',
    pendingOrderSkuList: goods.map(skuOf),
    pendingOrderServiceSkuList: services.map(skuOf),
    pendingOrderServiceSkuPrice: sumOf(services),
    customerInfo: {
      pin,
      name: maskedName(name),
      mobile: maskedPhone(phone),
      mobileEncrypt: sealed(phone),
      nameEncrypt: sealed(name),
      addressEncrypt: sealed(address.addressDetail),
      addressDetail: {
        provinceCode: address.provinceId,
        provinceName: address.provinceName,
        cityCode: address.cityId,
        cityName: address.cityName,
        countyCode: address.countyId,
        countyName: address.countyName,
        townCode: address.townId,
        townName: address.townName,
      },
    },
  };
}

const isGone = refused('合同不存在');

/** Whose contracts a list is about. */
function isShown({ staffPin, managerPin, shopId, tenant }: Contract, scene: number, call: Call): boolean {
  if (tenant !== call.tenant) return false;
  // Without a store for the call the id is undefined, and no contract matches.
  if (scene === SCENE.STORE_CONTRACT_MANAGEMENT) return shopId === storeOf(call)?.id;
  // Any scene other than the store's or the project manager's falls back to who made the contract.
  return (scene === SCENE.PROJECT_MANAGER ? managerPin : staffPin) === call.pin;
}

function isFound({ code, userPin }: Contract, word: string): boolean {
  const { name = '', phone = '' } = customerOf(userPin) ?? {};
  // An empty word finds everything. Only the word is put in capitals, which suits codes that begin
  // with HT.
  return !word || code.includes(word.toUpperCase()) || phone.includes(word) || inBothWays(name).includes(word);
}

/** Takes units off what nobody has ordered yet, all or none of them. */
function reduce(contract: Contract, changes: Extract<ContractChange, { operationType: 6 }>): Answer {
  const standing = standingOf(contract);
  const listOf = (type: number) => (type === TYPE.SERVICE ? 'services' : 'goods');
  // Checked before anything changes, and against the open units: of 5 agreed with 2 sold, 3 can
  // go. A product that isn't open counts as 0 units.
  const lacks = changes.contractProductChangeList.some(({ productCode, productTypeCode, quantity }) => {
    const open = standing[listOf(productTypeCode)].find(({ skuId }) => skuId === String(productCode));
    return !isCount(quantity) || quantity > (open?.num ?? 0);
  });
  if (lacks || !changes.contractProductChangeList.length) return refused('商品已下单或已变更，请刷新后重试');
  changeContract(contract.code, (one) => {
    for (const { productCode, productTypeCode, quantity } of changes.contractProductChangeList) {
      const line = one[listOf(productTypeCode)].find(({ skuId }) => skuId === String(productCode));
      // Comes off the agreed number, not the open one: 5 less 3 leaves 2, and with 2 sold
      // `standingOf` then finds none open.
      if (line) line.num -= quantity;
    }
  });
  cancelRefused(contract.code);
  // With nothing sold and nothing open the status is already CANCELED; `cancelContract` also
  // records that in `state` and releases the submitted quotations.
  if (standingOf(contract).status === STATUS.CANCELED) cancelContract(contract);
  return { data: true };
}

function change(request: ContractChange): Answer {
  const contract = contractByCode(request.code);
  if (!contract) return isGone;
  if (contract.state === 'cancelled') return refused('合同已取消');
  if (request.operationType === OPERATION.MODIFY_PRODUCT) return reduce(contract, request);
  // Every other operation type is taken as a new date for the start of the work.
  changeContract(contract.code, (one) => {
    one.plannedCommenceDate = request.plannedCommenceDate;
  });
  return { data: true };
}

/** Whoever is asked for says why nothing can be ordered. */
function check({ code, checkScene }: OrderCheck): Answer {
  const contract = contractByCode(code);
  if (!contract) return isGone;
  const { goods, services } = standingOf(contract);
  // The order of the checks decides which reason is given: a cancelled or waiting contract is
  // reported as such before an unpaid order is looked for.
  if (contract.state === 'cancelled') return refused('合同已取消');
  if (contract.state === 'waiting') return refused('顾客尚未确认合同，请先让顾客扫码确认');
  if (unpaidOf(contract)) return { success: false, resCode: 'RA1824', message: '该合同有待支付的订单，请先完成支付' };
  // The scene may come as text. Whatever isn't 1, a missing scene included, asks about goods, for
  // which the address isn't checked.
  const isForServices = Number(checkScene) === 1;
  if (isForServices && !isPlaceKnown(contract)) return refused('合同地址已失效，请联系管家更新');
  const open = isForServices ? services : goods;
  return open.length ? { data: true } : refused('合同内没有可下单的商品');
}

/** Contracts about a customer's home: its goods, and the services that install them. */
export const contractFunctions: GatewayFunctions = {
  'app.sch.contract.page'(search: ContractSearch, call) {
    const { page, searchKeyWord = '', status, queryScene = SCENE.CREATOR } = search;
    // Scene and word narrow the list before the status filter, which has to work out the standing
    // of each contract that is left.
    const found = allContracts()
      .filter((one) => isShown(one, Number(queryScene), call) && isFound(one, searchKeyWord.trim()))
      .filter((one) => !status || standingOf(one).status === Number(status));
    const { content, totalPages } = pageFrom1(found, page, search.size ?? search.pageSize);
    return { data: { content: content.map(rowOf), totalPages } };
  },
  'app.sch.contract.detail'({ contractCode }: { contractCode: string }) {
    const contract = contractByCode(contractCode);
    return contract ? { data: detailOf(contract) } : isGone;
  },
  'app.sch.contract.update.submit': change,
  'app.sch.contract.isAllowOrder': check,
};
