/*
 * Shows what the staff member can do at the foot of the page, chosen by the flow's `phase`. Once
 * it is 'recorded', the record button gives way to one for handing in and, if `onAgain` is given,
 * one for starting over. In the other phases a hint lies above the record button.
 */
import { View } from 'react-native';
import { makeStyles, px2dp } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { AsrListeningHint } from './AsrListeningHint';
import { GradientButton } from './panels/GradientButton';
import { WhiteButton } from './panels/WhiteButton';
import { RecordButton } from './RecordButton';
import type { LiveSimulationFlow } from './useLiveSimulationFlow';

interface Props {
  flow: LiveSimulationFlow;
  onRecord: () => void;
  onSubmit: () => void;
  /** Without it a recording can only be submitted. */
  onAgain?: () => void;
}

/** Films and ends the talk; then hands it in. */
export function BottomBar({ flow, onRecord, onSubmit, onAgain }: Props) {
  const s = useStyles();
  const { phase, turn, isUserCanSpeak, recorder } = flow;
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  if (phase === 'recorded') {
    return (
      <View style={[s.actions, { paddingBottom: px2dp(12) + bottomBarHeight }]}>
        {onAgain && <WhiteButton title={t('practiceAgain')} onPress={onAgain} />}
        <GradientButton title={t('submitPractice')} style={s.flex1} onPress={onSubmit} />
      </View>
    );
  }
  // A press while filming starts or stops would meet a change that is half done, so the button is
  // blocked. It is also blocked during the AI's opening turn, but without the busy look.
  const isBusy = phase === 'starting' || phase === 'stopping';
  // When the phase moves on this turns false, and the hint changes from the starting tip without a
  // dot to the listening tip with one.
  const isReady = phase === 'ready' && recorder.isModuleAvailable;
  return (
    <View style={{ paddingBottom: px2dp(16) + bottomBarHeight }}>
      <AsrListeningHint
        visible={isUserCanSpeak || isReady}
        label={t(isReady ? 'practiceReadyTip' : 'liveSimulationAsrListeningTip')}
        isListening={!isReady}
      />
      <RecordButton
        isRecording={phase === 'recording'}
        isBusy={isBusy}
        disabled={isBusy || turn === 'opening' || !recorder.isModuleAvailable}
        onPress={onRecord}
      />
    </View>
  );
}

const useStyles = makeStyles(() => ({
  actions: { flexDirection: 'row', gap: 12, paddingHorizontal: 12 },
}));
