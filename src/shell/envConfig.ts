import { getPreHost, isPreEnv, isTestEnv, setTestSwimLane, switchHostPreEnv } from './config';
import { recall } from './storage';

const TEST_SWIM_LANE_KEY = 'ENV_CONFIG_TEST_SWIMLANE';
const PRE_HOST_KEY = 'ENV_CONFIG_PRE_HOST';

/** Puts the back end that was chosen last into force. Production has only one. */
export async function initializeEnvConfig(): Promise<void> {
  if (isTestEnv) setTestSwimLane((await recall(TEST_SWIM_LANE_KEY)) ?? '');
  if (isPreEnv) switchHostPreEnv((await recall(PRE_HOST_KEY)) || getPreHost());
}
