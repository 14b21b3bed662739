import deployment from '#deployment';

/** Back ends of the test environment that people can choose from. */
export const testSwimLaneConfig = [{ swimLane: '', name: '基础环境 - swimLane为空' }, ...deployment.swimLanes];

let testSwimLane = '';

export const getTestSwimLane = (): string => testSwimLane;

export function setTestSwimLane(lane: string): void {
  testSwimLane = lane;
}
