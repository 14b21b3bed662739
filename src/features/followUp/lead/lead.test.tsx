/*
 * Plays the gateway's answers to check how a lead is loaded, kept and forgotten. The first three
 * tests dispatch straight to the trackingDetail model, the last two render the page inside a real
 * navigation stack. The played answers read `items` and `waiting` when a request comes in, so a
 * test sets these before it loads. `app` and these variables are made anew before each test.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { navigation, router } from '#/app/router';
import { KivToast } from '#/components/dialog/KivToast';
import { Actions, setActions } from '#/shell/Actions';
import { dispatch } from '#/shell/store';
import type { FollowUpRecord } from '../followUpRecords';
import TrackingDetailView from './TrackingDetailView';

const DETAIL = 'app.leads.queryTrackDetail';
const NUMBER = 'app.leads.getPrivacyNum';

let app: App;
let said: string[];
let items: Partial<FollowUpRecord>[] | null;
/** Lets the answers arrive that wait, by lead. */
let waiting: Record<string, () => void> | undefined;

beforeEach(() => {
  [said, items, waiting] = [[], [], undefined];
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void said.push(text));
  // useLeadCalls looks up the phone's address as soon as the page mounts, so fetch has to answer
  // here without a network.
  vi.stubGlobal('fetch', async () => new Response('{"ip":"10.0.0.1"}'));
  app = freshApp({
    answers: {
      [DETAIL]: async ({ trackCode }) => {
        // Built before any waiting, so a held answer keeps the items that were set when it was
        // asked for.
        const answer =
          trackCode === 'gone'
            ? { success: false, message: '该顾客已由其他同事跟进' }
            : { data: { trackCode, status: 'WAITING_PROCESS', trackDetailItems: items } };
        // While `waiting` is set, each request parks its resolver under its trackCode. Two open
        // requests for the same lead would overwrite each other, so tests use different codes.
        if (waiting) await new Promise<void>((resolve) => Object.assign(waiting ?? {}, { [trackCode]: resolve }));
        return answer;
      },
      [NUMBER]: { data: null },
      'app.tde.decrypt': ({ customerPhoneEncrypt }) => ({ data: { customerPhone: customerPhoneEncrypt } }),
    },
  });
});

const load = (trackCode: string) =>
  dispatch({ type: 'trackingDetail/getTrackingDetail', params: { trackCode, queryCondition: 0 } });
const shown = () => app.getState().trackingDetail.trackDetailItems.map(({ id }) => id);
const asked = (functionId: string) => app.calls.filter((call) => call.functionId === functionId);

it('shows who is still to be called or wants to buy', async () => {
  // The first stays for its intentionTag 1 although its status is 1, the second for its status 0
  // although its tag is 5. The third comes with a number as id and a text as status, and must
  // still be kept, with its id as text. The last has neither mark and drops out.
  items = [
    { id: 'interested', status: 1, intentionTag: 1 },
    { id: 'to follow up', status: 0, intentionTag: 5 },
    // Ids may be longer than a number can be.
    { id: 4711 as never, status: '0' as never },
    { id: 'over', status: 1, intentionTag: 2 },
  ];
  await load('GJ1');
  expect(shown()).toEqual(['interested', 'to follow up', '4711']);
  // A failed answer says its message and also empties the model, so the customers of GJ1 don't
  // stay under another lead.
  await load('gone');
  expect([shown(), said, app.getState().trackingDetail.trackingDetail]).toEqual([[], ['该顾客已由其他同事跟进'], {}]);
  items = null;
  await load('GJ1');
  expect(shown()).toEqual([]);
});

