/*
 * Runs the effects of the assess model against a local gateway, with a played stack of routes and
 * a partly faked device. A test opens items through open or dispatches an effect itself, then
 * looks at the callbacks, the routes and the state. The variable files holds the paths that exist
 * on the device, so a test decides by it whether a video can be found. Before each test the app is
 * made anew, the user is signed in and files is emptied.
 */
import { NativeModules } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { ownSession } from '#/../gateway/practice/data/simulation';
import { freshApp } from '#/../tests/freshApp';
import { connect, serveGateway, signIn } from '#/../tests/localGateway';
import { playRouter } from '#/../tests/playedRouter';
import { KivToast } from '#/components/dialog/KivToast';
import { today } from '#/shell/days';
import { Global } from '#/shell/Global';
import { dispatch, getStore } from '#/shell/store';

serveGateway();

/**
 * Read anew at each question about a path, so a test can let a video turn up while the app is
 * running.
 */
let files: string[];
/** Sends a file of the device; a journey shows that the browser's host does. */
const uploadFile = vi.fn(async ({ url }: { url: string }) => {
  const { ok } = await fetch(new URL(url, location.href), { method: 'PUT', body: 'film' });
  // Code 0 stands for an HTTP status from 200 to 299, -1 for any other.
  return { code: ok ? 0 : -1 };
});
const existence = async (path: string) => ({ code: 0, data: { exists: files.includes(path), isDirectory: false } });
/**
 * No recording runs, unless a test overrides this for a single call.
 */
const isRecording = vi.fn(async () => false);
const state = () => getStore().getState().AISimulationAssess;

beforeEach(() => {
  vi.spyOn(KivToast, 'showString').mockReturnValue();
  // The spread keeps the other functions of the module; uploadFile alone is replaced.
  const KivNativeUtil = { ...NativeModules.KivNativeUtil, uploadFile };
  const KivScreenRecordModule = { isRecording };
  freshApp({ host: { KivNativeUtil, KivScreenRecordModule, KivMaNativeApi: { fileExistsAtPath: existence } } });
  connect();
  signIn('lin_xia');
  Global.identityInfo = { ...Global.identityInfo, currTenant: 'F0' };
  dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'lin_xia', tenantId: 'F0' } });
  files = [];
});

/**
 * Returns the three spies along with the promise of the answer, which is not awaited here, so that
 * a test can let two openings overlap.
 */
function open(itemCode: string, paperCode = 'PA2601') {
  const [onError, onComplete, onExit] = [vi.fn(), vi.fn(), vi.fn()];
  const payload = { paperCode, itemCode, recordCode: 'R1' };
  const type = 'AISimulationAssess/startAssessItemBridgeFlow';
  const told = { onError, onComplete, onExit };
  return { ...told, answer: dispatch({ type, payload, ...told }) };
}

it('opens an item once for two taps, and tells both how it has ended', async () => {
  const routes = playRouter('HomeView', 'CommonMiniApp');
  // Both are dispatched before either is awaited, so the second tap arrives while the first is
  // still being dealt with.
  const taps = [open('PA2601-2'), open('PA2601-2')];
  for (const { answer } of taps) expect(await answer).toEqual({ success: true });
  expect(routes).toEqual(['HomeView', 'CommonMiniApp', 'ScreenRecordExam']);
  // Given as a bare code; the callbacks are expected to get it with the code as its name and an
  // empty description.
  const selectedPersona = { personaCode: 'P101' };
  await dispatch({ type: 'AISimulationAssess/completeAssessBridgeSession', payload: { selectedPersona } });
  const codes = { paperCode: 'PA2601', itemCode: 'PA2601-2' };
  const persona = { personaCode: 'P101', personaName: 'P101', description: '' };
  for (const { onComplete, onExit } of taps) {
    // Comparing the whole list of calls also proves that there was just one.
    expect(onComplete.mock.calls).toEqual([
      [{ success: true, reason: 'assess_item_enqueued', ...codes, selectedPersona: persona }],
    ]);
    expect(onExit).not.toHaveBeenCalled();
  }
  // No recording was marked as started, so endItem answers the callbacks and closes the exam page
  // instead of jumping to the mini-app.
  expect(routes).toEqual(['HomeView', 'CommonMiniApp']);
});

