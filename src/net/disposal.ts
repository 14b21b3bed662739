import { KivRiskHandle, type RiskVerification } from '#/host/KivRiskHandle';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import type { GatewayBody } from './answer';
import { logText } from './logText';

const USER_CLOSED = -3001;

/** Of the login in whose name calls go out. */
export const currentTicket = (): string => Global.vexaLoginInfo.a2 || Global.token;

type Verify = (body: object) => Promise<RiskVerification | undefined>;

/** The risk verifications of one kind of calls. */
export function createDisposal() {
  let latest: { passed: Promise<boolean>; ticket: string } | undefined;
  return {
    /**
     * The verification under way, if any: calls made meanwhile wait for its end. It answers whether the user passed.
     * Nobody waits for that of a login before.
     */
    underWay: (): Promise<boolean> | undefined => (latest?.ticket === currentTicket() ? latest.passed : undefined),
    /** Lets the host verify a request that the gateway found risky. */
    async verify(body: object, ask: Verify = KivRiskHandle.verifyRiskRequest): Promise<RiskVerification> {
      const verification = answerOf(ask, body);
      const own = { passed: verification.then(isPassed), ticket: currentTicket() };
      latest = own;
      const answer = await verification;
      // Another request may have been found risky meanwhile; its verification goes on.
      if (latest === own) latest = undefined;
      return answer;
    },
  };
}

export const isPassed = ({ code }: RiskVerification): boolean => String(code) === '0';

/** A verification that breaks is one that nobody passed. */
async function answerOf(ask: Verify, body: object): Promise<RiskVerification> {
  try {
    return (await ask(body)) ?? { code: -1 };
  } catch {
    return { code: -1 };
  }
}

const ownCalls = createDisposal();

export const disposalUnderWay = ownCalls.underWay;

interface Disposed {
  /** The new risk token of a user who passed. */
  evToken?: string;
  refused?: string;
}

/** Verifies a risky call of the application itself, with the user's text for a refusal. */
export async function verifyRisk(body: GatewayBody): Promise<Disposed> {
  const answer = await ownCalls.verify(body);
  if (isPassed(answer)) return { evToken: answer.data };
  AppLog.w('处置出错了', logText(answer.data));
  const closed = Number(answer.code) === USER_CLOSED ? t('userCancelVerification') : '';
  return { refused: `${t('disposalError')}${answer.code}${closed}` };
}
