import { useEffect, useEffectEvent, useState } from 'react';
import type { MessageKey } from '#/i18n/i18n';
import { newestOnly } from '#/shell/newest';
import { sayFailure } from '../dialog/sayFailure';

interface Answer<T> {
  success: boolean;
  resCodeToMessage?: string;
  data?: T;
}

/**
 * One record as the gateway knows it now, or whether that failed. What is there stays until the next answer.
 * `otherwise` is said, for `time` ms, of a failure without words of its own.
 */
export function useDetail<T>(query: () => Promise<Answer<T>>, otherwise: MessageKey, time?: number) {
  const [detail, setDetail] = useState<T>();
  const [isFailed, setFailed] = useState(false);
  const [requests] = useState(newestOnly);

  async function load(): Promise<void> {
    const isNewest = requests.begin();
    setFailed(false);
    const answer = await query();
    if (!isNewest()) return;
    if (answer.success && answer.data) return setDetail(answer.data);
    setFailed(true);
    sayFailure(answer, otherwise, time);
  }
  const begin = useEffectEvent(() => void load());
  useEffect(() => {
    begin();
    return requests.drop;
  }, [requests]);
  return { detail, isFailed, load };
}
