/*
 * Plays practices through the store's effects against the local gateway, from creating a session
 * to the arrival, loss or retry of its video. The device is a fake host: a set of paths stands for
 * its files, and mocks take the uploading and the cleaning up. Before each test the application is
 * fresh, one user is logged in and the set of files is empty. An upload goes on after the
 * submitting call has returned, so the tests wait until the gateway's record of the session, or
 * the status that the effects report, has changed.
 */
import { NativeModules } from 'react-native';
import { beforeEach, expect, it, test, vi } from 'vitest';
import { ownSession, type Session } from '#/../gateway/practice/data/simulation';
import { freshApp } from '#/../tests/freshApp';
import { connect, serveGateway, signIn } from '#/../tests/localGateway';
import { playRouter } from '#/../tests/playedRouter';
import { t } from '#/i18n/i18n';
import { daysBeforeToday, today } from '#/shell/days';
import { Global } from '#/shell/Global';
import { dispatch } from '#/shell/store';
import { noteFilmed } from './recordings';
import { submitIndependentPracticeWithEnqueue } from './submitPractice';
import { beginTalk } from './talk';

serveGateway();

/**
 * The paths that exist on the device. Tests add to it to record a video and clear it to lose one.
 */
const files = new Set<string>();
const cleaned = vi.fn(async (_: object) => ({}));
/** Sends a file of the device; a journey of its own shows that the browser's host does. */
const uploadFile = vi.fn(async ({ url }: { url: string }) => {
  // A relative address is resolved against the page. An HTTP refusal becomes code -1 instead of an
  // exception, since the sender takes 0 alone as success.
  const { ok } = await fetch(new URL(url, location.href), { method: 'PUT', body: 'film' });
  return { code: ok ? 0 : -1 };
});

/**
 * Switches the login in three places: the gateway's session, Global and the store. Tests also call
 * it halfway through, to change the user while an upload is running.
 */
function enter(pin: string): void {
  signIn(pin);
  Global.identityInfo = { ...Global.identityInfo, currTenant: 'F0' };
  dispatch({ type: 'Common/setUserInfo', userInfo: { pin, tenantId: 'F0' } });
}

beforeEach(() => {
  freshApp({
    host: {
      KivNativeUtil: { ...NativeModules.KivNativeUtil, uploadFile },
      KivMaNativeApi: {
        // The set is read at the moment of the call, so a file can vanish or turn up between two
        // steps of a test.
        fileExistsAtPath: async (path: string) => ({ code: 0, data: { exists: files.has(path), isDirectory: false } }),
      },
      KivCameraRecorderModule: { cleanupExpiredRecordFiles: cleaned },
    },
  });
  connect();
  enter('lin_xia');
  files.clear();
});

/**
 * Creates a session and puts its video where recordingAt recognises it: in the folder of today,
 * named by the session key. `kept` reads the gateway's record anew at each call, so it can be
 * polled.
 */
async function begin(): Promise<{ sessionKey: string; localVideoPath: string; kept: () => Session | undefined }> {
  const payload = { scenarioCode: 'SC1001', personaCode: 'P101' };
  const { sessionKey = '' } = (await dispatch({ type: 'AISimulationSession/createSession', payload }))?.data ?? {};
  const localVideoPath = `/selvo/camera_record/${today()}/${sessionKey}.mp4`;
  files.add(localVideoPath);
  return { sessionKey, localVideoPath, kept: () => ownSession(sessionKey, 'lin_xia') };
}

/**
 * Asks for one session, hence the first item. The status is null where the current login has no
 * upload for it.
 */
const status = async (sessionKey: string) => {
  const answer = await dispatch({ type: 'AISimulationSession/queryPracticeUploadStatus', payload: { sessionKey } });
  return answer?.items[0];
};

