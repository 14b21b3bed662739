/*
 * Shows how the handing in of a recording stands, on a dimmed ground over the whole page. The
 * caller owns the state: `undefined` shows nothing, 'submitting' a card with a spinner, and
 * 'success' the tip with the count of scenes.
 */
import { Text, View } from 'react-native';
import { PageOverlay } from '#/components/page/PageOverlay';
import { makeStyles, useColors } from '#/components/styles';
import { VexaLoadingView } from '#/kit/VexaLoadingView';
import { SimulationSuccessTip } from './SimulationSuccessTip';

export interface SubmitOverlay {
  /**
   * Decides which of the other fields count: `subtitle` shows only while submitting, the progress
   * only on success, and `title` in both.
   */
  phase: 'submitting' | 'success';
  title?: string;
  subtitle?: string;
  /** Of all scenes, how many are done. */
  progressCurrent?: number;
  progressTotal?: number;
}

/** Covers the page, its bars included, while a recording is handed in and when that is done. */
export function AssessItemSubmitOverlay({ overlay }: { overlay: SubmitOverlay | undefined }) {
  // Both hooks stand before the early return, since React needs the same hooks in each render,
  // whether there is an overlay or not.
  const s = useStyles();
  const { action } = useColors();
  if (!overlay) return null;
  const { phase, title, subtitle } = overlay;
  return (
    <PageOverlay>
      <View role="status" style={s.mask}>
        {phase === 'success' ? (
          <SimulationSuccessTip {...overlay} />
        ) : (
          <View style={s.card}>
            <Text style={s.title}>{title}</Text>
            {subtitle ? <Text style={[s.fontSubtitle14, s.textCenter]}>{subtitle}</Text> : null}
            <VexaLoadingView size="large" color={action} style={s.mt12} />
          </View>
        )}
      </View>
    </PageOverlay>
  );
}

const useStyles = makeStyles((c) => ({
  mask: {
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
  card: {
    minWidth: 240,
    maxWidth: '88%',
    padding: 24,
    gap: 4,
    alignItems: 'center',
    borderRadius: 12,
    backgroundColor: c.card,
  },
  title: { fontSize: 18, lineHeight: 26, fontWeight: '600', textAlign: 'center', color: c.text },
}));
