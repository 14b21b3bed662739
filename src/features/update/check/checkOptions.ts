import { moduleName } from '#/shell/config';
import type { UpdateRunOptions } from '../engine/updateRecords';

const CONSUME_UPDATE_CHECK_AND_POP_SHARED = { bundleModuleName: moduleName };

/** By hand, packages that were declined are offered again, and a failure is told. */
export const buildConsumeUpdateCheckAndPopOptions = ({ manual = false } = {}): UpdateRunOptions => ({
  ...CONSUME_UPDATE_CHECK_AND_POP_SHARED,
  manual,
  silentOnCheckFail: !manual,
  ...(manual && { ignoreColdBuildSkip: true }),
});