it('opens a practice once for two taps, and tells both how it ends', async () => {
  const routes = playRouter('CommonMiniApp');
  const open = (scenarioCode: string) => {
    const onResult = vi.fn();
    const type = 'AISimulationSession/jumpToLiveSimulationPractice';
    return { onResult, answer: dispatch({ type, payload: { scenarioCode }, onResult }) };
  };
  // Both are dispatched before either is awaited, so the second tap comes while the first is still
  // opening the page. The third comes when the page is open, and the route is still there just
  // once.
  const taps = [open('SC1002'), open('SC1002')];
  for (const { answer } of taps) expect(await answer).toEqual({ success: true, routeName: 'LiveSimulationPractice' });
  taps.push(open('SC1002'));
  await taps[2]?.answer;
  expect(routes).toEqual(['CommonMiniApp', 'LiveSimulationPractice']);

  for (const [scenarioCode, reason] of [
    [' ', 'missing_scenario_code'],
    ['SC0', 'fetch_scenario_failed'],
    ['SC1005', 'fetch_scenario_failed'],
  ] as const) {
    // The same result must reach the caller in two ways, as the answer of the dispatch and through
    // onResult, and the latter exactly once.
    const { onResult, answer } = open(scenarioCode);
    expect(await answer).toEqual({ success: false, reason });
    expect(onResult.mock.calls).toEqual([[{ success: false, reason }]]);
  }
  // Opening a practice reports one general reason for both failed scenarios; the effect that loads
  // the scenario tells the user why.
  const forbidden = { type: 'AISimulationSession/fetchScenarioDetail', payload: { scenarioCode: 'SC1005' } } as const;
  expect(await dispatch(forbidden)).toEqual({ success: false, resCodeToMessage: '暂无权限访问该场景' });
});

it('talks until the AI customer has heard enough, and sends the video', async () => {
  const { sessionKey, localVideoPath, kept } = await begin();
  const talk = beginTalk();
  // Takes one turn over the stream. The pieces must add up to the final reply, and there must be
  // more than one of them, or nothing was streamed.
  const say = async (text: string) => {
    const pieces: string[] = [];
    const sseChatCallbacks = { shouldAbort: talk.isStopped, onChunk: (piece: string) => void pieces.push(piece) };
    const times = { beginTime: '00:00:00', endTime: '00:00:02' };
    const payload = { sessionKey, text, ...times, chatChannel: 'sse', sseChatCallbacks };
    const answer = await dispatch({ type: 'AISimulationSession/chatSession', payload });
    expect(pieces.join('')).toBe(answer?.data?.reply);
    expect(pieces.length).toBeGreaterThan(1);
    return answer?.data;
  };
  const replies = [];
  // The turns run one after another, because the replies depend on what was said before. An empty
  // text opens the talk, and the fourth turn is the one that ends it.
  for (const words of ['', '推荐 480 升的', '随便', '会员优惠 200 元']) replies.push(await say(words));
  expect(replies.map((data) => data?.shouldEnd)).toEqual([false, false, false, true]);
  expect(replies[1]?.reply).toMatch(/^好的，我明白了。/);
  expect(replies[2]?.reply).toMatch(/^嗯，我还是不太放心。/);
  const speech = await dispatch({ type: 'AISimulationSession/sessionTts', payload: { sessionKey, text: '你好' } });
  expect(speech?.data?.audioByteLength).toBeGreaterThan(1000);

  // The 12.9 seconds are cut to 12, both in the result and in what the gateway keeps.
  const practice = { sessionKey, localVideoPath, scenarioCode: 'SC1001', videoDurationSec: 12.9 };
  const submit = () => submitIndependentPracticeWithEnqueue(practice);
  const done = { ...practice, success: true, reason: 'practice_enqueued', videoDurationSec: 12 };
  // Two submissions at once get the same result but lead to a single upload. The third, after the
  // video has arrived, is answered as a success too.
  expect(await Promise.all([submit(), submit()])).toEqual([done, done]);
  await vi.waitFor(async () => expect(await status(sessionKey)).toMatchObject({ status: 'success' }));
  expect(kept()).toMatchObject({ status: 2, videoDuration: 12 });
  expect(uploadFile).toHaveBeenCalledOnce();
  expect(await submit()).toEqual(done);
});

