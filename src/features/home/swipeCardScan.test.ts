/*
 * Plays whole scans against a fake native scan page and a fake dispatch, and compares the order of
 * what happened. Native calls, dialog texts, action types and opened routes all go into the one
 * list `did`, which `scan` empties, fills and returns.
 */
import { expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { type Router, setActions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { setStore } from '#/shell/store';
import { scanSwipeCard } from './swipeCardScan';

type Sent = { type: string; [field: string]: unknown };

/**
 * The tenant is a number here and the text '100' in Global, so the paying cases also show that the
 * two kinds compare as equal.
 */
const card = { shopGuidePin: 'lin', tenantId: 100, payType: 1, orderNo: '7' };
const did: string[] = [];
const note = (what: string) => () => void did.push(what);

/** Scans a code that the gateway expands to `answer`; the staff member then presses "confirm", or "cancel". */
async function scan(answer: unknown, press: 'confirm' | 'cancel' = 'cancel'): Promise<string[]> {
  // Emptied in place, because the functions made by `note` push into this very array.
  did.length = 0;
  const app = freshApp({
    host: {
      KivNativeUtil: {
        closeScanPage: note('close'),
        restartScan: note('restart'),
        showScanPageDialog({ content }: { content: string }, onCancel: () => void, onConfirm: () => void) {
          did.push(content);
          (press === 'confirm' ? onConfirm : onCancel)();
        },
      },
    },
  });
  Global.identityInfo.tenantRelations = { techTenantId: '100' };
  app.dispatch({ type: 'Common/updateState', payload: { userInfo: { pin: 'lin' } } });
  const dispatch = async (action: Sent) => {
    // Opening the scan page hands over a scanned code at once, and expanding it gives `answer`.
    // Other actions are just noted by type, so no payment or refund runs.
    if (action.type === 'Common/toScanPage') await (action.scanCallback as (result: object) => void)({ data: 'short' });
    else if (action.type === 'Common/shortDataDecompress') return answer;
    else did.push(action.type);
  };
  // The user was set through the real dispatch above; from here on the scanned code meets the fake
  // one, while getState still reads the real state.
  setStore({ ...app, dispatch: dispatch as unknown as typeof app.dispatch });
  setActions({ ...({} as Router), push: ({ routeName }) => void did.push(routeName), getCurrentRoutes: () => [] });
  scanSwipeCard();
  // scanSwipeCard gives back nothing to wait for. A timer runs after the promise steps that are
  // already queued, so the list is complete by then.
  await new Promise((done) => setTimeout(done));
  return did;
}

const otherTenant = '此订单属于其他租户，请切换后再扫描';
const otherAccount = '此订单由其他账号创建，请切换账号后再扫描';

it.each<[string, unknown, 'confirm' | 'cancel', string[]]>([
  ['pays an order', JSON.stringify(card), 'cancel', ['close', 'Pay/startScanCodePay']],
  ['pays one in the way 0', { ...card, payType: 0 }, 'cancel', ['close', 'Pay/startScanCodePay']],
  ['refunds one', { ...card, payType: undefined }, 'cancel', ['close', 'Pay/doVexaPayRefund']],
  ['goes on after an unknown code', false, 'cancel', ['restart']],
  ['refuses another tenant', { ...card, tenantId: 'X' }, 'cancel', [otherTenant, 'restart']],
  ['stops at another tenant', { ...card, tenantId: 'X' }, 'confirm', [otherTenant, 'close']],
  ['offers another account', { ...card, shopGuidePin: 'wu' }, 'confirm', [otherAccount, 'close', 'PersonalCenter']],
  ['gives up on what it cannot read', 'no JSON', 'cancel', ['close']],
])('%s', async (_, answer, press, expected) => {
  expect(await scan(answer, press)).toEqual(expected);
});
