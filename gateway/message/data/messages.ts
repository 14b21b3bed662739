/*
 * Derives each person's messages anew on every call from notices, approvals, upgrades, leads and
 * orders; only what has been read is stored. messagesOf picks the records that concern the reader,
 * has the about functions word them, drops those whose page the reader can't open and sorts the
 * rest. Read marks refer to messages by id and time, so both must come out the same each time for
 * an unchanged record.
 */
import dayjs from 'dayjs';
import type { MessageJump } from '#/features/message/push/jump';
import { approvalKinds } from '../../approvals/data/approvalKinds';
import { type Flow, isAsked } from '../../approvals/data/approvalRecords';
import { allFlows, hasReached, nameOf, stateNameOf, waitsFor } from '../../approvals/data/approvals';
import { allUpgrades } from '../../circleFriends/data/circleUpgrades';
import type { Upgrade } from '../../circleFriends/data/circleUpgradesBegun';
import { stored } from '../../core/store';
import { aboutLeads } from '../../followUp/data/leadMessages';
import { TIME } from '../../order/data/orderBook';
import type { Order, SaleKind } from '../../order/data/orderRecords';
import { allOrders } from '../../order/data/orders';
import { isClaimable } from '../../order/rapidDelivery';
import { reachableFor } from '../../permissions/data/menus';
import type { Post } from '../../session/data/staff';
import type { KeptMessage } from './keptMessage';
import type { MessageKind } from './messageGroups';
import { notices } from './messageNotices';

/**
 * Fixed once at load. Counted from the present instead, a notice would grow newer with each call
 * and turn unread again after everything was marked read.
 */
const began = Date.now();
const minutesAgo = (minutes: number) => dayjs(began).subtract(minutes, 'minute').format(TIME);

/**
 * Kinds not listed here open the general order page.
 */
const detailPages: Partial<Record<SaleKind, string>> = {
  service: 'ServiceOrderDetail',
  warranty: 'ExtendeWarrantyOrderDetail',
};

/** Orders tell by themselves when they were made, paid and handed out. */
function aboutOrder(order: Order): KeptMessage[] {
  const { id, kind, lines, toPay, createTime, payTime, channelNo, userPin } = order;
  const [first] = lines;
  if (!first) return [];
  // Counts pieces, not lines: two lines with 2 and 1 pieces read as the first name and "等 3 件".
  const count = lines.reduce((sum, { num }) => sum + num, 0);
  const goods = count > 1 ? `${first.name} 等 ${count} 件` : first.name;
  const jump: MessageJump = {
    jumpType: 'app',
    pageRoute: (kind && detailPages[kind]) ?? 'MasterOrderDetail',
    selvoMenuRouter: 'OrderList',
    masterOrderId: id,
    orderId: id,
    userPin,
  };
  // The digit at the end keeps the messages of one order apart: order 123 gives 1231 when placed,
  // 1232 when paid and 1233 when picked up.
  const message = (nth: number, kind: MessageKind, title: string, at: string, more?: MessageJump): KeptMessage => ({
    id: `${id}${nth}`,
    kind,
    title,
    content: `订单 ${id}：${goods}`,
    createTime: at,
    jump: more ?? jump,
  });
  // An order from a channel has this one message, and only while it can be claimed; being paid or
  // picked up is not told.
  if (channelNo) {
    if (!isClaimable(order)) return [];
    const toList: MessageJump = {
      jumpType: 'app',
      pageRoute: 'RapidDeliveryOrderList',
      arrivedAudioPlay: true,
      audioSource: 'RQDDDJH',
    };
    return [message(0, 'rapid_delivery_notice', '速送订单待拣货', createTime, toList)];
  }
  // Times as "YYYY-MM-DD HH:mm:ss" sort as text in order of time, so the last one is the latest.
  // One line handed out is enough for the message.
  const handedOut = lines.flatMap((line) => line.handedOut?.at ?? []).toSorted();
  const pickedAt = handedOut.at(-1);
  return [
    message(1, 'order_placed', `新订单，应付 ¥${toPay}`, createTime),
    ...(payTime ? [message(2, 'order_paid', `顾客已付款 ¥${toPay}`, payTime)] : []),
    ...(pickedAt ? [message(3, 'order_picked', '顾客已提货', pickedAt)] : []),
  ];
}

const aboutApproval = (flow: Flow, reader: string): KeptMessage => {
  const { instanceId, flowKey, startTime, by, steps } = flow;
  // The reader's first step. For step 0, or -1 if there is none, no earlier step is found and the
  // start time is used; for step 2 it is the time at which step 1 was decided.
  const theirs = steps.findIndex(({ approver }) => isAsked(reader, flow, approver));
  const { name = '', advice } = approvalKinds[flowKey] ?? {};
  const advised = advice?.isPassable ? '建议通过' : (advice?.look ?? '等待审批');
  return {
    id: `8${instanceId}`,
    kind: 'approval_notice',
    title: name,
    content: waitsFor(reader, flow) ? advised : stateNameOf(flow),
    // Whoever decides later hears of it once those before them have agreed.
    createTime: steps[theirs - 1]?.outcome?.at ?? startTime,
    jump: { flowKey, instanceId, startUserName: nameOf(by), startVexaPin: by },
  };
};

