/*
 * Handles applications to upgrade circle friends, along with the look-ups that their forms need
 * and the invitation code for winning new friends. The recommender first approves or rejects an
 * application of their own, which is possible only while it is at fillInfo. An approved one has a
 * flow number, processCd, by which later steps find it again. The manager then names who will look
 * after the friend; agreeing to the approval is a separate call, handled elsewhere. Refusals come
 * back as answers with success false and a message, not as thrown errors.
 */
import { createHash } from 'node:crypto';
import type {
  Employee,
  Invitation,
  ServicePerson,
  UpgradeApplication,
  UpgradeChoice,
  UpgradeKey,
  UpgradeRow,
} from '#/features/circleFriends/upgrades/upgradeRecords';
import { circleUpgradStatusEnum as STATUS } from '#/shell/enums';
import { flowById, waitsFor } from '../approvals/data/approvals';
import { pageFrom1 } from '../core/pageFrom';
import { qrPicture } from '../core/qrPicture';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { inBothWays } from '../core/words/hongKong';
import { postOf, staff } from '../session/data/staff';
import { workplaceOf } from '../session/data/workplaces';
import { staffRecordOf } from '../session/session';
import { companiesOf } from './data/circleCompanies';
import { industries } from './data/circleFriendsBegun';
import { allUpgrades, assignServicer, recommend, statusOfUpgrade, upgradeByNumber } from './data/circleUpgrades';
import { flowOfUpgrade, tradeOf, type Upgrade } from './data/circleUpgradesBegun';

const FLOW = 'friendsUpgradeFlow';
/**
 * Shared by the handlers for applications that do not exist and those that the caller cannot
 * reach, so the two look alike.
 */
const unknown: Answer = { success: false, message: '没有找到该升级申请' };

const rowOf = (upgrade: Upgrade): UpgradeRow => ({
  qyId: upgrade.qyId,
  qyPin: upgrade.qyPin,
  qyName: upgrade.name,
  phone: upgrade.phone,
  flowKey: FLOW,
  applyTime: upgrade.askedAt,
  applyStatus: statusOfUpgrade(upgrade),
});

/** A staff member, by the name they sign in with or their account. */
function employeeOf(account: string | undefined, tenant: string): Employee | undefined {
  const found = staff.find((one) => one.pin === account || one.account === account);
  const post = postOf(found?.pin, tenant);
  // Somebody without a post in this tenant counts as not found, even if they are on the staff
  // list.
  if (!found || !post) return undefined;
  const { userName, mobile, shopId, shopName, divisionCode, divisionName } = staffRecordOf(found.pin, post);
  return {
    vexaErp: found.pin,
    userName,
    mobile,
    shopId: shopId ?? undefined,
    shopName,
    branchCode: divisionCode,
    branchName: divisionName,
  };
}

/**
 * Gives an empty object when no employee is found, so that spreading it in shown adds no service
 * fields.
 */
function servicePersonOf({ servicer, tenant }: Upgrade): ServicePerson {
  const one = employeeOf(servicer, tenant);
  if (!one) return {};
  return {
    servicerErp: one.vexaErp,
    servicerName: one.userName,
    servicerPhone: one.mobile,
    servicerShopId: one.shopId,
    servicerShopName: one.shopName,
    servicerBranchCd: one.branchCode,
    servicerBranchName: one.branchName,
  };
}

function shown(upgrade: Upgrade): UpgradeApplication {
  // There is no recommendation until the recommender has decided; the empty object lets the fields
  // below come out undefined.
  const { isAgreed, remark } = upgrade.recommendation ?? {};
  return {
    ...rowOf(upgrade),
    ...tradeOf(upgrade),
    ...servicePersonOf(upgrade),
    recommenderRemark: remark,
    attachments: upgrade.attachments.map((url) => ({ url })),
    processCd: isAgreed ? flowOfUpgrade(upgrade) : undefined,
  };
}

const ofCaller = ({ pin, tenant }: Call) =>
  allUpgrades().filter((one) => one.recommender === pin && one.tenant === tenant);

/** The application that an approval decides on. */
const behind = (processCd: string, { tenant }: Call): Upgrade | undefined => {
  // The flow must belong to the caller's tenant and be of the upgrade kind, as its document is
  // then read as an upgrade number. A missing flow fails the same comparison.
  const flow = flowById(processCd);
  return flow?.tenant === tenant && flow?.flowKey === FLOW ? upgradeByNumber(flow.document) : undefined;
};

