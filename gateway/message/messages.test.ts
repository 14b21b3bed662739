/*
 * Drives the gateway's functions as the application would and checks which messages staff receive
 * and when these count as read. Most calls go through the ask helper as zhou_yuan, while payments
 * and approvals are changed directly in their data modules, so the cases show that messages follow
 * from those changes. Reading is reported through the app.messageNotice functions and looked up
 * through the app.message functions too, which ties the two services to one state.
 */
import dayjs from 'dayjs';
import { beforeEach, expect, it, vi } from 'vitest';
import type { GroupSummary, Message, SingleGroupPage } from '#/features/message/messageRecords';
import type { GroupListAnswer } from '#/features/message/messageService';
import { JumpTypeEnum } from '#/features/permissions/jumpRecord';
import { allFlows, decide, waitsFor } from '../approvals/data/approvals';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import { allOrders, payOrder } from '../order/data/orders';

beforeEach(() => openStore());

/**
 * The type parameter is only a cast, and an unknown function id gives undefined instead of an
 * error, so a misspelt id shows up in the expectations.
 */
const ask = async <T>(functionId: string, params: object = {}, pin = 'zhou_yuan'): Promise<T> =>
  (await functions[functionId]?.(params, { functionId, pin, tenant: 'F0', language: 'zh_CN' })) as T;
const groups = async () => (await ask<{ data: GroupSummary[] }>('app.message.groupSummary')).data;
const list = async (firstLevelCode: string, secondLevelCode?: string) =>
  (await ask<GroupListAnswer>('app.message.list', { firstLevelCode, secondLevelCode, page: 0, size: 50 })).dataList ??
  [];
/**
 * The jump is JSON text inside extras. A message without extras, or without a jumpType in them,
 * counts as 'default'.
 */
const jumpTypeOf = ({ extras }: Message) => (extras ? JSON.parse(extras).jumpType : undefined) ?? 'default';

it('has a message for every kind of target', async () => {
  const all = (await Promise.all((await groups()).map(({ groupCode }) => list(groupCode)))).flat();
  // Comparing sets fails in both directions: when a jump type has no message, and when a message
  // has a type outside the enum.
  expect(new Set(all.map(jumpTypeOf))).toEqual(new Set(Object.values(JumpTypeEnum)));
});

it('tells of a payment at once, and both services know what is read', async () => {
  const order = allOrders().find(({ state, shopId, limit, isTransfer }) => {
    return state === 1 && shopId === 1001 && !limit && !isTransfer;
  });
  expect(payOrder(order?.id)).toBeUndefined();
  const [message] = await list('02', 'order_paid');
  expect(message).toMatchObject({ beRead: false, businessType: 'order_paid' });
  expect(message?.content).toContain(order?.id);

  // Read through one service, then looked up through both: the list must show the flag, and the
  // page filtered by beRead false must have dropped the message.
  await ask('app.messageNotice.reportRead', { ids: String(message?.id) });
  expect((await list('02', 'order_paid'))[0]?.beRead).toBe(true);
  const query = { businessType: 'order_paid', beRead: false, page: 0, size: 10 };
  const { data } = await ask<{ data: SingleGroupPage }>('app.messageNotice.message.oneGroup.page', query);
  expect(data.messagePage?.content?.map(({ id }) => id)).not.toContain(message?.id);

  // Without ids the report covers everything that the reader has, so the total and each group's
  // count must both reach zero.
  await ask('app.messageNotice.reportRead');
  expect(await ask('app.message.hasUnread')).toEqual({ data: false });
  expect((await groups()).every(({ unreadMessageCount }) => unreadMessageCount === 0)).toBe(true);
});

it('brings an application to headquarters as new when the store has agreed', async () => {
  // More than one step is needed, so that the agreement of zhou_yuan passes the application on
  // instead of ending it.
  const flow = allFlows().find((one) => one.steps.length > 1 && waitsFor('zhou_yuan', one));
  const hasUnread = () => ask('app.message.hasUnread', {}, 'shen_ruolan');
  // Everything is read first, so the later true can only come from the decision.
  await ask('app.messageNotice.reportRead', {}, 'shen_ruolan');
  expect(await hasUnread()).toEqual({ data: false });
  // Only Date is replaced, so promises and timers run as usual while the decision falls an hour
  // after the reading.
  vi.useFakeTimers({ toFake: ['Date'], now: dayjs().add(1, 'hour').toDate() });
  decide(String(flow?.instanceId), { isAgreed: true, by: 'zhou_yuan' });
  expect(await hasUnread()).toEqual({ data: true });
});
