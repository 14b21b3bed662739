/*
 * Serves exam papers and records the attempts at their items. An attempt is an ordinary practice
 * session that also carries the codes of its paper and item, so talking and uploading go through
 * the practice calls. The state of an item is not stored by itself but read from the caller's
 * sessions each time a paper is shown.
 */
import dayjs from 'dayjs';
import { isKept } from '../core/files';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { assessPapers, type PlayedItem, type PlayedPaper, paperOf } from './data/assessPapers';
import { scenarioOf } from './data/scenarios';
import { beginSession, endSession, ownSession, type Session, sessionsOf } from './data/simulation';
import { noSession, shown } from './simulation';

const noPaper: Answer = { success: false, message: '没有找到该试卷' };

/**
 * Sessions come newest first, so the latest ended attempt decides, and one still going on does not
 * hide an earlier result. Without any, `before` applies: PA2602-3 shows 3 until a new attempt
 * ends.
 */
const statusOf = ({ itemCode, before = 0 }: PlayedItem, { pin, tenant }: Call) =>
  sessionsOf(pin, tenant).find((one) => one.itemCode === itemCode && one.status)?.status ?? before;

/** `status` of an item: 0 open, 1 handed in, 2 its video has arrived, 3 its video is lost. */
const detailOf = ({ paperCode, paperName, daysLeft, items }: PlayedPaper, call: Call) => ({
  paperCode,
  paperName,
  deadline: dayjs().add(daysLeft, 'day').format('YYYY-MM-DD'),
  isClosed: daysLeft < 0,
  assessPaperItemList: items.map((item, sortOrder) => {
    const { itemCode, scenarioCode } = item;
    const scenario = scenarioOf(scenarioCode);
    const { personas, scenarioName, sceneType } = scenario ? shown(scenario) : {};
    // A single persona is chosen in advance: SC1002 gives P102. SC1001 has two, so the code stays
    // undefined and the choice is left to `personaList`.
    const { personaCode, personaName } = personas?.length === 1 ? { ...personas[0] } : {};
    const persona = { personaCode, personaName, personaList: personas };
    return { itemCode, scenarioCode, scenarioName, sceneType, sortOrder, ...persona, status: statusOf(item, call) };
  }),
});

interface Update {
  sessionKey: string;
  status: Session['status'];
  duration?: number;
}

/** Tests: their items are answered before the camera, or on the phone while its screen is recorded. */
export const simulationAssessFunctions: GatewayFunctions = {
  /** For the mini-app. */
  'app.simulation.assess.paper.list': (_, call) => ({ data: assessPapers.map((paper) => detailOf(paper, call)) }),
  'app.simulation.assess.paper.detail'({ paperCode }, call) {
    const paper = paperOf(paperCode);
    return paper ? { data: detailOf(paper, call) } : noPaper;
  },
  'app.simulation.assess.item.create'({ paperCode, itemCode, personaCode }, { pin = '', tenant }) {
    const paper = paperOf(paperCode);
    // The item is sought within the named paper, so a code from another paper is refused.
    const item = paper?.items.find((one) => one.itemCode === itemCode);
    if (!paper || !item) return { success: false, message: '没有找到该题目' };
    // With 0 days left the paper is still open, in line with `isClosed`.
    if (paper.daysLeft < 0) return { success: false, message: '试卷已截止，不能再作答' };
    const { scenarioCode } = item;
    const { sessionKey } = beginSession({ staffPin: pin, tenant, scenarioCode, personaCode, paperCode, itemCode });
    return { data: { sessionKey } };
  },
  'app.simulation.assess.item.update'({ sessionKey, status, duration }: Update, { pin }) {
    const session = ownSession(sessionKey, pin);
    if (!session) return noSession;
    if (status === 2 && !(session.video && isKept(session.video))) return { success: false, message: '没有收到视频' };
    endSession(session, status, duration);
    // Shows the status that the session really has, which differs from the one sent if that would
    // have been a step back.
    return { data: { sessionKey, status: session.status } };
  },
};
