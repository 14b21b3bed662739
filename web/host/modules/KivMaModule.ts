import type { KivMaModule } from '#/shell/track';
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
} satisfies KivMaModule;