it('opens an item again whose page was closed by something else', async () => {
  const first = open('PA2601-2');
  await first.answer;
  // A new stack without the exam page stands for its having been closed elsewhere. The callbacks
  // of the first opening are still in the store, and its opener hears an exit when the item is
  // opened again.
  const routes = playRouter('HomeView', 'CommonMiniApp');
  await open('PA2601-2').answer;
  expect(first.onExit).toHaveBeenCalledOnce();
  expect(routes).toEqual(['HomeView', 'CommonMiniApp', 'ScreenRecordExam']);
});

it('opens the item that was tapped last', async () => {
  const routes = playRouter('CommonMiniApp');
  // The second opening begins before the first has finished. A single page comes up, for PA2602,
  // and the first opener hears an exit.
  const [first, second] = [open('PA2601-2'), open('PA2602-3', 'PA2602')];
  await Promise.all([first.answer, second.answer]);
  expect(first.onExit).toHaveBeenCalledOnce();
  expect(routes).toEqual(['CommonMiniApp', 'ScreenRecordExam']);
  expect(state().paperCode).toBe('PA2602');
});

it.each([
  ['no test', '', 'missing_params', { paperCode: '' }],
  ['a test that is gone', 'PA2601-1', 'paper_detail_failed', { paperCode: 'PA1' }],
  ['an item of another test', 'PA2602-1', 'item_not_found', {}],
] as const)(
  'says why nothing opens for %s',
  async (_, itemCode, reason, { paperCode = 'PA2601' }: { paperCode?: string }) => {
    const routes = playRouter('CommonMiniApp');
    const { answer, onError } = open(itemCode, paperCode);
    expect((await answer)?.success).toBe(false);
    // The codes told are the ones that were asked for, even when no such test or item exists.
    expect(onError.mock.calls).toEqual([[expect.objectContaining({ success: false, reason, paperCode, itemCode })]]);
    expect(routes).toEqual(['CommonMiniApp']);
  },
);

it('waits no longer for the recording of another item', async () => {
  playRouter('CommonMiniApp');
  // Belongs to PA2601-2, while the test opens PA2601-1; both the record of the recording and its
  // floating button have to go.
  const other = { mode: 'exam', paperCode: 'PA2601', itemCode: 'PA2601-2', sessionKey: 'S1' } as const;
  const payload = { ...other, videoPath: '', durationSec: 0 };
  dispatch({ type: 'AISimulationAssess/setScreenRecordResume', payload });
  dispatch({ type: 'AISimulationAssess/setFloatButtonVisible', visible: true });
  await open('PA2601-1').answer;
  expect(state()).toMatchObject({ screenRecordResume: null, floatButtonVisible: false });
});

it('opens no other item while the screen is recorded', async () => {
  const routes = playRouter('CommonMiniApp');
  dispatch({ type: 'AISimulationAssess/setScreenRecorderActive', active: true });
  // True for one question only. The first opening is refused; the later one gets the usual false
  // and succeeds, though the test itself has not taken back screenRecorderActive.
  isRecording.mockResolvedValueOnce(true);
  const { answer, onError } = open('PA2601-1');
  expect((await answer)?.success).toBe(false);
  expect(onError).toHaveBeenCalledOnce();
  expect(routes).toEqual(['CommonMiniApp']);
  // The system's question was closed instead, which nobody is told.
  expect(await open('PA2601-1').answer).toEqual({ success: true });
});

it('leads from a recorded item back to the list of tests, and leaves other pages alone', async () => {
  // Each pair holds the routes before and after. An exam page on top is replaced by the mini-app,
  // one beneath another page is merely closed, and if there is none the mini-app opens on top.
  for (const [open, left] of [
    [
      ['HomeView', 'ScreenRecordExam'],
      ['HomeView', 'CommonMiniApp'],
    ],
    [
      ['HomeView', 'ScreenRecordExam', 'OrderList'],
      ['HomeView', 'OrderList'],
    ],
    [['HomeView'], ['HomeView', 'CommonMiniApp']],
  ] as const) {
    const routes = playRouter(...open);
    // With this flag endItem takes the way through backToMiniApp; the reset on that way sets it
    // back to false.
    dispatch({ type: 'AISimulationAssess/setExamScreenRecordStarted', payload: { started: true } });
    await dispatch({ type: 'AISimulationAssess/completeAssessBridgeSession', payload: {} });
    expect(routes).toEqual(left);
    expect(state().examScreenRecordStarted).toBe(false);
  }
});

