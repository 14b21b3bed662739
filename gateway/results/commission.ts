/*
 * Answers the calls around commission pay-outs: filing an identity, looking up banks and regions,
 * keeping an account and correcting a refused pay-out. The handlers for personal data take the
 * owner from the call, not from its parameters, and use that key in both the identity and the
 * pay-out data. An identity has to be on file before an account can be saved, and that account
 * decides the state of the listed pay-outs. Refusals come back as `success: false` with a message.
 */
import {
  type BankAccount,
  type Filing,
  identityStatusEnum,
  payOutStateEnum,
} from '#/features/results/payOut/payOutRecords';
import type { Call, GatewayFunctions } from '../core/types';
import { isReadFor } from './cardReading';
import { banks, branchesOf, citiesOf, provinces } from './data/banks';
import { accountOf, fileIdentity, identityOf, keepAccount } from './data/payOutIdentities';
import { correctPayOut, payOutsOf } from './data/payOuts';

/**
 * Gives keys such as "zhou_yuan F0". The identity records and corrected accounts are stored under
 * this form, so changing it would orphan them.
 */
const ownerOf = ({ pin, tenant }: Call) => `${pin} ${tenant}`;
const ownIdentity = (call: Call) => identityOf(ownerOf(call), call.pin ?? '');

function ownPayOuts(call: Call) {
  const account = accountOf(ownIdentity(call) ?? {});
  // Without a card number this passes undefined, as an object of empty fields would still be
  // truthy and let payOutsOf mark months as paid.
  return payOutsOf(ownerOf(call), account.bankCardNo ? account : undefined);
}

interface BranchSearch {
  provinceCode: string;
  cityCode: string;
  opBankName: string;
}

/** Where commission goes: who somebody is, their account, and what was paid out. */
export const commissionFunctions: GatewayFunctions = {
  'app.commission.identity.query'(_, call) {
    const identity = ownIdentity(call);
    return { data: { data: identity ? [identity] : [] } };
  },
  'app.commission.identity.file'(filing: Filing, call) {
    const { pin = '' } = call;
    // Filing again during the 5000 ms review would restart it, since fileIdentity sets a new
    // filing time.
    if (ownIdentity(call)?.status === identityStatusEnum.UNDER_REVIEW)
      return { success: false, message: '认证审核中，请勿重复提交' };
    if (!filing.memberProtocolDTOList.every(({ imageId }) => isReadFor(pin, imageId))) {
      return { success: false, code: '-19', message: '请重新拍摄身份证' };
    }
    fileIdentity(ownerOf(call), pin, filing);
    return {};
  },

  'app.commission.bank.list': () => ({ data: banks }),
  'app.commission.bank.branches': ({ opBankName, provinceCode, cityCode }: BranchSearch) => ({
    data: branchesOf(opBankName, provinceCode, cityCode),
  }),
  'app.commission.region.provinces': () => ({ data: provinces() }),
  'app.commission.region.cities': ({ parentCode }: { parentCode: string }) => ({ data: citiesOf(parentCode) }),

  'app.commission.account.query': (_, call) => ({ data: ownIdentity(call) ?? null }),
  'app.commission.account.save'(account: BankAccount, call) {
    if (!ownIdentity(call)) return { success: false, message: '请先完成实名认证' };
    // accountOf keeps just the nine account fields. identityOf spreads the account over the
    // person, so a stray `name` would otherwise replace the filed one.
    keepAccount(ownerOf(call), accountOf(account));
    return {};
  },

  'app.commission.payOut.list'(_, call) {
    const payOuts = ownPayOuts(call);
    const paging = { pageNum: 1, pageSize: payOuts.length, total: payOuts.length, pages: 1, lastFlag: true };
    return { data: payOuts, ...paging };
  },
  'app.commission.payOut.changeAccount'({ requestId, ...account }: BankAccount & { requestId: string }, call) {
    const payOut = ownPayOuts(call).find((one) => one.requestId === requestId);
    // An unknown requestId finds nothing and is refused here too. Once corrected, a pay-out turns
    // to TO_PAY, so a second correction gets this same message.
    if (payOut?.state !== payOutStateEnum.REFUSED_BY_BANK) return { success: false, message: '此笔佣金无需更正账户' };
    correctPayOut(ownerOf(call), requestId, accountOf(account));
    return {};
  },
};
