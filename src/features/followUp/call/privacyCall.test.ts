import { renderHook } from '@testing-library/react';
import { NativeModules } from 'react-native';
import { beforeEach, expect, it, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { KivDialog, type KivDialogProps } from '#/components/dialog/KivDialog';
import { TopView } from '#/components/page/TopView';
import { Actions } from '#/shell/Actions';
import type { PrivateNumber } from '../followUpRecords';
import { useLeadCalls } from '../lead/useLeadCalls';
import { formatPrivacyPhone } from './PrivacyCallContent';
import { cancelPrivacyCall, requestPrivacyCall } from './privacyCall';

const plain: PrivateNumber = { dataType: 0, privacyNum: '17000000001', employeePhoneDes: '13800000001' };
const throughPage: PrivateNumber = { dataType: 1, customerPhoneEncry: 'sealed', route: '1' };

let routes: readonly string[];
let dialogs: KivDialogProps[];
let dialled: string[];
let logged: unknown[];
/** Lets the number for a customer arrive. */
let arrive: Record<string, (number: PrivateNumber) => void>;
/** Lets the phone's public address arrive. */
let tellAddress: (address: string) => void;
/** The address is asked for once a second at most. */
let later = 0;
const { now } = Date;

beforeEach(() => {
  [dialogs, dialled, logged, arrive] = [[], [], [], {}];
  routes = playRouter('DepositDepositList');
  later += 10_000;
  vi.spyOn(Date, 'now').mockImplementation(() => now() + later);
  vi.spyOn(KivDialog, 'show').mockImplementation((props) => void dialogs.push(props));
  for (const channel of ['info', 'warn', 'error', 'log'] as const)
    vi.spyOn(console, channel).mockImplementation((...words) => void logged.push(...words));
  const waiting = new Promise<Response>((resolve) => {
    tellAddress = (address) => resolve(new Response(JSON.stringify({ ip: address })));
  });
  vi.stubGlobal('fetch', () => waiting);
  const { KivNativeUtil } = NativeModules;
  freshApp({
    host: {
      KivNativeUtil: {
        ...KivNativeUtil,
        requestPermission: async () => ({ code: 0 }),
        checkMicrophoneAuthority: async () => ({ status: 0 }),
        async callPhone(phone: string) {
          dialled.push(phone);
          throw new Error(`can't open tel:${phone}`);
        },
      },
    },
    answers: {
      'app.leads.getPrivacyNum': ({ customerPhone, customerTrackDetailId }) =>
        new Promise((resolve) => {
          arrive[customerPhone ?? customerTrackDetailId] = (data) => resolve({ data });
        }),
    },
  });
});

async function ask(customerPhone: string) {
  requestPrivacyCall({ customerPhone, userPin: 'lin_xia' });
  await vi.waitFor(() => expect(arrive[customerPhone]).toBeDefined());
}
const settle = () => new Promise((resolve) => setTimeout(resolve, 30));

it('calls whoever was pressed last, and logs no number', async () => {
  await ask('first');
  await ask('second');
  arrive.second?.(plain);
  await vi.waitFor(() => expect(dialogs).toHaveLength(1));
  arrive.first?.({ ...plain, privacyNum: '17000000002' });
  await settle();
  expect(dialogs).toHaveLength(1);
  dialogs[0]?.onConfirm?.();
  dialogs[0]?.onConfirm?.();
  await vi.waitFor(() => expect(logged.join()).toContain('executePrivacyCall'));
  expect(dialled).toEqual(['17000000001']);
  expect(JSON.stringify(logged)).not.toMatch(/1[37]0000|138000/);
});

test.each<[string, () => void]>([
  ['its page was left', () => Actions.push({ routeName: 'DepositSubmitDeposit' } as never)],
  ['it was cancelled', cancelPrivacyCall],
])('no number is offered after %s', async (_, leave) => {
  await ask('c');
  leave();
  arrive.c?.(plain);
  await settle();
  expect(dialogs).toEqual([]);
});

test.each<[string, boolean]>([
  ['opens once its address is known', false],
  ['stays closed after the call was cancelled', true],
])('the calling page %s', async (_, isCancelled) => {
  await ask('c');
  arrive.c?.(throughPage);
  await vi.waitFor(() => expect(dialogs).toHaveLength(1));
  dialogs[0]?.onConfirm?.();
  dialogs[0]?.onConfirm?.();
  await settle();
  expect(routes).toEqual(['DepositDepositList']);
  if (isCancelled) dialogs[0]?.onClose?.();
  tellAddress('10.0.0.1');
  await settle();
  expect(routes.slice(1)).toEqual(isCancelled ? [] : ['CustomerAcquisitionH5']);
});

it('takes the question away when the phone gives no microphone, since it can be answered only once', async () => {
  const refuse = () => Promise.reject(new Error('busy'));
  Object.assign(NativeModules.KivNativeUtil, { requestPermission: refuse, checkMicrophoneAuthority: refuse });
  await ask('c');
  arrive.c?.(throughPage);
  await vi.waitFor(() => expect(dialogs).toHaveLength(1));
  const hide = vi.spyOn(TopView, 'remove');
  dialogs[0]?.onConfirm?.();
  await vi.waitFor(() => expect(hide).toHaveBeenCalled());
});

it('opens the calling page at once for a customer of a lead, whose page knows the address', async () => {
  tellAddress('10.0.0.1');
  const { result } = renderHook(useLeadCalls);
  await settle();
  result.current({ id: 'GJ1-1', sourceType: 2 });
  await vi.waitFor(() => expect(arrive).toHaveProperty('GJ1-1'));
  arrive['GJ1-1']?.(throughPage);
  await vi.waitFor(() => expect(dialogs).toHaveLength(1));
  const hide = vi.spyOn(TopView, 'remove');
  const push = vi.spyOn(Actions, 'push');
  dialogs[0]?.onConfirm?.();
  expect(hide).toHaveBeenCalled();
  await vi.waitFor(() => expect(push.mock.calls[0]?.[0].props).toMatchObject({ userRealIp: '10.0.0.1' }));
});

test.each([
  ['13800000001', '138-0000-0001'],
  ['1380', '138-0'],
  ['138', '138'],
  ['138000000012', '138-0000-0001-2'],
  [undefined, ''],
])('%s reads %s', (phone, shown) => expect(formatPrivacyPhone(phone)).toBe(shown));
