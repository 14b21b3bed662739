/*
 * Decides who may grant, deduct, appeal or confirm points, and carries out what passes. Calls
 * arrive through the table at the end; entries wrapped in `forHolders` first look for a button
 * among the menus of the caller's post. Grants and deductions then share one booking path, which
 * writes only after its checks have passed. Appeals and monthly summaries work from the caller's
 * own entries instead. A failed check comes back as a refusal to show, not as a thrown error.
 */
import { ALLOWED_MENU_ROUTERS, PERMISSION_BUTTONS } from '#/features/permissions/permissions';
import { DirectionEnum, MANAGER_ROLE_CODES, mayAppeal } from '#/features/points/constants';
import type { Appeal, Booking, Deduction, Grant } from '#/features/points/pointsRecords';
import { refused } from '../cart/cartAdd';
import { isKept } from '../core/files';
import { pageFrom1 } from '../core/pageFrom';
import type { Answer, Call, GatewayFunctions, Handler } from '../core/types';
import { fileNamed } from '../order/data/orderPhotos';
import { menuGroupsOf } from '../permissions/data/menus';
import { postOf, staff, staffByPin } from '../session/data/staff';
import { appealAgainst, bookPoints, cardsLeft, pointsEntries, pointsRecordOf, takeCard } from './data/points';
import { confirmMonth, summariesOf } from './data/pointsMonths';
import { choicesOf, pointsItemOf, pointsRules } from './data/pointsRules';
import { deductedPoints, grantedCards, ownEntries, pointsAccount, shopOf } from './pointsRecords';

const { POSITIVE, NEGATIVE } = DirectionEnum;

type Button = 'PointsIssue' | 'PointsDeduct' | 'PointsBasicOperation';

/**
 * The right comes from the menus of the caller's post in this tenant: the button must be a child
 * of the points home menu. A missing post, menu or child list counts as no right.
 */
function may({ pin, tenant }: Call, button: Button): boolean {
  const post = postOf(pin, tenant);
  const menus = post ? menuGroupsOf(post, false).flatMap(({ menuList }) => menuList) : [];
  const points = menus.find((menu) => menu?.menuRouter === ALLOWED_MENU_ROUTERS.EmployeePointsHome);
  return points?.childMenuList?.some(({ menuCode }) => menuCode === PERMISSION_BUTTONS[button]) ?? false;
}

/** Answers those who have the right, whatever their page shows. */
const forHolders =
  <P>(button: Button, answer: (params: P, call: Call) => Answer): Handler =>
  (params: P, call) =>
    may(call, button) ? answer(params, call) : refused('暂无此操作权限，请联系店长');

/** Books what a form brings. Sent again, it counts once, and with something else it is refused. */
function book(directionCode: 1 | 2, booking: Booking, remark: string, call: Call): Answer {
  // `vexaErp` is the pin of the person who gets the points, while `call.pin` is the one who books
  // them.
  const { bookingNo, vexaErp: pin = '', detailCode, evidenceAttachments } = booking;
  const shopId = shopOf(call);
  // This lookup has to come before the other checks. A repeat of the grant that took the last card
  // would otherwise be told that no cards are left, although it was booked.
  const known = pointsEntries().find((entry) => entry.bookingNo === bookingNo);
  if (known) {
    const name = staffByPin(known.pin)?.name ?? '';
    // Only the person and the chosen item are compared. A repeat with another remark or other
    // pictures is answered as done, and the first ones stay.
    return known.pin === pin && known.detailCode === detailCode
      ? { data: true }
      : refused(`已登记给${name}，如需再登记请重新填写`);
  }
  // An unknown pin leaves this undefined and is refused like somebody from another store. Nobody
  // can book points for themselves.
  const colleague = staffByPin(pin)?.posts.some((post) => post.shopId === shopId);
  if (!colleague || pin === call.pin) return refused('该员工不在本店');
  if (!choicesOf(directionCode).some((item) => item.detailCode === detailCode))
    return refused('该选项已失效，请重新选择');
  // Only grants use up cards: with one left a grant still passes, with none it is refused, and a
  // deduction goes through either way.
  if (directionCode === POSITIVE && cardsLeft(shopId) <= 0) return refused('本店积分卡已全部发放');
  const pictures = evidenceAttachments.map(fileNamed);
  // `every` is true for an empty list, so a booking without pictures passes.
  if (!pictures.every(isKept)) return refused('照片不存在，请重新上传');
  bookPoints({ directionCode, pin, shopId, detailCode, remark, pictures, source: '店长登记', bookingNo });
  if (directionCode === POSITIVE) takeCard(shopId);
  return { data: true };
}