it('hands an item in and sends its video, also when it is submitted again', async () => {
  const item = { paperCode: 'PA2601', itemCode: 'PA2601-2' };
  const created = await dispatch({ type: 'AISimulationAssess/assessItemCreate', payload: item });
  const { sessionKey = '' } = created?.data ?? {};
  // The same path goes into files further down, which is how the video comes to exist for the
  // upload.
  const localVideoPath = `/selvo/screen_record/${today()}/${sessionKey}.mp4`;
  const payload = { ...item, sessionKey, localVideoPath, durationSec: 12.7 };
  const submit = () => dispatch({ type: 'AISimulationAssess/submitAssessItemAndEnqueue', payload });
  const status = async () =>
    (await dispatch({ type: 'AISimulationAssess/queryAssessUploadStatus', payload: item }))?.items[0]?.status;

  // Handing in succeeds although files is still empty; it is the upload afterwards that fails for
  // want of the video.
  expect(await submit()).toEqual({ success: true, enqueued: true });
  // The 12.7 seconds of the payload arrive as 12.
  expect(ownSession(sessionKey, 'lin_xia')).toMatchObject({ status: 1, videoDuration: 12 });
  // The upload goes on after submit has answered, so its status is asked for until it settles.
  await vi.waitFor(async () => expect(await status()).toBe('failed'));
  files.push(localVideoPath);
  const retry = { paperCode: item.paperCode, itemCodes: [item.itemCode] };
  const retried = await dispatch({ type: 'AISimulationAssess/retryAssessUpload', payload: retry });
  expect(retried).toEqual({ success: true, retried: [item.itemCode] });
  await vi.waitFor(() => expect(ownSession(sessionKey, 'lin_xia')?.status).toBe(2));
  await vi.waitFor(async () => expect(await status()).toBe('success'));
  // The video has arrived by now, and submitting once more still gives the same answer.
  expect(await submit()).toEqual({ success: true, enqueued: true });
});

it('tells the end of an item once more when the answer got lost', async () => {
  let times = 0;
  const update = () => {
    // Counted before the throw, so the broken first call is one of the two expected at the end.
    times += 1;
    if (times === 1) throw new Error('broken');
    return {};
  };
  freshApp({ answers: { 'app.simulation.assess.item.update': update } });
  const payload = { sessionKey: 'S1', itemCode: 'I1' };
  const end = () => dispatch({ type: 'AISimulationAssess/submitAssessItemSessionEnd', payload });
  expect([await end(), await end()]).toEqual([{ success: true }, { success: true }]);
  expect(times).toBe(2);
});

it('keeps the way back from a recorded item when another one does not open', async () => {
  // Item '1' gets index 0 and item '2' index 1.
  const items = ['1', '2'].map((itemCode) => ({ itemCode, scenarioCode: itemCode }));
  freshApp({
    answers: {
      'app.simulation.assess.paper.detail': { data: { assessPaperItemList: items } },
      'app.simulation.session.scenarioDetail': { success: false, message: '忙' },
    },
  });
  playRouter('CommonMiniApp');
  const payload = { paperCode: 'P', paperDetail: { assessPaperItemList: items } };
  dispatch({ type: 'AISimulationAssess/savePaper', payload });
  // Has to follow savePaper, which sets this flag to false.
  dispatch({ type: 'AISimulationAssess/setExamScreenRecordStarted', payload: { started: true } });
  // The test itself can be loaded, but the scenario of item '2' fails, so the opening breaks off
  // halfway.
  const { answer, onError } = open('2', 'P');
  expect(await answer).toEqual({ success: false, resCodeToMessage: '忙' });
  expect(onError).toHaveBeenCalledOnce();
  // An index of 1 would mean that the failed opening had already moved the state on to item '2'.
  expect(state()).toMatchObject({ examScreenRecordStarted: true, currentItemIndex: 0 });
});
