/*
 * Shows a dialog with a scrolling list of options, one of which can be marked as chosen. The
 * picker keeps no state: the caller passes `show` and `selectedValue`, and a press only reports a
 * value through `onValueChange`, so the mark moves when the caller renders again with a new value.
 * Each child is wrapped in a touchable and cloned with `selected`, which an item hands to its
 * radio mark.
 */
import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { VexaDevice } from './device';
import { BG_DARK_2, CT_DARK_1 } from './palette';
import { mergeStyle, type ThemedProps, withColorTheme } from './theme';
import { VexaDialog } from './VexaDialog';
import { VexaRadio } from './VexaRadio';
import { VexaScrollView } from './VexaScrollView';
import { VexaThemeText } from './VexaThemeText';
import { VexaTouchable } from './VexaTouchable';

const { getDpx, getRpx } = VexaDevice;

type Value = string | number;

interface VexaPickerItemProps {
  label: string;
  /**
   * Must be unique within a picker, as the row's key is made from it: two items with the value 2
   * would both get the key `number 2`.
   */
  value: Value;
  /** Set by the picker. */
  selected?: boolean;
}

/**
 * `value` isn't needed for drawing; the picker reads it from the element's props.
 */
function PickerItem({ label, selected, colorTheme }: VexaPickerItemProps & ThemedProps) {
  return (
    <View style={mergeStyle(styles, 'wrapper', colorTheme)}>
      <VexaThemeText style={styles.label}>{label}</VexaThemeText>
      <VexaRadio selected={selected} />
    </View>
  );
}

const VexaPickerItem = withColorTheme({ forwardRef: true })(PickerItem);

interface VexaPickerProps {
  show?: boolean;
  /** Called when the user dismisses the picker; it goes when `show` turns false. */
  onClose: () => void;
  selectedValue?: Value;
  /** An item was pressed. The picker stays until its caller hides it. */
  onValueChange?: (value: Value) => void;
  /** Of the list. */
  style?: StyleProp<ViewStyle>;
  /** `VexaPickerItem`s, or anything else that carries a `value`. */
  children?: ReactNode;
}

/** One out of a few, in a dialog. */
function Picker(props: VexaPickerProps & ThemedProps) {
  const { show, onClose, selectedValue, onValueChange, style, children, colorTheme } = props;
  // `Children.toArray` flattens arrays and drops null and booleans, and the filter then removes
  // bare texts and numbers, which have no props to read. A fragment isn't opened, so items have to
  // be direct children or in arrays.
  const items = Children.toArray(children).filter((child): child is ReactElement<VexaPickerItemProps> =>
    isValidElement(child),
  );
  return (
    <VexaDialog show={show} onClose={onClose} overlayClickable dialogStyle={styles.dialogStyle}>
      <VexaScrollView
        role="radiogroup"
        style={[styles.scrollView, style]}
        contentContainerStyle={mergeStyle(styles, 'scrollViewContent', colorTheme)}
      >
        {items.map((item, i) => {
          // Read before the child renders, so the value has to stand on the child itself and not
          // on something it draws.
          const { value } = item.props;
          // The comparison is strict: a `selectedValue` of '1' leaves an item with the value 1
          // unmarked.
          const selected = selectedValue === value;
          // The border style goes to each row but the last: with three items, rows 0 and 1 pass `i
          // < 2`.
          return (
            <VexaTouchable
              // The number 1 is another value than the text.
              key={`${typeof value} ${value}`}
              role="radio"
              aria-checked={selected}
              contentContainerStyle={i < items.length - 1 && mergeStyle(styles, 'borderBottom', colorTheme)}
              onPress={() => onValueChange?.(value)}
            >
              {cloneElement(item, { selected })}
            </VexaTouchable>
          );
        })}
      </VexaScrollView>
    </VexaDialog>
  );
}

export const VexaPicker = Object.assign(withColorTheme({ forwardRef: true })(Picker), { Item: VexaPickerItem });

const styles = StyleSheet.create({
  dialogStyle: { paddingVertical: getRpx(20) },
  scrollView: { maxHeight: getRpx(560) },
  scrollViewContent: { paddingHorizontal: getRpx(20), backgroundColor: '#FFF' },
  scrollViewContentDark: { backgroundColor: BG_DARK_2 },
  borderBottom: { borderBottomWidth: getDpx(1), borderBottomColor: '#666' },
  borderBottomDark: { backgroundColor: CT_DARK_1 },
  wrapper: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: getRpx(20) },
  wrapperDark: { backgroundColor: BG_DARK_2 },
  label: { flex: 1, marginRight: 10 },
});
