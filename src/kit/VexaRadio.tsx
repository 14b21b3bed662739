import Check from 'lucide-react-native/icons/check';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { px2dp } from './scale';
import { useColorTheme } from './theme';

/** A round mark that shows whether its option is chosen; what it stands in takes the press and says so in words. */
export function VexaRadio({ selected = false, style }: { selected?: boolean; style?: StyleProp<ViewStyle> }) {
  const side = px2dp(20);
  const chosen = useColorTheme() === 'dark' ? styles.chosenDark : styles.chosen;
  return (
    <View
      aria-hidden
      style={[styles.mark, { width: side, height: side, borderRadius: side / 2 }, selected && chosen, style]}
    >
      {selected && <Check size={side * 0.7} color="#FFF" strokeWidth={2.5} />}
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderColor: '#8C8C8C' },
  chosen: { backgroundColor: '#E1240B', borderColor: '#E1240B' },
  chosenDark: { backgroundColor: '#C81F0A', borderColor: '#C81F0A' },
});
