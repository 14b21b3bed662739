/*
 * Stacks two trade-in guides in boxes 600 high, each keyed by its component's function name.
 */
import { View } from 'react-native';
import Compass1 from '#/features/tradeIn/Compass1';
import Compass2 from '#/features/tradeIn/Compass2';

export default function TradeInGuides() {
  return [Compass1, Compass2].map((Guide) => (
    <View key={Guide.name} style={{ height: 600, marginBottom: 12 }}>
      <Guide />
    </View>
  ));
}
