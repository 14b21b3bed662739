/*
 * Loads the rule of one direction in two steps: the list of rules yields a code, and that code is
 * used to ask for the entries. Every run of load begins a request in the shared requests, so that
 * a run overtaken by a later one, or dropped on unmounting, writes no result.
 */
import { useEffect, useState } from 'react';
import { sayFailure } from '#/components/dialog/sayFailure';
import { newestOnly } from '#/shell/newest';
import { useSteady } from '#/shell/useSteady';
import type { Direction } from './constants';
import type { ProblemEntry } from './pointsRecords';
import { queryPointsRuleDetailList, queryPointsRuleList } from './pointsService';

export interface Rule {
  state: 'loading' | 'failed' | 'there';
  ruleCode: string;
  entries: readonly ProblemEntry[];
  /** Asks again after a failure. */
  reload: () => void;
}

const nothing = { ruleCode: '', entries: [] };

/** The rule by which points are given or taken: what can be chosen, and what it counts. */
export function useRule(direction: Direction): Rule {
  const [rule, setRule] = useState<Omit<Rule, 'reload'>>({ state: 'loading', ...nothing });
  const [requests] = useState(newestOnly);
  const load = useSteady(async () => {
    const isNewest = requests.begin();
    setRule({ state: 'loading', ...nothing });
    const rules = await queryPointsRuleList({ directionCode: direction });
    const { ruleCode } = rules.data?.list?.find(({ directionCode }) => directionCode === direction) ?? {};
    // Without a rule for the direction there is nothing more to ask. The answer to the first
    // question then decides: if it succeeded, the state is 'there' with no entries.
    const details = ruleCode === undefined ? undefined : await queryPointsRuleDetailList({ ruleCode });
    // Stands after both waits and before the message, so an outdated run neither reports a failure
    // nor overwrites newer entries.
    if (!isNewest()) return;
    const answer = details ?? rules;
    if (!answer.success) sayFailure(answer, 'queryFailed');
    const entries = details?.data?.list ?? [];
    setRule({ state: answer.success ? 'there' : 'failed', ruleCode: ruleCode ?? '', entries });
  });
  useEffect(() => {
    void load();
    return requests.drop;
  }, [load, requests]);
  // Does nothing while loading or after success, so a page may call it as often as its filter
  // opens.
  return { ...rule, reload: () => void (rule.state === 'failed' && load()) };
}
