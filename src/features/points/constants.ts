import { isPreEnv } from '#/shell/config/environment';

/** Roles that look after the points of a store. */
export const MANAGER_ROLE_CODES: readonly string[] = [isPreEnv ? 'ROLE_CODE_DEFULT_412' : 'ROLE_CODE_DEFULT_340'];

/** The side of an account that is asked for. */
export const FLOW_TYPE_INCENTIVE = 1;
export const FLOW_TYPE_DEDUCT = 2;
export type FlowType = typeof FLOW_TYPE_INCENTIVE | typeof FLOW_TYPE_DEDUCT;

/** What has become of a record. */
export const RECORD_STATUS_VALID = 1;
export const RECORD_STATUS_APPEALING = 2;
export const RECORD_STATUS_USED = 3;
/** Its points no longer count. */
export const RECORD_STATUS_INVALID = 4;

/** How the appeal against a deduction stands. */
const APPEALED_NONE = 0;
/** It may be filed. */
export const APPEALED_PENDING = 1;
export const APPEALED_APPEALING = 2;
export const APPEALED_SUCCESS = 3;
export const APPEALED_FAIL = 4;
export const APPEALED_EXPIRED = 5;

interface Appealable {
  status?: number;
  isAppealed?: number;
}
export const mayAppeal = ({ status, isAppealed }: Appealable): boolean =>
  status === RECORD_STATUS_VALID && isAppealed === APPEALED_PENDING;
export const wasAppealed = ({ isAppealed = APPEALED_NONE }: Appealable): boolean =>
  isAppealed > APPEALED_PENDING && isAppealed < APPEALED_EXPIRED;

export const PAGE_SIZE = 10;

/** Whether points are given or taken. */
export const DirectionEnum = { POSITIVE: 1, NEGATIVE: 2 } as const;
export type Direction = (typeof DirectionEnum)[keyof typeof DirectionEnum];

/** Where the pictures of points are stored. */
export const POINTS_EVIDENCE = 400008;
