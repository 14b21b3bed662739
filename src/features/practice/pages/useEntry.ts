/*
 * Brings a page to the point where a talk can begin. An effect starts one chain: it checks for a
 * scenario code, asks for media permission, loads the scenario, then sets the first step. The
 * chain ends early through `close`, which logs, shows a toast and calls the ending's `refuse`.
 * After both awaits it asks whether the page is still there, because the effect's cleanup flips
 * that flag.
 */
import { useEffect, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { whyFailed } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import { dispatch } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import { requestMediaPermissionFlow } from '../camera/mediaPermission';
import type { Persona, Scenario } from '../talk/talkRecords';
import type { Ending } from './ending';

/** What stands before the talk: whom the AI plays, what it is about, and then nothing more. */
type Step = 'persona' | 'goal' | 'talk';

interface Entry {
  isChecking: boolean;
  hasMediaPermission: boolean;
  setMediaPermission: (isGranted: boolean) => void;
  scenario?: Scenario;
  personas: readonly Persona[];
  persona?: Persona;
  step?: Step;
  choose: (persona: Persona) => void;
  goTo: (step: Step) => void;
}

/** Leads to a talk: permission, scenario, persona, goal. Where one of the first two is missing, the page closes. */
export function useEntry(ending: Ending): Entry {
  const [isGranted, setGranted] = useState<boolean>();
  const [scenario, setScenario] = useState<Scenario>();
  const [persona, setPersona] = useState<Persona>();
  const [step, setStep] = useState<Step>();
  // Personas that come with the ending win over the scenario's own; when neither has some, the
  // list is empty.
  const personasOf = ({ personas }: Scenario) => (ending.personas.length > 0 ? ending.personas : (personas ?? []));

  const enter = useSteady(async (isOpen: () => boolean) => {
    const { name, scenarioCode, refuse } = ending;
    const close = (reason: string, text: string, answer?: object) => {
      // Turns 'permission_denied' into 'permissionDenied' for the log tag, while `refuse` still
      // gets the reason with its underscores.
      const event = reason.replace(/_(.)/g, (_, letter: string) => letter.toUpperCase());
      KivLog.e(`${name}/entry_pop_${event}`, JSON.stringify({ scenarioCode, ...answer }));
      toast(text);
      refuse(reason, text);
    };
    if (!scenarioCode) return close('missing_scenario_code', t('missingScenarioParamTip'));
    const granted = await requestMediaPermissionFlow();
    if (!isOpen()) return;
    // Set before the refusal below, so that `isChecking` turns false for a denied permission too.
    setGranted(granted);
    if (!granted) return close('permission_denied', t('grantCameraMicTip'));
    const answer = await dispatch({ type: 'AISimulationSession/fetchScenarioDetail', payload: { scenarioCode } });
    if (!isOpen()) return;
    if (!answer?.success) {
      return close('fetch_scenario_failed', whyFailed(answer, 'sceneLoadFailedRetryTip'), answer);
    }
    const personas = personasOf(answer.data);
    setScenario(answer.data);
    // One persona is chosen at once and several open the 'persona' step. With none, the step is
    // 'goal' as well and `persona` stays undefined.
    setPersona(personas.length === 1 ? personas[0] : undefined);
    setStep(personas.length > 1 ? 'persona' : 'goal');
  });
  useEffect(() => {
    let isOpen = true;
    void enter(() => isOpen);
    return () => {
      isOpen = false;
    };
  }, [enter]);

  return {
    isChecking: isGranted === undefined,
    hasMediaPermission: isGranted === true,
    setMediaPermission: setGranted,
    scenario,
    personas: scenario ? personasOf(scenario) : [],
    persona,
    step,
    choose(chosen) {
      setPersona(chosen);
      setStep('goal');
    },
    goTo: setStep,
  };
}
