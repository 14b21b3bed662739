/*
 * Sends messages to the mini-app bridge as a page would, and checks the answers, the events told
 * to the page and the scripts run in it. The helper `ask` turns the answer callback into a
 * promise, and openPage registers a page whose events are collected. Sessions are created through
 * a local gateway with a signed-in user, so a test can look up there what became of them. Open
 * pages live in a list of the module, so a test that opens one has to close it, or it stays on top
 * for the tests after it.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { ownSession } from '#/../gateway/practice/data/simulation';
import { freshApp } from '#/../tests/freshApp';
import { connect, serveGateway, signIn } from '#/../tests/localGateway';
import { playRouter } from '#/../tests/playedRouter';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { today } from '#/shell/days';
import { Global } from '#/shell/Global';
import { dispatch, getStore } from '#/shell/store';
import { type AiSimulationAnswer, type AiSimulationEvent, openAiPage } from './aiPages';
import { handleAiSimulationMessage } from './handleAiSimulationMessage';

vi.mock('#/features/miniapp/jumpToMiniAppFunc', () => ({ jumpToMiniAppFunc: vi.fn() }));
serveGateway();

const chrome = { onScreenPageChromeChange: vi.fn(), getBottomBarHeight: () => Number.NaN };
const ask = (method?: string, params?: unknown) =>
  new Promise<AiSimulationAnswer>((resolve) => {
    const answer = (_: unknown, data: unknown) => resolve(data as AiSimulationAnswer);
    void handleAiSimulationMessage(method, params, 'cb', answer, chrome);
  });

/** A mini-app's page: what it was told, and what ran in it. */
function openPage() {
  const events: AiSimulationEvent[] = [];
  // The script really runs, so a changed route shows in the global location.
  const run = (script: string) => void new Function(script)();
  const camera = async () => {
    throw new Error('no camera');
  };
  return { events, close: openAiPage({ camera, run, tell: (event) => void events.push(event) }) };
}

const resume = () => getStore().getState().AISimulationAssess.screenRecordResume;
const videoOf = (sessionKey: string) => `/selvo/camera_record/${today()}/${sessionKey}.mp4`;
const begin = async () =>
  (await dispatch({ type: 'AISimulationSession/createSession', payload: { scenarioCode: 'SC1001' } }))?.data
    ?.sessionKey ?? '';

beforeEach(() => {
  // The host always says that it records, so whether isBusy finds a recording depends on the
  // active flag in the store.
  freshApp({ host: { KivScreenRecordModule: { isRecording: async () => true } } });
  connect();
  signIn('lin_xia');
  Global.identityInfo = { ...Global.identityInfo, currTenant: 'F0' };
  dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'lin_xia', tenantId: 'F0' } });
  vi.mocked(jumpToMiniAppFunc).mockClear();
});

const session = { sessionKey: 'S1', scenarioCode: 'SC1004' };

// No page is open here, which is why the camera has no host. The names show how methods are
// matched: spaces around them don't matter, capitals do, and a name such as constructor, which
// every plain object inherits, must not pass for a method. The last upload row names a proper
// recording, but that of S2 for session S1.
it.each<[string | undefined, unknown, string]>([
  [undefined, undefined, 'unsupported_ai_simulation_method'],
  ['JumpToPractice', {}, 'unsupported_ai_simulation_method'],
  ['constructor', {}, 'unsupported_ai_simulation_method'],
  [' jumpToPractice ', 'SC1001', 'missing_scenario_code'],
  ['jumpToAssessItem', { paperCode: 'P' }, 'missing_paper_or_item_code'],
  ['jumpToAssessItem', { paperCode: 'P', itemCode: 'I' }, 'missing_record_code'],
  ['queryPracticeUploadStatus', { sessionKeys: 'S1' }, 'missing_session_keys'],
  ['retryPracticeUpload', { items: {} }, 'missing_retry_items'],
  ['queryAssessUploadStatus', null, 'missing_paper_code'],
  ['retryAssessUpload', { paperCode: 'P', itemCodes: [] }, 'missing_retry_params'],
  ['camera.attach', { sessionKey: 'S1' }, 'camera_host_not_ready'],
  ['camera.startRecord', { sessionKey: '../../S1' }, 'invalid_session_key'],
  ['tts.streamAndPlay', { text: 'x' }, 'missing_session_key'],
  ['tts.streamAndPlay', { sessionKey: 'S1', text: ' ' }, 'missing_tts_text'],
  ['chat.stream', { sessionKey: 'S1' }, 'missing_chat_stream_params'],
  ['upload.enqueue', {}, 'upload_enqueue_failed'],
  ['upload.enqueue', { mode: 'exam ', sessionKey: 'S1', paperCode: 'P' }, 'missing_assess_enqueue_params'],
  ['upload.enqueue', { ...session, localVideoPath: '/selvo/login.txt' }, 'upload_enqueue_failed'],
  ['upload.enqueue', { ...session, localVideoPath: videoOf('S2') }, 'upload_enqueue_failed'],
  ['screen.startFlow', { sessionKey: 'S1' }, 'missing_screen_flow_params'],
  ['screen.getLastResult', {}, 'screen_result_empty'],
  ['screen.previewVideo', {}, 'missing_local_video_path'],
  ['screen.previewVideo', { localVideoPath: '/selvo/../login.txt' }, 'not_a_recording'],
  ['screen.previewVideo', { localVideoPath: videoOf('S1') }, 'video_preview_host_not_ready'],
  ['screen.previewVideo', { action: 'save' }, 'unsupported_video_preview_action'],
  ['nav.replaceHash', { query: {} }, 'missing_nav_path_or_hash'],
])('%s with %j is refused: %s', async (method, params, reason) => {
  expect(await ask(method, params)).toMatchObject({ success: false, reason });
});

