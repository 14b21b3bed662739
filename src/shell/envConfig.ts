import { getPreHost, isPreEnv, isTestEnv, setTestSwimLane, switchHostPreEnv } from './config';
import { recall } from './storage';

export const TEST_SWIM_LANE_KEY = 'ENV_CONFIG_TEST_SWIMLANE';
export const PRE_HOST_KEY = 'ENV_CONFIG_PRE_HOST';

/** Whether a text can travel in a header. With any other lane, no call would leave the device. */
export const canBeHeader = (text: string): boolean => /^[ -~]*$/.test(text);

/** Puts the back end that was chosen last into force. Production has only one. */
export async function initializeEnvConfig(): Promise<void> {
  const lane = isTestEnv && (await recall(TEST_SWIM_LANE_KEY));
  if (typeof lane === 'string' && canBeHeader(lane)) setTestSwimLane(lane);
  if (isPreEnv) switchHostPreEnv((await recall(PRE_HOST_KEY)) || getPreHost());
}
