import { KivRiskHandle, type RiskVerification } from '#/host/KivRiskHandle';
import { t } from '#/i18n/i18n';
import { AppLog } from '#/shell/log';
import type { GatewayBody } from './answer';
import { logText } from './logText';

const USER_CLOSED = -3001;

/** The risk verification that new calls wait for; it answers whether the user passed. */
let latest: Promise<boolean> | undefined;

/** The verification under way, if any: calls made meanwhile wait for its end. */
export const disposalUnderWay = (): Promise<boolean> | undefined => latest;

interface Disposed {
  /** The new risk token of a user who passed. */
  evToken?: string;
  refused?: string;
}

/** Lets the host verify a request that the gateway found risky. */
export async function verifyRisk(body: GatewayBody): Promise<Disposed> {
  const verification = verify(body);
  const passed = verification.then(isPassed);
  latest = passed;
  const answer = await verification;
  // Another request may have been found risky meanwhile; its verification goes on.
  if (latest === passed) latest = undefined;
  if (isPassed(answer)) return { evToken: answer.data };
  AppLog.w('处置出错了', logText(answer.data));
  const closed = Number(answer.code) === USER_CLOSED ? t('userCancelVerification') : '';
  return { refused: `${t('disposalError')}${answer.code}${closed}` };
}

const isPassed = ({ code }: RiskVerification) => String(code) === '0';

async function verify(body: GatewayBody): Promise<RiskVerification> {
  try {
    return (await KivRiskHandle.verifyRiskRequest(body)) ?? { code: -1 };
  } catch {
    return { code: -1 };
  }
}
