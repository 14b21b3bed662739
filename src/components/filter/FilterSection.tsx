/*
 * Lays out one group of a filter: a heading with an optional hint, and below it options that wrap
 * into rows. What is chosen is asked of the caller at each render, so the same options serve a
 * single choice as well as several.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { useFilterStyles } from './filterStyles';

interface SectionProps {
  title: string;
  /** Beside the title. */
  hint?: ReactNode;
  children: ReactNode;
}

export function FilterSection({ title, hint, children }: SectionProps) {
  const s = useFilterStyles();
  return (
    <View style={s.section}>
      <View style={s.titleRow}>
        <Text role="heading" style={s.title}>
          {title}
        </Text>
        {hint}
      </View>
      {children}
    </View>
  );
}

interface OptionsProps<T> {
  /**
   * Values must differ also as text, since they become React keys: 1 and "1" would clash, and null
   * becomes "null".
   */
  options: ReadonlyArray<{ value: T; name: string }>;
  isChosen: (value: T) => boolean;
  /**
   * Also called for an option that is chosen already; whether that takes it back is up to the
   * caller.
   */
  onChoose: (value: T) => void;
  /** What can't be chosen as things are. */
  isOff?: (value: T) => boolean;
  /** Each is as wide as its name. */
  areLong?: boolean;
}

export function FilterOptions<T extends string | number | null>(props: OptionsProps<T>) {
  const { options, isChosen, onChoose, isOff, areLong } = props;
  // Rows are 14 apart, so 7 of `hitSlop` on either side lets the areas to press meet without
  // overlapping.
  const s = useFilterStyles();
  return (
    <View style={s.options}>
      {options.map(({ value, name }) => (
        <KivTouchableOpacity
          key={value}
          aria-pressed={isChosen(value)}
          disabled={isOff?.(value)}
          isNeedTimeOut={false}
          hitSlop={{ top: 7, bottom: 7 }}
          style={[s.option, areLong && s.long, isChosen(value) && s.chosen]}
          onPress={() => onChoose(value)}
        >
          <Text numberOfLines={1} style={[s.word, isChosen(value) && s.chosenWord, isOff?.(value) && s.offWord]}>
            {name}
          </Text>
        </KivTouchableOpacity>
      ))}
    </View>
  );
}
