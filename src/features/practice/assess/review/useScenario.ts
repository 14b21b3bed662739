/*
 * Gives a page its scenario, from the store if the same one is loaded there, otherwise by fetching
 * it; a failed fetch shows a text and closes the page.
 */
import { useEffect, useState } from 'react';
import { sayFailure } from '#/components/dialog/sayFailure';
import { dispatch, getStore } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import type { Scenario } from '../../talk/talkRecords';

/** The scenario of a page. Whoever has opened the page has loaded it as a rule. */
export function useScenario(scenarioCode: string | undefined, close: () => void): Scenario | undefined {
  const [scenario, setScenario] = useState(() => {
    const { scenarioDetail } = getStore().getState().AISimulationSession;
    return scenarioCode && scenarioDetail?.scenarioCode === scenarioCode ? scenarioDetail : undefined;
  });
  // An undefined code means that no scenario is wanted, so nothing is fetched and the page is not
  // closed for want of one.
  const isMissing = scenarioCode !== undefined && !scenario;
  const load = useSteady(async (isOpen: () => boolean) => {
    const answer = await dispatch({ type: 'AISimulationSession/fetchScenarioDetail', payload: { scenarioCode } });
    // A page that has gone must neither show a failure nor call close, which could act on whatever
    // is open by then.
    if (!isOpen()) return;
    if (answer?.success) return setScenario(answer.data);
    sayFailure(answer, 'sceneLoadFailedRetryTip');
    close();
  });
  useEffect(() => {
    if (!isMissing) return;
    let isOpen = true;
    void load(() => isOpen);
    return () => {
      isOpen = false;
    };
  }, [isMissing, load]);
  return scenario;
}
