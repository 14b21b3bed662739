import { StyleSheet } from 'react-native';
import { VexaLoadingView } from '#/kit/VexaLoadingView';

/** Covers the page until its scenario is there. */
export function ScenarioLoadingOverlay({ visible }: { visible: boolean }) {
  return visible && <VexaLoadingView size="large" color="white" style={styles.mask} />;
}

const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.45)' },
});
