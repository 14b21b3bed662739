import { KivLoading } from '#/components/dialog/KivLoading';
import { whyFailed } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import { noteWrite } from '#/shell/writes';
import { hasNoAnswer, isLoginOver, type ServiceResult } from './result';

interface Writing<T, L> {
  /** What is changed: "cart 0 c". */
  place: string;
  /** How: the same content means the same thing done once more. */
  content?: unknown;
  write: () => Promise<ServiceResult<T>>;
  /** Asks for what shows whether it is done. */
  look: () => Promise<ServiceResult<L>>;
  /** Whether it is done. What is given in place of `true` becomes the data that the lost answer had. */
  isDone: (found: ServiceResult<L>) => T | boolean | undefined;
}

/** Nothing when it isn't done. */
type See = () => Promise<ServiceResult | undefined>;

/** The last work at each place, as long as nobody knows whether it was done. */
const unclear = new Map<string, { work: string; see: See }>();

/**
 * Sends what changes something. Where only the answer gets lost, it looks: the result is a success if the work is done
 * after all. As long as even that can't be seen, the same work looks first when it is asked for again.
 */
export const writeOnce = <T, L>(writing: Writing<T, L>): Promise<ServiceResult<T>> => noteWrite(send(writing));

async function send<T, L>(writing: Writing<T, L>): Promise<ServiceResult<T>> {
  const { place, content, write, look, isDone } = writing;
  const work = JSON.stringify(content) ?? '';
  const last = unclear.get(place);
  unclear.delete(place);
  let see = last?.work === work ? last.see : undefined;
  // Looking ends the mask of whoever asked for the work, so what is sent after it needs one, too.
  const writeCovered = see ? () => KivLoading.during(write) : write;
  let outcome = see && (await KivLoading.during(see));
  if (!outcome) {
    const answer = await writeCovered();
    if (!hasNoAnswer(answer)) return answer;
    let wasRefused = false;
    see = async () => {
      const found = await look();
      if (hasNoAnswer(found) || isLoginOver(found)) return { ...answer, resCodeToMessage: t('networkError') };
      const done = isDone(found);
      if (done) return { success: true, data: done === true ? undefined : done };
      // A busy gateway refuses once and answers the next time; what isn't there is refused again.
      if (found.success || wasRefused) return undefined;
      wasRefused = true;
      return { ...answer, resCodeToMessage: whyFailed(found, 'networkError') };
    };
    outcome = await KivLoading.during(see);
    if (!outcome) return answer;
  }
  if (see && hasNoAnswer(outcome)) unclear.set(place, { work, see });
  return outcome as ServiceResult<T>;
}