/** The recommender decides, once. */
function decide({ qyId }: UpgradeKey, call: Call, said: Parameters<typeof recommend>[1]): Answer {
  const upgrade = ofCaller(call).find((one) => one.qyId === String(qyId));
  if (!upgrade) return unknown;
  // Anything past fillInfo has been decided already, so a repeated or late decision is refused
  // before recommend can overwrite the first.
  if (statusOfUpgrade(upgrade) !== STATUS.fillInfo) return { success: false, message: '此申请已处理' };
  recommend(upgrade, said);
  return {};
}

/** How circle friends are upgraded, and won. */
export const circleUpgradesFunctions: GatewayFunctions = {
  'app.qlf.getUpgradeApplies'(
    { phone = '', recommenderHandled, pageIndex }: { phone?: string; recommenderHandled: boolean; pageIndex: number },
    call,
  ) {
    // The comparison with recommenderHandled splits the list in two: false gives applications
    // still at fillInfo, true gives all others. Rows without a phone number drop out.
    const found = ofCaller(call)
      .map(rowOf)
      .filter((row) => (row.applyStatus !== STATUS.fillInfo) === recommenderHandled && row.phone?.includes(phone));
    const { content, totalPages } = pageFrom1(found, pageIndex, 10);
    return { data: { pageIndex, totalPages, data: content } };
  },
  'app.qlf.upgradeApplyInfo'({ processCd, qyId }: UpgradeKey & { processCd?: string }, call) {
    // With a processCd the application is found through its flow, whoever recommended it. Without
    // one, only the caller's own applications are searched.
    const upgrade = processCd ? behind(processCd, call) : ofCaller(call).find((one) => one.qyId === String(qyId));
    return upgrade ? { data: shown(upgrade) } : unknown;
  },
  'app.qlf.recommenderApprove'(
    {
      recommenderRemark: remark,
      industryId,
      enterpriseId,
      ...friend
    }: UpgradeKey & UpgradeChoice & { recommenderRemark?: string },
    call,
  ) {
    // A category is needed to approve, but the company may be left out. Rejecting needs neither.
    if (!industryId) return { success: false, message: '请选择圈友分类' };
    return decide(friend, call, { isAgreed: true, remark, industryId, enterpriseId });
  },
  'app.qlf.recommenderReject': ({ rejectMsg, ...friend }: UpgradeKey & { rejectMsg?: string }, call) =>
    decide(friend, call, { isAgreed: false, remark: rejectMsg }),
  'app.qlf.queryAllIndustryInfo': () => ({ data: industries }),
  'app.qlf.enterprise.page'({ shopId, enterpriseName = '', page, size }: Record<string, string>) {
    // A missing or unreadable shopId becomes NaN, for which companiesOf gives an empty list.
    const found = companiesOf(Number(shopId)).filter((one) => inBothWays(one.enterpriseName).includes(enterpriseName));
    return { data: pageFrom1(found, page, size) };
  },

  'app.userInfo.queryUserDetail'({ vexaErp }: { vexaErp: string }, { tenant }) {
    const data = employeeOf(vexaErp, tenant);
    return data ? { data } : { success: false, message: '没有找到该员工，请核对账号' };
  },
  'app.qlf.managerApprove'({ processCd, servicerErp }: ServicePerson & { processCd: string }, call) {
    const upgrade = behind(processCd, call);
    const flow = flowById(processCd);
    if (!upgrade || !flow) return unknown;
    // All checks come before assignServicer, so a refused call changes nothing. This one holds the
    // call to the person whose turn it is in the flow.
    if (!waitsFor(call.pin, flow)) return { success: false, message: '此审批已由同事处理' };
    const found = employeeOf(servicerErp, call.tenant);
    if (!found?.vexaErp) return { success: false, message: '没有找到该员工，请核对账号' };
    // Stores the pin that was found, not the text typed in, which may have been an account name.
    assignServicer(upgrade, found.vexaErp);
    return {};
  },

  'app.qlf.queryInvitationCodeAndQRCode'(_, { pin = '', tenant }) {
    const { shopId } = workplaceOf(pin, tenant);
    // The code is the first six hex digits of a hash over pin and tenant, so the same person gets
    // the same code each time without its being stored.
    const invitationCode = createHash('sha256').update(`${pin} ${tenant}`).digest('hex').slice(0, 6).toUpperCase();
    const qrCode = qrPicture(`https://m.selvo.example/circle?store=${shopId}&code=${invitationCode}`);
    return { data: { invitationCode, qrCode } satisfies Invitation };
  },
};
