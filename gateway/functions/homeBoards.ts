/*
 * Supplies a staff member's position and the dashboard figures. The dashboard needs a post in the
 * tenant and uses the chosen store ahead of the post's own, while the rest of the post stays as it
 * is.
 */
import { affiliateEarnings } from '../data/affiliates';
import { dashboardOf, positions } from '../data/figures';
import { postOf } from '../data/staff';
import type { GatewayFunctions } from '../types';
import { chosenStores } from './session';

/** The figures of the configurable home. */
export const homeBoardsFunctions: GatewayFunctions = {
  'app.homepage.getPersonPosition': (_, { pin = '' }) => ({ data: { positionCode: positions[pin] ?? null } }),
  'app.homepage.queryDataDashboard'({ positionCode }: { positionCode?: string }, { pin = '', tenant }) {
    const post = postOf(pin, tenant);
    if (!post) return { success: false, message: '账号未开通租户权限' };
    const { shopId } = chosenStores.value[`${pin} ${tenant}`] ?? post;
    return { data: dashboardOf({ ...post, shopId }, positionCode, new Date(), affiliateEarnings(pin)) };
  },
};
