/*
 * Shows the background of a scenario as the last step before a talk, with a button to start and,
 * if the caller offers it, one to go back. It keeps no state; each press is handed to the caller,
 * who also decides when the panel goes.
 */
import { ScrollView, Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { GradientButton } from './GradientButton';
import { SimulationBottomPanel } from './SimulationBottomPanel';
import { WhiteButton } from './WhiteButton';

interface Props {
  visible: boolean;
  background?: string;
  startButtonTitle?: string;
  /**
   * `GradientButton` takes a second tap within 500 ms for the same press.
   */
  onStart: () => void;
  /** Leads back to the choice before; without it there is none. */
  onSecondaryAction?: () => void;
  /**
   * Left out, the close button shows, since `SimulationBottomPanel` then falls back to `true`.
   */
  showHeaderClose?: boolean;
  onClose?: () => void;
}

/** Tells what the talk is about, and what it shall reach. */
export function SuccessConditionsPanel({
  visible,
  background,
  startButtonTitle,
  onStart,
  onSecondaryAction,
  showHeaderClose,
  onClose,
}: Props) {
  const s = useStyles();
  // A background of mere spaces counts as none and gives way to the fainter "no description" text.
  const words = background?.trim();
  return (
    <SimulationBottomPanel
      visible={visible}
      title={t('scenarioBackgroundTitle')}
      showClose={showHeaderClose}
      onClose={onClose}
      body={
        <ScrollView contentContainerStyle={s.room}>
          <View style={s.card}>
            <Text style={words ? s.fontTitle16 : s.fontSubtitle16}>{words || t('noDescription')}</Text>
          </View>
        </ScrollView>
      }
      footer={
        <>
          {onSecondaryAction && <WhiteButton title={t('previousStep')} onPress={onSecondaryAction} />}
          <GradientButton title={startButtonTitle || t('startPractice')} style={s.flex1} onPress={onStart} />
        </>
      }
    />
  );
}

const useStyles = makeStyles((c) => ({
  room: { paddingHorizontal: 12, paddingBottom: 12 },
  card: { padding: 12, borderRadius: 8, backgroundColor: c.card },
}));
