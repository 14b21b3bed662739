import { useState } from 'react';
import { newestOnly } from '#/shell/newest';
import { dispatch } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import { PUSH_TARGET } from '../messageEnums';
import { choices } from '../model/groupEffects';

/** Loads the message center, and tells how that went: undefined until it first has. */
export function useCenterLoad() {
  const [outcome, setOutcome] = useState<'done' | 'failed'>();
  const [loads] = useState(newestOnly);
  const load = useSteady(async () => {
    const isNewest = loads.begin();
    const isChoiceOpen = choices.begin();
    setOutcome((last) => (last === 'failed' ? undefined : last));
    // What has been read since is not unread any more.
    void dispatch({ type: 'messageCenter/jumpToHomeHandle' });
    await dispatch({ type: 'messageCenter/queryDisplayDays' });
    const payload = { pushTarget: PUSH_TARGET, isChoiceOpen };
    const came = await dispatch({ type: 'messageCenter/fetchGroupSummary', payload });
    // Tabs that are there outlast a failure, which has been said.
    if (isNewest()) setOutcome((last) => (came || last === 'done' ? 'done' : 'failed'));
  });
  return { outcome, load };
}