it('hears nothing more of a talk that was stopped', async () => {
  const { sessionKey } = await begin();
  const talk = beginTalk();
  // Stops the talk from within its first piece. From then on shouldAbort answers true, so no
  // second piece is handed over and the turn counts as failed.
  const onChunk = vi.fn(() => talk.stop());
  const times = { beginTime: '00:00:00', endTime: '00:00:00' };
  const sseChatCallbacks = { shouldAbort: talk.isStopped, onChunk };
  const payload = { sessionKey, text: '', ...times, chatChannel: 'sse', sseChatCallbacks };
  expect(await dispatch({ type: 'AISimulationSession/chatSession', payload })).toMatchObject({ success: false });
  expect(onChunk).toHaveBeenCalledOnce();
});

test.each([
  ['of another talk', `/selvo/camera_record/${today()}/other.mp4`],
  ['that is no recording', '/selvo/contract.mp4'],
  ['that an address names before its end', `file:///selvo/contract.pdf?/camera_record/${today()}/KEY.mp4`],
  ['that a path names before its end', `/selvo/contract.pdf\0/camera_record/${today()}/KEY.mp4`],
])('refuses a file %s', async (_, path) => {
  // KEY becomes the real session key, so the last two paths end just like the right one. The file
  // is also made to exist, so that it is refused for its path and not for being absent.
  const { sessionKey } = await begin();
  const localVideoPath = path.replace('KEY', sessionKey);
  files.add(localVideoPath);
  await expect(submitIndependentPracticeWithEnqueue({ sessionKey, localVideoPath })).rejects.toThrow(
    t('localVideoNotFoundTip'),
  );
  // Nothing was queued for the refused file.
  expect(await status(sessionKey)).toEqual({ sessionKey, status: null });
});

it('gives a video up only when it is gone, and says so', async () => {
  const { sessionKey, localVideoPath, kept } = await begin();
  // The path still belongs to the session, but its file is gone. Submitting therefore succeeds,
  // and the failure shows later, in the upload.
  files.clear();
  await submitIndependentPracticeWithEnqueue({ sessionKey, localVideoPath });
  await vi.waitFor(() => expect(kept()).toMatchObject({ status: 3 }));
  expect(await status(sessionKey)).toMatchObject({ status: 'failed', errorMessage: t('localVideoNotFoundTip') });

  const retry = async (item: object) => {
    const answer = await dispatch({ type: 'AISimulationSession/retryPracticeUpload', payload: { items: [item] } });
    return answer?.items[0];
  };
  expect(await retry({ sessionKey })).toMatchObject({ success: false, reason: 'local_video_not_found' });
  expect(await retry({ sessionKey: ' ' })).toMatchObject({ success: false, reason: 'missing_session_key' });
  // It has turned up in the folder of the day before.
  files.add(`/selvo/screen_record/${daysBeforeToday(1)}/${sessionKey}.mp4`);
  // The search starts from the root `/selvo` of the known path and goes back day by day, looking
  // into camera_record before screen_record. Yesterday's screen recording is the fourth candidate.
  expect(await retry({ sessionKey })).toMatchObject({ success: true, reason: 'enqueued' });
  await vi.waitFor(() => expect(kept()).toMatchObject({ status: 2 }));

  // Recorded on another device: this one knows nothing of it.
  const elsewhere = await begin();
  files.clear();
  // The item names a path as well, but no file is there. The refused retry leaves the gateway's
  // record at 0 instead of marking the video as failed.
  expect(await retry(elsewhere)).toMatchObject({ reason: 'local_video_not_found' });
  expect(elsewhere.kept()).toMatchObject({ status: 0 });
});

