/*
 * Runs the talk flow against the local gateway, with the chat function, the speech module and the
 * camera replaced by scripted ones. `open` renders the hook inside a navigator and returns helpers
 * that press, speak and read the state. A test fills `replies` first, since the chat function
 * looks up its answer by the staff member's text at the time of the call. Waiting for `canSpeak`
 * before `say` matters, because words that come earlier are not taken into the talk.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { functions } from '#/../gateway/core/functions';
import type { Handler } from '#/../gateway/core/types';
import { freshApp } from '#/../tests/freshApp';
import { connect, serveGateway, signIn } from '#/../tests/localGateway';
import { emit } from '#/../web/host/events';
import { KivToast } from '#/components/dialog/KivToast';
import type { RecorderEvent, RecordingConfig } from '#/host/cameraRecorder';
import { t } from '#/i18n/i18n';
import { useCameraView } from './useCameraView';
import { useLiveSimulationFlow } from './useLiveSimulationFlow';

const CHAT = 'app.simulation.session.chat.stream';
const chat = functions[CHAT] as Handler;
serveGateway();
afterAll(() => {
  // The function table is shared by whoever imports it, so the real chat function is put back.
  functions[CHAT] = chat;
});

/** What the AI answers to what was said; the opening has no text. One that waits is a promise. */
let replies: Record<string, string | Promise<string>> = {};
/**
 * The texts handed to speech output, in order and across talks, so it also shows what was said
 * after a restart.
 */
let spoken: string[] = [];

/**
 * One server-sent event; the blank line at its end is what closes it for the parser.
 */
const done = (data: object) => `data: ${JSON.stringify({ event: 'done', data })}\n\n`;

const host = {
  KivCameraRecorderModule: { openView() {}, resumeASR: async () => ({ code: 0 }), stopASR: async () => ({}) },
  KivTtsStreamModule: {
    async startStreamAndPlay(requestId: string, _url: string, _headers: object, body: string) {
      spoken.push(JSON.parse(body).text);
      // Playback counts as finished as soon as it starts, so the turn can go back to the staff
      // member without real sound.
      emit('KivTtsStreamEvent', { requestId, type: 'complete' });
    },
    async stopStream() {},
    addListener() {},
    removeListeners() {},
  },
};

beforeEach(() => {
  freshApp({ host });
  connect();
  signIn();
  vi.spyOn(KivToast, 'showString').mockReturnValue();
  for (const channel of ['info', 'warn', 'error'] as const) vi.spyOn(console, channel).mockReturnValue();
  replies = { '': done({ reply: '您好。' }) };
  spoken = [];
  functions[CHAT] = async ({ text }: { text: string }) =>
    new Response(await replies[text], { headers: { 'content-type': 'text/event-stream' } });
});

const Stack = createNativeStackNavigator();
const wrapper = ({ children }: { children: ReactNode }) => (
  <NavigationContainer>
    <Stack.Navigator>
      <Stack.Screen name="talk">{() => children}</Stack.Screen>
    </Stack.Navigator>
  </NavigationContainer>
);

/**
 * Joins the flow to the real camera view hook, so a test can watch `cameraMountKey` change when
 * the flow asks for a ready camera.
 */
function useTalk(options: Omit<Parameters<typeof useLiveSimulationFlow>[0], 'ensureCameraReady'>) {
  const { cameraMountKey, ensureCameraReadyForRecord: ensureCameraReady } = useCameraView();
  return { cameraMountKey, ...useLiveSimulationFlow({ ...options, ensureCameraReady }) };
}

/**
 * Counts on across the tests, so that no key from here comes twice: S1 is filmed to /S1.mp4, the
 * next to /S2.mp4.
 */
let sessions = 0;

/** A page whose camera does as it is told. */
function open({ createSession = async (): Promise<string> => `S${++sessions}` } = {}) {
  const onAutoEnd = vi.fn();
  const films: string[] = [];
  const options = { name: 'test', createSession, endsInSilence: true, onAutoEnd };
  const { result, unmount } = renderHook(() => useTalk(options), { wrapper });
  const tell = (type: RecorderEvent['type'], event: Partial<RecorderEvent> = {}) =>
    act(() => result.current.recorder.handleCameraChange({ nativeEvent: { type, ...event } } as never));
  result.current.cameraView.current = {
    knows: () => true,
    // A command that carries a config starts a film, noted under its session key. The path is
    // worked out now and not in the timer, so a stop names the film that was running when it was
    // sent.
    send(command, config?: RecordingConfig) {
      if (config) films.push(config.sessionKey);
      const filePath = `/${films.at(-1)}.mp4`;
      // The camera answers after `send` has returned, not from within it.
      setTimeout(() =>
        command === 'stopRecord' ? tell('onRecordingStopped', { filePath }) : tell('onRecordingStarted'),
      );
    },
  };
  // Without this a press would find no ready camera and begin no talk.
  tell('onCameraReady');
  return {
    onAutoEnd,
    films,
    tell,
    unmount,
    flow: () => result.current,
    press: () => act(() => result.current.startOrStop()),
    say: (text: string) => act(() => emit('KivAsrResult', { text, isEndpoint: true })),
    texts: () => result.current.messages.map(({ text }) => text),
    // True needs three things at once: the phase is 'recording', the turn is the staff's, and the
    // recognizer listens.
    canSpeak: () => vi.waitFor(() => expect(result.current.isUserCanSpeak).toBe(true), 3000),
  };
}
it('takes turns until the AI ends the talk', async () => {
  const { press, say, texts, canSpeak, onAutoEnd, flow } = open();
  replies.一 = done({ reply: '二' });
  replies.三 = done({ reply: '再见。', shouldEnd: true, endReason: ' 谈好了 ' });
  await press();
  // Spoken before the microphone is open, so the texts expected below leave it out.
  say('太早');
  await canSpeak();
  say(' 一 ');
  await vi.waitFor(() => expect(texts()).toEqual(['您好。', '一', '二']));
  await canSpeak();
  // Blank speech makes no turn; the next sentence is still taken as the answer.
  say('  ');
  say('三');
  await vi.waitFor(() => expect(onAutoEnd).toHaveBeenCalledExactlyOnceWith({ by: 'ai', endReason: '谈好了' }));
  expect(spoken).toEqual(['您好。', '二', '再见。']);
  await vi.waitFor(() => expect(flow().phase).toBe('recorded'));
});

