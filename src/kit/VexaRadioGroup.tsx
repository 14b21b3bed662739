import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { VexaTouchable } from './VexaTouchable';

interface VexaRadioGroupProps<T> {
  options?: readonly T[];
  selectedOption?: T;
  onSelect?: (option: T, index: number) => void;
  renderOption: (option: T, index: number, isSelected: boolean) => ReactNode;
  style?: StyleProp<ViewStyle>;
  /** What a screen reader calls the choice. */
  accessibilityLabel?: string;
}

/** One out of a few, drawn by the caller, side by side and in as many lines as they need. */
export function VexaRadioGroup<T>(props: VexaRadioGroupProps<T>) {
  const { options = [], selectedOption, onSelect, renderOption, style, accessibilityLabel } = props;
  return (
    <View role="radiogroup" aria-label={accessibilityLabel} style={[styles.group, style]}>
      {options.map((option, index) => (
        <VexaTouchable
          // biome-ignore lint/suspicious/noArrayIndexKey: an option is its place
          key={index}
          role="radio"
          aria-checked={option === selectedOption}
          hitSlop={{ top: 8, bottom: 8 }}
          onPress={() => onSelect?.(option, index)}
        >
          {renderOption(option, index, option === selectedOption)}
        </VexaTouchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ group: { flexDirection: 'row', flexWrap: 'wrap' } });