it('never shows the customers of a lead that has closed, or was followed by another', async () => {
  playRouter('TrackingListView', 'TrackingDetailView');
  await load('before');
  // With a customer in the answer, a late one that was stored by mistake would show up in the
  // model.
  items = [{ id: '1', status: 0 }];
  waiting = {};
  // The request reaches the played gateway some time after the dispatch, so its resolver has to be
  // waited for.
  const arrive = async (trackCode: string) => {
    await vi.waitFor(() => expect(waiting).toHaveProperty(trackCode));
    waiting?.[trackCode]?.();
  };
  // Not awaited, because the page must close while the answer is still on its way. initState puts
  // a new object in place, by which the effect sees that the lead has closed.
  const closed = load('closed');
  Actions.pop();
  dispatch({ type: 'trackingDetail/initState' });
  await arrive('closed');
  await closed;
  expect(shown()).toEqual([]);

  const [first, second] = [load('first'), load('second')];
  // The answers come in reverse order: the one to the newer question is stored, and the older one
  // that follows is dropped.
  await arrive('second');
  await arrive('first');
  await Promise.all([first, second]);
  expect(app.getState().trackingDetail.trackingDetail.trackCode).toBe('second');
});

it("asks for a customer's own number once, unless there was none", async () => {
  const phones: string[] = [];
  const callBack = (phone: string) => void phones.push(phone);
  for (const customerPhoneEncrypt of ['139', '139', '', '']) {
    const params = { customerTrackDetailId: `of ${customerPhoneEncrypt}`, customerPhoneEncrypt };
    await dispatch({ type: 'trackingDetail/getRealNumber', params, callBack });
  }
  expect(phones).toEqual(['139', '139', '', '']);
  // The first 139 is asked for and the second is read from realNumberInfo. A customer without a
  // number is asked for both times, which makes 1 + 0 + 2 = 3 calls.
  expect(asked('app.tde.decrypt')).toHaveLength(3);
});

const Stack = createNativeStackNavigator();
const Detail = ({ route }: { route: { params?: object } }) => (
  <TrackingDetailView {...(route.params as { trackCode: string })} />
);
const Other = () => null;

function open(...leads: string[]): void {
  setActions(router);
  // The last lead given lies on top, and List at the bottom leaves somewhere to go when the last
  // lead is popped.
  const details = leads.map((trackCode) => ({ name: 'TrackingDetailView', params: { trackCode } }));
  render(
    <NavigationContainer ref={navigation} initialState={{ routes: [{ name: 'List' }, ...details] }}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="List" component={Other} />
        <Stack.Screen name="TrackingDetailView" component={Detail} />
        <Stack.Screen name="CustomerInfoView" component={Other} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

it('narrows the customers, calls them by their record, loads again on return and forgets them at the end', async () => {
  items = [{ id: 'GJ1-1', customerPin: 'su_wan', sourceType: 2, status: 0, dialable: true }];
  open('GJ1');
  await screen.findByText('su_wan');
  await press('待跟进');
  await press('待跟进');
  await press('有意向');
  await screen.findByText('su_wan');
  const conditions = () => asked(DETAIL).map(({ params }) => params.queryCondition);
  // The second press on the same tab leaves the condition at 3, so nothing is asked again: three
  // questions for four conditions set.
  expect(conditions()).toEqual([0, 3, 1]);

  fireEvent.click(screen.getByRole('button', { name: '拨打电话' }));
  await vi.waitFor(() => expect(asked(NUMBER)).toHaveLength(1));
  expect(asked(NUMBER)[0]?.params).toEqual({ customerTrackDetailId: 'GJ1-1', queryScene: 2, newVersionFlag: 1 });

  await press('su_wan');
  await act(async () => Actions.pop());
  // Coming back from the customer's page loads again with the tab that was chosen before, hence
  // the second 1.
  await vi.waitFor(() => expect(conditions()).toEqual([0, 3, 1, 1]));
  await vi.waitFor(() => expect(shown()).toEqual(['GJ1-1']));
  await act(async () => Actions.pop());
  expect(shown()).toEqual([]);
});

it('shows its own lead again after another one lay above it', async () => {
  items = [{ id: '1', status: 0 }];
  open('GJ1', 'GJ2');
  await screen.findByText('GJ2');
  // GJ2 empties the shared state as it closes, while GJ1 asks anew on coming to the top. Its
  // answer must survive that emptying.
  await act(async () => Actions.pop());
  await screen.findByText('GJ1');
  expect(shown()).toEqual(['1']);
});