it('a file that is no recording ends no session', async () => {
  const sessionKey = await begin();
  const video = { sessionKey, scenarioCode: 'SC1001', localVideoPath: '/selvo/login.txt' };
  expect(await ask('upload.enqueue', video)).toMatchObject({ message: '本地视频不存在' });
  // The refused file has left the status at 0. The same request with the session's own recording
  // then moves it to 1.
  expect(ownSession(sessionKey, 'lin_xia')?.status).toBe(0);
  await ask('upload.enqueue', { ...video, localVideoPath: videoOf(sessionKey) });
  expect(ownSession(sessionKey, 'lin_xia')?.status).toBe(1);
});

it('a reply goes to the page that has asked, piece by piece, and ends with it', async () => {
  // Opened first and so not on top: it must hear nothing of what the other page asks for.
  const below = openPage();
  const page = openPage();
  const sessionKey = await begin();
  // Repeated names are folded into one, since the number of chunks doesn't matter, only the order
  // in which the kinds of event first appear.
  const names = () => [...new Set(page.events.map(({ event }) => event))];
  expect(await ask('chat.stream', { sessionKey, streamId: 'a' })).toMatchObject({ reason: 'chat_stream_completed' });
  expect(names()).toEqual(['chat.stream.meta', 'chat.stream.chunk', 'chat.stream.done']);

  // Emptied in place, because the page's `tell` goes on pushing into this very array.
  page.events.length = 0;
  // Not awaited, so that the page can be closed while the reply is still coming in.
  const cut = ask('chat.stream', { sessionKey, streamId: 'b', text: '450 升' });
  await vi.waitFor(() => expect(names()).toContain('chat.stream.chunk'));
  page.close();
  // Counted right after closing and compared once the answer is there: a piece that came in
  // between would make the numbers differ.
  const heard = page.events.length;
  expect(await cut).toMatchObject({ success: false, reason: 'chat_stream_cancelled' });
  expect([page.events.length, below.events.length]).toEqual([heard, 0]);
  // Nothing is left to cancel, as closing the page has already ended its stream.
  expect(await ask('chat.cancelStream')).toMatchObject({ cancelledCount: 0 });
  below.close();
});

it('a recorded screen comes back to its page with what the page has given along', async () => {
  const routes = playRouter('HomeView', 'CommonMiniApp');
  // Holds values of several kinds, to see what a page gets back: returnPath lacks its slash, step
  // is a number, and returnQuery has fields of its own.
  const given = { ...session, returnPath: 'Review', step: 2, empty: '', list: [1], returnQuery: { mode: 'own' } };
  expect(await ask('screen.startFlow', given)).toMatchObject({ success: true, returnPath: '/Review' });
  expect(routes).toHaveLength(1);
  expect(resume()?.autoEndDialog).toEqual({});

  await resume()?.onRecordStopped?.({ outputPath: '/v.mp4', durationSec: 12.7 });
  // Values travel in the address as text: 12.7 seconds come back as '12' and step 2 as '2'. The
  // mode is the one from returnQuery, while the stored result further down keeps 'practice'.
  const query = { jumpTo: 'ScreenRecord', recorded: '1', ...session, mode: 'own', durationSec: '12', step: '2' };
  expect(vi.mocked(jumpToMiniAppFunc).mock.calls[0]?.[0]).toMatchObject({ uriParams: query });
  // Compared as a whole, so the answer for another session may name the cached key but nothing of
  // its video.
  expect(await ask('screen.getLastResult', { sessionKey: 'S2' })).toEqual({
    success: false,
    reason: 'screen_result_session_mismatch',
    sessionKey: 'S2',
    cachedSessionKey: 'S1',
  });
  const last = { localVideoPath: '/v.mp4', videoDurationSec: 12, mode: 'practice' };
  expect(await ask('screen.getLastResult')).toMatchObject(last);

  dispatch({ type: 'AISimulationAssess/setScreenRecorderActive', active: true });
  expect(await ask('screen.startFlow', given)).toMatchObject({ reason: 'screen_recorder_busy' });
  // As at the end of a login.
  dispatch({ type: 'AISimulationAssess/resetExam' });
  expect(await ask('screen.getLastResult')).toMatchObject({ reason: 'screen_result_empty' });
});

it('a page is led to its route once, and stays where its user goes afterwards', async () => {
  // Lets two seconds pass at once further down. Real timers have to be restored at the end.
  vi.useFakeTimers();
  // No page is open yet, so there is nothing the script could run in.
  expect(await ask('nav.replaceHash', { path: '/Practice' })).toMatchObject({ injected: false });
  // Still without a page, so the list is reached by opening the mini-app.
  await ask('jumpToPracticeList');
  expect(vi.mocked(jumpToMiniAppFunc)).toHaveBeenCalledOnce();

  const page = openPage();
  // Now a page is open and its route is changed in place. The ampersand in the value is encoded as
  // %26, or it would begin a new parameter.
  const answer = await ask('jumpToPracticeList', { query: { tab: 'a&b' } });
  expect(answer).toMatchObject({ reason: 'nav_hash_replaced', hash: '#/Practice?tab=a%26b', injected: true });
  expect(location.hash).toBe('#/Practice?tab=a%26b');
  // Stands for the user going elsewhere. A later attempt to set the route again would show within
  // the two seconds that follow.
  location.hash = '#/Tests';
  vi.advanceTimersByTime(2000);
  expect(location.hash).toBe('#/Tests');
  // The current hash contains Tests, so the page is left where it is.
  await ask('nav.replaceHash', { hash: '/Other', skipIfHashIncludes: 'Tests' });
  expect(location.hash).toBe('#/Tests');
  page.close();
  vi.useRealTimers();
});
