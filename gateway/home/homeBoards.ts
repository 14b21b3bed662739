/*
 * Answers what the configurable home asks about a person: their position code, whether they see
 * all kinds of stores, and their figures. Pins without an entry get null as position.
 */
import type { GatewayFunctions } from '../core/types';
import { affiliateEarnings } from '../customer/data/affiliates';
import { postOf } from '../session/data/staff';
import { workerOf } from '../session/storeOf';
import { dashboardOf, positions } from './data/figures';

/** The figures of the configurable home. */
export const homeBoardsFunctions: GatewayFunctions = {
  'app.homepage.getPersonPosition': (_, { pin = '' }) => ({ data: { positionCode: positions[pin] ?? null } }),
  /** Head office sees the figures of all kinds of stores. */
  get_wob_mix_pre_white_list: (_, { pin, tenant }) => ({
    data: { isMixAll: postOf(pin, tenant)?.role === 'headquarters' ? '1' : '0' },
  }),
  'app.homepage.queryDataDashboard'({ positionCode }: { positionCode?: string }, call) {
    // Without a post there is nobody to count for, so the call is refused before any figures are
    // worked out.
    const worker = workerOf(call);
    if (!worker) return { success: false, message: '账号未开通租户权限' };
    return { data: dashboardOf(worker, positionCode, affiliateEarnings(worker.pin)) };
  },
};