it('sends the video of an older host, which names it as it likes, again after a restart', async () => {
  const { sessionKey, kept } = await begin();
  // This path has neither the folder nor the name of a recording, so it is accepted just because
  // noteFilmed has tied it to the session.
  const localVideoPath = '/dcim/VID_7.mp4';
  files.add(localVideoPath);
  noteFilmed(sessionKey, localVideoPath);
  // Three failed sendings bring the status to failed. The next one, started by the retry, falls
  // back to the mock's usual behaviour and succeeds.
  for (let attempt = 0; attempt < 3; attempt++) uploadFile.mockResolvedValueOnce({ code: -1 });
  await submitIndependentPracticeWithEnqueue({ sessionKey, localVideoPath });
  await vi.waitFor(async () => expect(await status(sessionKey)).toMatchObject({ status: 'failed' }));
  // What the camera has handed over is forgotten with the application.
  noteFilmed(sessionKey, '');
  // The item carries no path, and the camera's note is gone, so the path has to come from what was
  // stored on the device.
  await dispatch({ type: 'AISimulationSession/retryPracticeUpload', payload: { items: [{ sessionKey }] } });
  await vi.waitFor(() => expect(kept()).toMatchObject({ status: 2 }));
});

it("doesn't report a video under the next login", async () => {
  const { sessionKey, localVideoPath, kept } = await begin();
  // Changes the user while the file is on its way. The sender compares the account before and
  // after and fails, so the session stays at 1, ended but without a video, until its own user
  // retries.
  uploadFile.mockImplementationOnce(async () => {
    enter('zhou_yuan');
    return { code: 0 };
  });
  await submitIndependentPracticeWithEnqueue({ sessionKey, localVideoPath });
  await vi.waitFor(() => expect(Global.vexaLoginInfo.pin).toBe('zhou_yuan'));
  expect(await status(sessionKey)).toEqual({ sessionKey, status: null });
  expect(kept()).toMatchObject({ status: 1 });
  enter('lin_xia');
  await dispatch({ type: 'AISimulationSession/retryPracticeUpload', payload: { items: [{ sessionKey }] } });
  await vi.waitFor(() => expect(kept()).toMatchObject({ status: 2 }));
});

it('ends a session again whose answer was lost', async () => {
  let isLost = true;
  // Fails the first time as if the connection broke, and answers from the second time on. One
  // dispatch must thus lead to two calls.
  const end = vi.fn(() => {
    if (!isLost) return { data: {} };
    isLost = false;
    throw new Error('no connection');
  });
  freshApp({ answers: { 'app.simulation.session.end': end } });
  const payload = { sessionKey: 'k', status: 1 };
  expect(await dispatch({ type: 'AISimulationSession/endSession', payload })).toEqual({ success: true, data: {} });
  expect(end).toHaveBeenCalledTimes(2);
});

it('takes the report about a video as done without any data in its answer', async () => {
  // outcomeOf refuses a success that has no data; this report has to succeed all the same.
  freshApp({ answers: { 'app.simulation.session.end': {} } });
  const report = { type: 'AISimulationSession/reportPracticeVideoUploadFailed', payload: { sessionKey: 'k' } } as const;
  expect(await dispatch(report)).toMatchObject({ success: true });
});

it('keeps videos that wait while it has old ones deleted', async () => {
  // Only the date is faked. Real timers go on, which the waiting below relies on.
  vi.useFakeTimers({ toFake: ['Date'] });
  const { sessionKey } = await begin();
  // Recorded 11 days ago, and 12 once the clock has moved on by a day. The cleanup adds one to the
  // age of the oldest waiting video, which gives 13 instead of the usual 7.
  const localVideoPath = `/selvo/camera_record/${daysBeforeToday(11)}/${sessionKey}.mp4`;
  files.add(localVideoPath);
  // Once a day, and today it was done.
  vi.setSystemTime(Date.now() + 24 * 3600_000);
  await submitIndependentPracticeWithEnqueue({ sessionKey, localVideoPath });
  await vi.waitFor(() => expect(cleaned.mock.lastCall).toEqual([{ expireDays: 13 }]));
});