/** Whoever asked may have no right to open approvals: the message says it all. */
function aboutRefusal({ flowKey, document, steps }: Flow): KeptMessage[] {
  // Compared with false, since a step that is still open has no outcome and is no refusal.
  const refusal = steps.find(({ outcome }) => outcome?.isAgreed === false)?.outcome;
  if (!refusal) return [];
  return [
    {
      id: document,
      kind: 'approval_refused',
      title: `${approvalKinds[flowKey]?.name}已驳回`,
      content: `${document} ${refusal.remark ?? ''}`.trim(),
      createTime: refusal.at,
    },
  ];
}

const aboutUpgrade = ({ number, name, askedAt, qyId, qyPin }: Upgrade): KeptMessage => ({
  id: `7${number}`,
  kind: 'qy_update_notify',
  title: '圈友申请升级',
  content: `${name} 申请升级，等待推荐人审核`,
  createTime: askedAt,
  jump: {
    jumpType: 'app',
    pageRoute: 'CircleFriendUpDetail',
    selvoMenuRouter: 'CircleFriendManage',
    qyId,
    qyPin,
    flowKey: 'friendsUpgradeFlow',
  },
});

/**
 * Somebody without a store comes with shopId 0.
 */
interface Reader {
  pin: string;
  post: Post;
  /** The store that they work for now. */
  shopId: number;
}

/** The page or mini-app that a message is about; none for those that anybody may read. */
const menuBehind = ({ jumpType, selvoMenuRouter, pageRoute, uuid }: MessageJump = {}) =>
  selvoMenuRouter ?? pageRoute ?? (jumpType?.startsWith('ostra') ? uuid : undefined);

/** All that somebody gets, the newest first. Leaders hear of their whole store. */
export function messagesOf({ pin, post, shopId }: Reader): KeptMessage[] {
  const { role, tenantId } = post;
  const leads = role === 'manager' || role === 'operations';
  // Their own orders count in whatever store they were made. Of others in the present store,
  // leaders get all and the rest only those without a staff member.
  const isTheirs = ({ tenant, shopId: at, staffPin }: Order) =>
    tenant === tenantId && (staffPin === pin || (at === shopId && (leads || !staffPin)));
  const isReachable = reachableFor(post);
  const told = notices
    .filter(({ roles }) => roles?.includes(role) ?? true)
    .map(({ ago, roles, ...notice }) => ({ ...notice, createTime: minutesAgo(ago) }));
  const flows = allFlows().filter(({ tenant }) => tenant === tenantId);
  // Shown to the recommender until they have given their recommendation.
  const upgrades = allUpgrades().filter(
    ({ tenant, recommender, recommendation }) => tenant === tenantId && recommender === pin && !recommendation,
  );
  // One flow may appear twice, as a request to its approver and as a refusal to whoever started
  // it. The sort key joins time and id, so messages of the same second keep their order from page
  // to page.
  return [
    ...told,
    ...flows.filter((flow) => hasReached(pin, flow)).map((flow) => aboutApproval(flow, pin)),
    ...flows.filter(({ by }) => by === pin).flatMap(aboutRefusal),
    ...upgrades.map(aboutUpgrade),
    ...aboutLeads(pin, tenantId),
    ...allOrders().filter(isTheirs).flatMap(aboutOrder),
  ]
    .filter(({ jump }) => {
      // Without a menu the message stays. Approval requests are such a case, as their jump names
      // no page.
      const menu = menuBehind(jump);
      return !menu || isReachable(menu);
    })
    .map((message) => ({ message, place: `${message.createTime} ${message.id}` }))
    .toSorted((a, b) => (a.place < b.place ? 1 : -1))
    .map(({ message }) => message);
}

interface Reading {
  /** Everything up to then is read. */
  until: string;
  /** And these. */
  ids: string[];
}
const readings = stored<Record<string, Reading>>('messagesRead', () => ({}));
/**
 * Whoever has no marks yet starts with everything read up to 26 hours before the start, and later
 * messages unread.
 */
const readingOf = (pin: string): Reading => readings.value[pin] ?? { until: minutesAgo(60 * 26), ids: [] };

/** Tells of each message whether somebody has read it. */
export function readBy(pin: string): (message: KeptMessage) => boolean {
  // Taken once, so the returned function doesn't notice marks that are made after this.
  const { until, ids } = readingOf(pin);
  const all = new Set(ids);
  return ({ id, createTime }) => createTime <= until || all.has(id);
}

/** Marks one message read, or all there are. */
export function markRead(pin: string, id?: string): void {
  const { until, ids } = readingOf(pin);
  readings.change((all) => {
    // A single id leaves the limit as it is, and the Set keeps it from being listed twice. Without
    // an id, or with an empty one, the limit moves to now and takes the place of the ids.
    all[pin] = id ? { until, ids: [...new Set([...ids, id])] } : { until: dayjs().format(TIME), ids: [] };
  });
}
