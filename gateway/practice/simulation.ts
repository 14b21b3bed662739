/*
 * Runs practice talks from a fixed script. A session is created, each turn is answered with the
 * next question, and a video can be registered before the session is ended. The plain and the
 * streamed chat compute and store the reply in the same way and differ only in how they deliver
 * it. Progress lives in the stored session: the number of its turns picks the question, and a
 * status other than 0 closes the talk.
 */
import { isKept, uploadAddress, viewAddress } from '../core/files';
import { eventStream } from '../core/stream';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { worded } from '../core/words/worded';
import { postOf } from '../session/data/staff';
import { allAnswered, type PlayedScenario, reactions, scenarioOf, scenarios } from './data/scenarios';
import {
  beginSession,
  changeSession,
  endSession,
  ownSession,
  type Session,
  sessionsOf,
  type Turn,
} from './data/simulation';

/**
 * A scenario for leaders is closed to the role 'guide'; the others are open to everyone.
 */
const isOpenTo = ({ isForLeaders }: PlayedScenario, { pin, tenant }: Call): boolean =>
  !isForLeaders || postOf(pin, tenant)?.role !== 'guide';

/** Without what the AI is going to ask. */
export const shown = ({
  questions: _,
  farewell: _farewell,
  isForLeaders: _leaders,
  personas,
  ...scenario
}: PlayedScenario) => ({
  ...scenario,
  personas: personas.map((persona, sortOrder) => ({ ...persona, personaName: persona.name, sortOrder })),
});

export const noSession: Answer = { success: false, message: '没有找到该演练' };
const isOver: Answer = { success: false, message: '该演练已结束' };

/** Only Chinese answers are looked at; others are taken at their word. */
const isAnswer = (text: string, about = '') => new RegExp(about).test(text) || !/\p{Script=Han}/u.test(text);

/** What the AI says next. The opening, which has no text, can be asked for again. */
function replyTo(session: Session, { text, beginTime, endTime }: Turn, call: Call) {
  const { questions = [], farewell = '' } = scenarioOf(session.scenarioCode) ?? {};
  // The opening starts from an empty history, so asking for it again drops the turns so far and
  // returns to the first question.
  const before = text ? session.turns : [];
  // After the opening there is one turn, so the first answer is judged by `questions[0]` and
  // followed by `questions[1]`. With three questions the third answer finds three turns and no
  // next question, which brings the farewell. For the opening the index is -1 and there is nothing
  // to judge.
  const [, about] = questions[before.length - 1] ?? [];
  const next = questions[before.length]?.[0];
  const reaction = reactions[isAnswer(text, about) ? 'satisfied' : 'doubtful'];
  const said = worded(next ? [...(about ? [reaction] : []), next] : [farewell], call);
  const reply = said.join(call.language === 'en_US' ? ' ' : '');
  // The turn is stored before anything is sent. `shouldEnd` only tells the client; the status
  // stays 0 until the session is ended by its own call.
  changeSession(session, { turns: [...before, { text, beginTime, endTime, reply }] });
  return { reply, shouldEnd: !next, endReason: next ? '' : worded(allAnswered, call) };
}

/** The reply as it comes to mind. */
async function* spoken({ reply, ...ending }: ReturnType<typeof replyTo>) {
  yield { event: 'meta', data: { length: reply.length } };
  // Up to four characters at a time. The `u` flag keeps surrogate pairs whole, `s` lets line
  // breaks through, and an empty reply, for which `match` gives null, sends no chunks.
  for (const text of reply.match(/.{1,4}/gsu) ?? []) {
    await new Promise((resolve) => setTimeout(resolve, 40));
    yield { event: 'chunk', text };
  }
  // The whole reply is repeated here, so a client need not join the chunks.
  yield { event: 'done', data: { reply, ...ending } };
}

type Said = Turn & { sessionKey: string };

function answering(answer: (reply: ReturnType<typeof replyTo>) => Answer | Response) {
  return ({ sessionKey, ...turn }: Said, call: Call) => {
    const session = ownSession(sessionKey, call.pin);
    if (!session) return noSession;
    return session.status ? isOver : answer(replyTo(session, turn, call));
  };
}

interface End {
  sessionKey: string;
  status?: number;
  videoDuration?: number;
}

/** Practices with the AI: their scenarios, talks and videos. */
export const simulationFunctions: GatewayFunctions = {
  'app.simulation.session.scenarioDetail'({ scenarioCode }, call) {
    const scenario = scenarioOf(scenarioCode);
    if (!scenario) return { success: false, code: 'KZ0801' };
    return isOpenTo(scenario, call) ? { data: shown(scenario) } : { success: false, code: 'KZ0802' };
  },
  /** For the mini-app: what can be practised, and what one has practised. */
  'app.simulation.session.list'(_, call) {
    // Exam sessions carry a `paperCode` and are left out, as are talks that still go on. A row
    // gets its video address only at status 2, because the file name is stored before the video
    // arrives.
    const practices = sessionsOf(call.pin, call.tenant).filter(({ paperCode, status }) => !paperCode && status);
    const rowOf = ({ sessionKey, scenarioCode, begunAt, status, videoDuration, video }: Session) => ({
      sessionKey,
      scenarioCode,
      scenarioName: scenarioOf(scenarioCode)?.scenarioName,
      begunAt,
      status,
      videoDuration,
      videoUrl: status === 2 && video ? viewAddress(video) : undefined,
    });
    const open = scenarios.filter((scenario) => isOpenTo(scenario, call));
    return { data: { scenarios: open.map(shown), practices: practices.map(rowOf) } };
  },
  'app.simulation.session.create'({ scenarioCode, personaCode }, { pin = '', tenant }) {
    if (!scenarioOf(scenarioCode)) return { success: false, code: 'KZ0801', message: '场景不存在或已下架' };
    const { sessionKey } = beginSession({ staffPin: pin, tenant, scenarioCode, personaCode });
    return { data: { sessionKey } };
  },
  'app.simulation.session.chat': answering((data) => ({ data })),
  'app.simulation.session.chat.stream': answering((reply) => eventStream(spoken(reply))),
  'app.simulation.oss.uploadUrl'({ sessionKey }, { pin }) {
    const session = ownSession(sessionKey, pin);
    if (!session) return noSession;
    const { name, uploadUrl, url: videoUrl } = uploadAddress('mp4', true);
    // The name is kept now so that ending the session can check for the file. Another request
    // replaces it, and then only the newest file counts.
    changeSession(session, { video: name });
    return { data: { uploadUrl, videoUrl, objectId: name, fileKey: name, expiresIn: 3600 } };
  },
  'app.simulation.session.end'({ sessionKey, status = 1, videoDuration }: End, { pin }) {
    const session = ownSession(sessionKey, pin);
    if (!session) return noSession;
    // Status 2 claims that the video has arrived, so it needs both a registered name and a kept
    // file.
    if (status === 2 && !(session.video && isKept(session.video))) return { success: false, message: '没有收到视频' };
    endSession(session, status as Session['status'], videoDuration);
    // The status is read back from the session, since `endSession` ignores steps backwards:
    // sending 3 after 2 still answers 2.
    return { data: { sessionKey, status: session.status } };
  },
};
