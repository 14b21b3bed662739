/*
 * Keeps a spoken exchange going between bridge events and replies. The end of an utterance starts
 * a reply, which pauses the recogniser, streams its text into a bubble, has it played and then
 * goes back to listening. `turn` holds this together: whatever raises it makes a reply in flight
 * stale, and that reply gives up at its next check. The session has to be created first, because
 * its key marks the events, the film and the calls. Handing in stops the recording, queues the
 * video and leaves for the list.
 */
import { button, fill, h } from '../kit/elements';
import { call } from '../kit/gateway';
import type { Loss, View } from '../kit/page';
import { endFilm, film } from './film';
import { loadScenario } from './scenario';
import { demand, follow, simulate } from './simulate';
import { text } from './texts';

interface Reply {
  reply: string;
  shouldEnd?: boolean;
}

/** A talk that needs no hands: camera, microphone and voice go on by themselves until the AI has heard enough. */
export async function talk({ code }: Readonly<Record<string, string>>, isOpen: () => boolean): Promise<View> {
  const bubbles = h('div.bubbles');
  const hint = h('p.hint', text('thinking'));
  hint.role = 'status';
  /** Counts replies: one that was interrupted is neither shown nor spoken any more. */
  let turn = 0;
  let sessionKey = '';
  let isOver = false;
  let isHandedIn = false;
  let video: Promise<object> | undefined;

  const leave = () => {
    isOver = true;
    turn += 1;
    endFilm(sessionKey);
  };
  const loss = (): Loss | undefined =>
    isHandedIn ? undefined : [text('leaveTitle'), text('leaveContent'), text('leave')];
  const say = (who: 'ai' | 'own') => {
    const bubble = h(`p.${who}`);
    bubbles.append(bubble);
    return bubble;
  };
  const listen = async () => {
    await simulate('asr.resume', { sessionKey });
    hint.textContent = text('listening');
  };

  async function reply(said: object = {}): Promise<void> {
    turn += 1;
    // Taken before the first wait, so a later rise of `turn` shows. Reply 1 streams as "<key>-1";
    // once `turn` is 2, its late chunks no longer match in the event handler and are dropped.
    const own = turn;
    const isStale = () => own !== turn;
    hint.textContent = text('thinking');
    interrupt.hidden = false;
    const bubble = say('ai');
    write = (piece) => bubble.append(piece);
    await simulate('asr.pause', { sessionKey });
    const streamId = `${sessionKey}-${own}`;
    const answer = await simulate<{ data: Reply }>('chat.stream', { sessionKey, streamId, ...said });
    if (isStale()) return;
    if (!answer.success || !answer.data) {
      bubble.remove();
      interrupt.hidden = true;
      await listen();
      // Set after `listen`, which writes its own hint and would cover this one.
      hint.textContent = text('notAnswered');
      return;
    }
    // The full text replaces the streamed pieces, so the bubble ends up right even if a chunk
    // never came.
    bubble.textContent = answer.data.reply;
    await simulate('tts.streamAndPlay', { sessionKey, text: answer.data.reply });
    if (isStale()) return;
    interrupt.hidden = true;
    if (answer.data.shouldEnd) finish.click();
    else await listen();
  }

  // Can be run again after a failure: only a queued upload sets `isHandedIn`, and until then
  // `loss` still gives the texts about leaving.
  async function handIn(): Promise<void> {
    isOver = true;
    turn += 1;
    interrupt.hidden = true;
    hint.textContent = text('submitting');
    try {
      void simulate('chat.cancelStream', { sessionKey });
      void simulate('tts.stop', { sessionKey });
      await simulate('asr.stop', { sessionKey });
      // The promise is kept, so a second try after a failed upload doesn't stop the recording
      // twice. If stopping itself failed, it is cleared and asked for again.
      video ??= demand('camera.stopRecord', { sessionKey });
      const recorded = await video.catch((error) => {
        video = undefined;
        throw error;
      });
      await demand('upload.enqueue', { scenarioCode: code, ...recorded, sessionKey });
      isHandedIn = true;
      await simulate('jumpToPracticeList');
    } catch (error) {
      hint.textContent = '';
      throw error;
    }
  }

  let write = (_: string) => {};
  let heard: HTMLElement | undefined;
  let loseCamera = () => {};
  const finish = button(text('finish'), handIn, 'main');
  const interrupt = button(text('interrupt'), async () => {
    turn += 1;
    interrupt.hidden = true;
    await Promise.all([simulate('chat.cancelStream', { sessionKey }), simulate('tts.stop', { sessionKey })]);
    await listen();
  });

  try {
    const { scenarioName, personas } = await loadScenario(code);
    const session = { scenarioCode: code, personaCode: personas[0]?.personaCode };
    ({ sessionKey } = await call<{ sessionKey: string }>('app.simulation.session.create', session));
    if (!isOpen()) throw new Error();
    follow(sessionKey, (event, payload) => {
      if (isOver) return;
      if (event === 'camera.error') loseCamera();
      if (event === 'chat.stream.chunk' && payload.streamId === `${sessionKey}-${turn}`) write(payload.text ?? '');
      if (event === 'tts.started') hint.textContent = text('speaking');
      if (event === 'asr.partial' || event === 'asr.endpoint') {
        // The first partial opens a bubble and later ones refill it. The endpoint lets go of it,
        // so the next utterance gets its own.
        heard ??= say('own');
        fill(heard, payload.text);
      }
      if (event !== 'asr.endpoint') return;
      heard = undefined;
      void reply({ text: payload.text, beginTime: payload.beginTime, endTime: payload.endTime });
    });
    // Until `film` is done, a camera error rejects this promise. Afterwards the same event presses
    // the finish button instead.
    const refusal = new Promise<never>((_, reject) => {
      loseCamera = () => reject(new Error(text('noCamera')));
    });
    await film(sessionKey, refusal, isOpen);
    // What was filmed so far is kept.
    loseCamera = () => finish.click();
    void reply();
    return { title: scenarioName, body: [bubbles, hint], foot: [interrupt, finish], loss, leave };
  } catch (error) {
    // No view was returned, so nobody outside can call its `leave`.
    leave();
    throw error;
  }
}
