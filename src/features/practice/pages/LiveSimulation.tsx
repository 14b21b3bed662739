/*
 * Lays out the talk page and connects the hooks behind it. `useEntry` gives the step, the
 * personas, the scenario and the permission; the flow runs the talk on the camera, and `useSubmit`
 * hands in what it has recorded. What differs between exam and practice comes from `ending`, such
 * as how a session is created and who hears of the end. The panels for persona and goal and the
 * bottom bar are shown by `step`, and the cross, the back key and the panels' way out all go
 * through `leave`.
 */
import { StatusBar, View } from 'react-native';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSystemBack } from '#/shell/useSystemBack';
import { requestMediaPermissionFlow } from '../camera/mediaPermission';
import { askToDrop } from './askToDrop';
import { BottomBar } from './BottomBar';
import { CameraArea } from './CameraArea';
import { Dialogue } from './dialogue/Dialogue';
import type { Ending } from './ending';
import { AssessItemSubmitOverlay } from './panels/AssessItemSubmitOverlay';
import { PersonaSelectPanel } from './panels/PersonaSelectPanel';
import { ScenarioLoadingOverlay } from './panels/ScenarioLoadingOverlay';
import { SuccessConditionsPanel } from './panels/SuccessConditionsPanel';
import { TopBar } from './TopBar';
import { useCameraView } from './useCameraView';
import { useEntry } from './useEntry';
import { useLiveSimulationFlow } from './useLiveSimulationFlow';
import { useSubmit } from './useSubmit';

/** The page on which staff talk to the AI before the camera, in a practice as in an exam. */
export function LiveSimulation({ ending }: { ending: Ending }) {
  const s = useStyles();
  const { isExam, name, createSession, tellEnd } = ending;
  const entry = useEntry(ending);
  const { step, persona, personas, scenario, goTo } = entry;
  // During the entry's check the camera hook gets no setter, so it can't overwrite the permission
  // that is still being looked up.
  const camera = useCameraView(entry.isChecking ? undefined : entry.setMediaPermission);
  const flow = useLiveSimulationFlow({
    name,
    ensureCameraReady: camera.ensureCameraReadyForRecord,
    createSession: () => createSession(persona),
    endsInSilence: !isExam,
    onAutoEnd: tellEnd,
  });
  const { submit, overlay } = useSubmit(flow, ending, persona);

  const { phase, recorder, messages } = flow;
  // The flow is given up first, because `ending.leave` may close the page that it runs on.
  const close = () => {
    flow.abandon();
    ending.leave();
  };
  // While the overlay of a submission is shown, the request to leave is swallowed. True is
  // returned in every case, so the back key has no further effect.
  const leave = () => {
    if (overlay) return true;
    // A recording exists or is being made in these phases, so leaving asks first. In 'ready' or
    // 'starting' the page closes without a question.
    const isFilmed = phase === 'recording' || phase === 'stopping' || phase === 'recorded';
    if (isFilmed) askToDrop(t('practiceLeaveTitle'), t('practiceLeaveContent'), t('practiceLeave'), close);
    else close();
    return true;
  };
  useSystemBack(leave);
  // Without the permission a press only asks for it; filming takes another press once it is
  // granted.
  const record = () =>
    void (entry.hasMediaPermission ? flow.startOrStop() : requestMediaPermissionFlow(entry.setMediaPermission));
  // The flow is reset only after the question is confirmed. An exam never offers this, since
  // `onAgain` is left undefined there.
  const again = () => askToDrop(t('practiceAgainTitle'), t('practiceAgainContent'), t('practiceAgain'), flow.reset);

  return (
    <PageContainer hideNavigationBar hasBottomTabBar style={s.page}>
      <StatusBar barStyle="light-content" backgroundColor="transparent" translucent />
      <CameraArea {...flow} {...entry} mountKey={camera.cameraMountKey} />
      <View style={s.lowerHalf}>
        <Dialogue messages={messages} retryDisabled={flow.turn !== 'staff'} onRetry={flow.retry} />
        {step === 'talk' && (
          <BottomBar
            flow={flow}
            onRecord={record}
            onSubmit={() => void submit()}
            onAgain={isExam ? undefined : again}
          />
        )}
      </View>
      <TopBar time={recorder.isRecording ? recorder.durationText : undefined} onClose={leave} />
      <ScenarioLoadingOverlay visible={entry.hasMediaPermission && !scenario} />
      <PersonaSelectPanel
        visible={step === 'persona'}
        personaList={personas}
        isExam={isExam}
        onCancel={leave}
        onConfirm={entry.choose}
      />
      <SuccessConditionsPanel
        visible={step === 'goal'}
        background={scenario?.background}
        onStart={() => goTo('talk')}
        onSecondaryAction={personas.length > 1 ? () => goTo('persona') : undefined}
        showHeaderClose={!isExam}
        onClose={leave}
      />
      <AssessItemSubmitOverlay overlay={overlay} />
    </PageContainer>
  );
}

const useStyles = makeStyles(() => ({
  page: { backgroundColor: 'black' },
  /** On large screens the talk stays together in the middle. */
  lowerHalf: {
    position: 'absolute',
    bottom: 0,
    height: '50%',
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
  },
}));