function appeal({ flowId, appealRemark, appealAttachments }: Appeal, call: Call): Answer {
  // The search covers the caller's own entries alone, so the flowId of a colleague's entry is
  // refused just like an unknown one.
  const entry = ownEntries(call).find((one) => one.flowId === flowId);
  if (!entry || !mayAppeal(pointsRecordOf(entry))) return refused('该记录已申诉或已过申诉期');
  const pictures = appealAttachments.map(fileNamed);
  if (!pictures.every(isKept)) return refused('照片不存在，请重新上传');
  appealAgainst(flowId, appealRemark, pictures);
  return { data: true };
}

interface StaffQuery {
  name?: string;
  vexaErp?: string;
  page: number | string;
  size: number | string;
}

/** Who works in the store. */
function colleagues({ name = '', vexaErp = '', page, size }: StaffQuery, call: Call): Answer {
  const shopId = shopOf(call);
  // An empty filter matches everybody, since each string includes ''. The pin filter is
  // lower-cased first, so 'JIANG' is looked up as 'jiang'.
  const found = staff.filter(
    (one) =>
      one.posts.some((post) => post.shopId === shopId) &&
      one.name.includes(name) &&
      one.pin.includes(vexaErp.toLowerCase()),
  );
  const { content, last } = pageFrom1(found, page, size);
  // The pin goes out under both names; `vexaErp` is the one that a booking sends back.
  const people = content.map(({ pin, name: personName }) => ({ pin, vexaErp: pin, name: personName }));
  return { data: { content: people, last, number: Number(page) } };
}

const ownSummaries = (call: Call) => summariesOf(`${call.pin}-${call.tenant}`, ownEntries(call));

function confirm({ summaryCode }: { summaryCode: string }, call: Call): Answer {
  const summary = ownSummaries(call).find((one) => one.summaryCode === summaryCode);
  // A month that is already confirmed passes too, so a repeated confirmation succeeds. A code that
  // is not among the caller's summaries fails both tests.
  if (!summary?.canConfirm && !summary?.isConfirmed) return refused('该月份不能确认');
  confirmMonth(summaryCode);
  return { data: true };
}

/**
 * In milliseconds.
 */
const THINKING = 1500;

/** Points that managers give and take, appeals against them, and what they come to each month. */
export const pointsFunctions: GatewayFunctions = {
  'app.base.user.roles': (_, call) => ({
    data: { roleList: may(call, 'PointsIssue') ? MANAGER_ROLE_CODES.map((roleCode) => ({ roleCode })) : [] },
  }),
  'app.staff.page': colleagues,
  'app.points.account': pointsAccount,
  'app.points.flow.list': forHolders('PointsIssue', grantedCards),
  'app.points.deduct.flow.list': forHolders('PointsDeduct', deductedPoints),
  'app.points.grant': forHolders<Grant>('PointsIssue', ({ evidenceRemark, ...booking }, call) =>
    book(POSITIVE, booking, evidenceRemark, call),
  ),
  'app.points.deduct.create': forHolders<Deduction>('PointsDeduct', ({ deductReason, ...booking }, call) =>
    book(NEGATIVE, booking, deductReason, call),
  ),
  'app.points.appeal.create': appeal,
  'app.points.rule.list': () => ({ data: { list: pointsRules.map(({ items: _, ...rule }) => rule) } }),
  'app.points.rule.detail.list': ({ ruleCode }: { ruleCode: string }) => ({
    data: {
      list: pointsRules
        .find((rule) => rule.ruleCode === ruleCode)
        ?.items.map(({ reason: _, picture: __, ...item }) => item),
    },
  }),
  /** Takes the time that somebody would need to look at the pictures. */
  'app.points.reason.suggest': async ({ detailCode }: { detailCode: string }) => {
    await new Promise((resolve) => setTimeout(resolve, THINKING));
    // An unknown code gives no reason, but still a successful answer.
    return { data: { reason: pointsItemOf(detailCode)?.reason } };
  },
  'app.points.commission.performance.list': forHolders('PointsBasicOperation', (_, call) => ({
    data: { list: ownSummaries(call) },
  })),
  'app.points.commission.confirm': forHolders('PointsBasicOperation', confirm),
};
