import { getPreHost, isPrdEnv, isPreEnv, isTestEnv, setTestSwimLane, switchHostPreEnv } from './config';
import { recall } from './storage';

export const TEST_SWIM_LANE_KEY = 'ENV_CONFIG_TEST_SWIMLANE';
export const PRE_HOST_KEY = 'ENV_CONFIG_PRE_HOST';

/** Whether a text can travel in a header. With any other lane, no call would leave the device. */
export const canBeHeader = (text: string): boolean => /^[ -~]*$/.test(text);

async function recallChoice(key: string, name: string): Promise<string | null> {
  const choice = await recall(key);
  if (choice) console.log(`✅ ${name}已加载:`, choice);
  else console.log(`ℹ️ 未找到缓存的${name}配置`);
  return choice;
}

/** Puts the back end that was chosen last into force. Production has only one. */
export async function initializeEnvConfig(): Promise<void> {
  if (isPrdEnv) return;
  console.log('🚀 开始加载环境配置...');
  const lane = isTestEnv && (await recallChoice(TEST_SWIM_LANE_KEY, '测试环境特性标识'));
  if (typeof lane === 'string' && canBeHeader(lane)) setTestSwimLane(lane);
  if (isPreEnv) switchHostPreEnv((await recallChoice(PRE_HOST_KEY, '预发域名')) || getPreHost());
  console.log('✅ 环境配置加载完成');
}