it('lets nothing of a stopped talk into the next one, whose video is its own', async () => {
  const { press, say, texts, canSpeak, flow, films } = open();
  // Holds the reply back until the test calls `answer`, by which time the second talk is running.
  let answer = (_: string) => {};
  replies.一 = new Promise((resolve) => {
    answer = resolve;
  });
  await press();
  await canSpeak();
  say('一');
  await press();
  expect((await flow().takeRecording()).localVideoPath).toBe(`/${films[0]}.mp4`);
  await press();
  await canSpeak();
  // Belongs to the first talk. Its text must not show up, and its `shouldEnd` must not end the
  // second.
  await act(async () => answer(done({ reply: '来晚了。', shouldEnd: true })));
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
  // The greeting was spoken twice, once for each talk, but the messages were cleared at the second
  // start and show it once.
  expect([texts(), spoken, flow().phase]).toEqual([['您好。'], ['您好。', '您好。'], 'recording']);
  await press();
  const { sessionKey, localVideoPath } = await flow().takeRecording();
  expect([films.length, sessionKey, localVideoPath]).toEqual([2, films[1], `/${films[1]}.mp4`]);
});

it.each([
  ['brings nothing', done({ reply: '' }), 'openRoundEmptyTip'],
  ['breaks off', 'data: {"event":"chunk","text":"好', 'openRoundEmptyTip'],
  ['is a refusal', '{"success":false,"message":"忙"}', undefined],
] as const)('goes on listening when a reply %s', async (_, reply, text) => {
  const { press, canSpeak, flow } = open();
  // The empty text is the key of the opening, so it is the AI's first turn that fails here.
  replies[''] = reply;
  await press();
  await canSpeak();
  expect(flow().messages).toMatchObject([{ variant: 'chatError', text: text ? t(text) : '忙' }]);
});

it('asks a failed turn again', async () => {
  const { press, say, canSpeak, flow, texts } = open();
  replies.一 = '{"success":false,"message":"忙"}';
  await press();
  await canSpeak();
  say('一');
  await vi.waitFor(() => expect(texts()).toEqual(['您好。', '一', '忙']));
  await canSpeak();
  replies.一 = done({ reply: '二' });
  // The last message is the error '忙'. After the retry it has gone and the reply stands in its
  // place.
  const failed = flow().messages.at(-1);
  act(() => failed && flow().retry(failed));
  await vi.waitFor(() => expect(texts()).toEqual(['您好。', '一', '二']));
});

it('begins one session for two presses, and films nobody who has left meanwhile', async () => {
  let begin = (_: string) => {};
  const createSession = vi.fn(
    () =>
      new Promise<string>((resolve) => {
        begin = resolve;
      }),
  );
  const { flow, unmount, films } = open({ createSession });
  // Both calls come from the same render and see the phase 'ready', so the phase alone would let
  // two sessions begin.
  const presses = [flow().startOrStop(), flow().startOrStop()];
  await vi.waitFor(() => expect(createSession).toHaveBeenCalledOnce());
  // Leaves while the session is still being created. The talk is marked as stopped, so the key
  // that arrives next starts no camera.
  unmount();
  begin('S');
  await Promise.all(presses);
  expect([createSession.mock.calls.length, films]).toEqual([1, []]);
});

it('ends a talk whose camera was taken away, keeps what was filmed, and has a picture again for the next', async () => {
  const { press, canSpeak, tell, onAutoEnd, flow, films } = open();
  await press();
  await canSpeak();
  tell('onError', { code: 'CAMERA_ERROR' });
  await vi.waitFor(() => expect(onAutoEnd).toHaveBeenCalledExactlyOnceWith({ by: 'interruption' }));
  expect((await flow().takeRecording()).localVideoPath).toBe(`/${films[0]}.mp4`);
  const { cameraMountKey } = flow();
  // The error had marked the camera as not ready, so the reset has its view mounted anew, which
  // raises the key by one.
  act(() => flow().reset());
  expect(flow().cameraMountKey).toBe(cameraMountKey + 1);
});
