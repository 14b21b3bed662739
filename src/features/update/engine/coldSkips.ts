import { COLD_SKIP_STORAGE_MARK_VALUE, COLD_SKIP_STORAGE_PREFIX } from './constants';
import { keptText } from './keptText';

type Build = number | string;

const marks = new Map<string, ReturnType<typeof keptText>>();

function markOf(build: Build) {
  const key = `${COLD_SKIP_STORAGE_PREFIX}${build}`;
  const mark = marks.get(key) ?? keptText(key);
  marks.set(key, mark);
  return mark;
}

/** Whether staff declined this package. */
export const isColdBuildSkipped = async (build: Build): Promise<boolean> =>
  (await markOf(build).read()) === COLD_SKIP_STORAGE_MARK_VALUE;

export const saveColdBuildSkipped = (build: Build): Promise<void> => markOf(build).write(COLD_SKIP_STORAGE_MARK_VALUE);
