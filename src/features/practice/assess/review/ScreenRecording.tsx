/*
 * Runs the page that a screen practice and a screen item of a test share. Without a video it loads
 * the scenario and shows what to do, with a button that starts the recording; with one it shows
 * the video for handing in. What differs comes in as task, whose record and submit report failure
 * by throwing. Both are run through attempt, which turns an error into a log entry and a toast.
 */
import { useEffect, useState } from 'react';
import { StatusBar } from 'react-native';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { PageContainer } from '#/components/page/PageContainer';
import { useIsPlaced } from '#/components/sheet/useIsPlaced';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import { useAlone } from '#/shell/useAlone';
import { useSystemBack } from '#/shell/useSystemBack';
import { askToDrop } from '../../pages/askToDrop';
import { AssessItemSubmitOverlay } from '../../pages/panels/AssessItemSubmitOverlay';
import { ScenarioLoadingOverlay } from '../../pages/panels/ScenarioLoadingOverlay';
import { SuccessConditionsPanel } from '../../pages/panels/SuccessConditionsPanel';
import { TopBar } from '../../pages/TopBar';
import { isBusy } from '../screen/isBusy';
import { RecordedScreen } from './RecordedScreen';
import { forgetTask, type ScreenVideo } from './recordScreen';
import { useScenario } from './useScenario';

/** Wherein a practice and an item of a test differ. */
interface ScreenTask {
  /** Of the page. */
  name: 'ScreenRecordExam' | 'ScreenRecordPractice';
  /**
   * An exam offers no second recording and shows no overlay while it is handed in, only the busy
   * button.
   */
  isExam: boolean;
  scenarioCode: string;
  video?: ScreenVideo;
  /** Begins a session and leaves the page to record it. Fails with a text for the staff member. */
  record: () => Promise<void>;
  /** Hands the video in and leads on. Fails with a text for the staff member. */
  submit: (video: ScreenVideo) => Promise<void>;
  leave: () => void;
}

/** A task on the phone: first what it is about, then, once it was recorded, the video to hand in. */
export function ScreenRecording({ task }: { task: ScreenTask }) {
  const s = useStyles();
  const { name, isExam, video, leave } = task;
  const [isSubmitting, setSubmitting] = useState(false);
  const run = useAlone();
  const isPlaced = useIsPlaced();
  // Beside a video the scenario is not shown, and undefined keeps the hook from loading it.
  const scenario = useScenario(video ? undefined : task.scenarioCode, leave);
  const isNew = !video;
  useEffect(() => {
    // Starting anew makes an older task in the store worthless, while a page with a video must
    // keep it. forgetTask itself holds back while a recording is being made.
    if (isNew) void forgetTask();
  }, [isNew]);

  // Nothing thrown by work gets past this. An Error without a message, such as a hand-in refused
  // without a text, shows otherwise instead of an empty toast.
  const attempt = (work: () => Promise<void>, otherwise: string) =>
    run(async () => {
      try {
        await work();
      } catch (error) {
        const message = error instanceof Error ? error.message : '';
        KivLog.e(`${name}/failed`, message);
        toast(message || otherwise);
      }
    });
  const record = () =>
    attempt(async () => {
      // Checked before task.record, so no session is created that could not be recorded.
      if (await isBusy()) throw new Error(t('screenRecordBusyTip'));
      await KivLoading.during(task.record);
    }, t('createSessionFailedTip'));
  const submit = (recorded: ScreenVideo) =>
    attempt(async () => {
      setSubmitting(true);
      // Reset after a failure as well, or goBack would stay blocked and the button busy.
      try {
        await task.submit(recorded);
      } finally {
        setSubmitting(false);
      }
    }, t('submitFailedTip'));

  // Gives true on every path, which in React Native marks a press of the back button as handled,
  // even when it is ignored during the hand-in. Only a recorded video is worth a question; without
  // one the page is left directly.
  const goBack = () => {
    if (isSubmitting) return true;
    if (video) askToDrop(t('practiceLeaveTitle'), t('practiceLeaveContent'), t('practiceLeave'), leave);
    else leave();
    return true;
  };
  useSystemBack(goBack);
  // The present video stays on the page until recordScreen replaces the task, so it survives when
  // no new session can be created.
  const again = () =>
    askToDrop(t('screenRecordAgainTitle'), t('practiceAgainContent'), t('screenRecordAgain'), () => void record());
  // The const assertion keeps phase a literal type; as a plain string it could not stand for one
  // of a fixed set of phases.
  const overlay = { phase: 'submitting', title: t('practiceSubmitProgressTitle') } as const;

  return (
    <PageContainer hideNavigationBar hasBottomTabBar style={s.page}>
      <StatusBar barStyle="light-content" backgroundColor="transparent" translucent />
      {video && (
        <RecordedScreen
          {...video}
          isSubmitting={isSubmitting}
          onSubmit={() => void submit(video)}
          onAgain={isExam ? undefined : again}
        />
      )}
      {video && <TopBar onClose={goBack} />}
      <ScenarioLoadingOverlay visible={isNew && !scenario} />
      <SuccessConditionsPanel
        visible={isPlaced && isNew && Boolean(scenario)}
        background={[scenario?.background, t('screenRecordHowTip')].filter(Boolean).join('\n\n')}
        startButtonTitle={t('screenRecordGo')}
        onStart={() => void record()}
        onClose={goBack}
      />
      <AssessItemSubmitOverlay
        overlay={isSubmitting && !isExam ? { ...overlay, subtitle: t('submitProgressSubtitle') } : undefined}
      />
    </PageContainer>
  );
}

const useStyles = makeStyles(() => ({
  page: { backgroundColor: 'black' },
}));
