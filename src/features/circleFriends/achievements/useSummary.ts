/*
 * Fetches the totals for given days and keeps the last successful answer together with the days
 * object it was asked for. Callers ask first, then read with of on each render.
 */
import { useEffect, useState } from 'react';
import { sayFailure } from '#/components/dialog/sayFailure';
import { newestOnly } from '#/shell/newest';
import {
  type Achievement,
  type Days,
  getCircleAchievementSummary,
  getCpsPerformanceSummary,
} from './achievementService';

/** What all friends together have brought in. It shows only beside the rows of the same days. */
export function useSummary(isCps: boolean) {
  const [known, setKnown] = useState<{ days: Days; summary: Achievement }>();
  const [requests] = useState(newestOnly);
  useEffect(() => requests.drop, [requests]);
  return {
    async ask(days: Days): Promise<void> {
      const isNewest = requests.begin();
      const answer = await (isCps ? getCpsPerformanceSummary(days) : getCircleAchievementSummary(days));
      // An answer overtaken by a later request is dropped, and so is its failure message.
      if (!isNewest()) return;
      if (answer.success) setKnown({ days, summary: answer.data ?? {} });
      else sayFailure(answer, 'requestFailed');
    },
    // Compares the object itself: equal dates in another object yield {}, so old totals vanish as
    // soon as the period changes.
    of: (days: Days): Achievement => (known?.days === days ? known.summary : {}),
  };
}
