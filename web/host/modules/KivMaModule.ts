/*
 * Notes tracking events in the journal. A flag set by `setRollBackFlag` marks the next record only
 * and is then cleared.
 */
import type { KivMaModule } from '#/shell/track';
import { lastAffiliateClick } from '../affiliateTracker';
import { note } from '../journal';

let rollBack = false;

export default {
  async recordWithModel(type, record) {
    note({ event: type, rollBack, record });
    rollBack = false;
    return { code: 0 };
  },
  setRollBackFlag(flag) {
    rollBack = flag;
  },
  getUnpl: lastAffiliateClick,
} satisfies KivMaModule & { getUnpl: () => Promise<unknown> };
