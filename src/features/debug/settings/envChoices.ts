/*
 * Describes the back ends to choose from, as groups that EnvConfig can draw: lanes for a test
 * build, hosts for a pre-release one. Choosing first switches the running configuration and then
 * stores the value. In other builds the list of groups is empty.
 */
import {
  env,
  getPreHost,
  getTestSwimLane,
  isPreEnv,
  isTestEnv,
  preHostConfig,
  setTestSwimLane,
  switchHostPreEnv,
  testSwimLaneConfig,
} from '#/shell/config';
import { PRE_HOST_KEY, TEST_SWIM_LANE_KEY } from '#/shell/envConfig';
import { StorageUtil } from '#/shell/storage';
import { dispatch } from '#/shell/store';
import type { EnvConfigRecord, EnvGroup } from './EnvConfig';

/** In force at once, and kept for the next start; rejects when it can't be kept. */
async function saveTestSwimLane(lane: string): Promise<void> {
  // Switching comes before saving, so the lane holds for this run even if storage fails. The
  // rejection then reaches EnvConfig, which reports it.
  setTestSwimLane(lane);
  await StorageUtil.save(TEST_SWIM_LANE_KEY, lane);
  console.log('测试环境特性标识已保存:', lane);
}

async function savePreHost(host: string): Promise<void> {
  switchHostPreEnv(host);
  await StorageUtil.save(PRE_HOST_KEY, host);
  console.log('预发域名已保存:', host);
}

const swimLanes: EnvGroup = {
  id: 'testSwimLane',
  title: '测试环境特性标识',
  description: '选择预设的测试环境，或自定义输入特性标识',
  allowCustomInput: true,
  customInputPlaceholder: '请输入特性标识，如: feature-1',
  options: testSwimLaneConfig.map(({ swimLane, name }) => ({
    id: swimLane,
    value: swimLane,
    label: `${name} (${swimLane})`,
  })),
  getCurrent: getTestSwimLane,
  onChange: saveTestSwimLane,
};

const preHosts: EnvGroup = {
  id: 'preHost',
  title: '预发环境域名',
  description: '选择不同的预发环境域名',
  options: preHostConfig.map(({ host, name }) => ({ id: host, value: host, label: `${name}\n${host}` })),
  getCurrent: getPreHost,
  // Returns no promise, so a failed save is only logged here. The dispatch may follow directly:
  // savePreHost runs up to its first await at once, so the host has been switched by then.
  onChange(host) {
    savePreHost(host).catch((error) => console.warn('savePreHost', error));
    // The mini-apps were started with the host before.
    dispatch({ type: 'miniApp/initMaApp' });
  },
};

/** The back ends that this build can choose from. */
export const envConfig: EnvConfigRecord = {
  currentEnv: env,
  groups: [...(isTestEnv ? [swimLanes] : []), ...(isPreEnv ? [preHosts] : [])],
};
