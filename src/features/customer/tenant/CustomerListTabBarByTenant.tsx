/*
 * Draws a row of tabs and reports the value of the pressed one. The chosen tab is held by the
 * caller: a press changes nothing here until a new `activeValue` comes back. Without options of
 * its own it shows the general tabs of authTexts.
 */
import { Text, View } from 'react-native';
import { optionStyles } from '#/components/form/optionStyles';
import { makeStyles } from '#/components/styles';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { generalTabs, hasCustomerTabs, type TabOption } from './authTexts';

interface Props {
  activeValue?: number;
  onChange: (value: number) => void;
  options?: ReadonlyArray<TabOption | null | undefined>;
  visible?: boolean;
}

/**
 * `label` wins over `text`, and an empty label still counts as given. Functions are called at
 * render, so a translation is looked up then and not at import.
 */
const textOf = ({ label, text }: TabOption) => {
  const word = label ?? text ?? '';
  return typeof word === 'function' ? word() : word;
};

/** Which of the authorized customers are listed. */
export function CustomerListTabBarByTenant({ activeValue, onChange, options = generalTabs, visible = true }: Props) {
  const s = useStyles();
  // Gaps are dropped before the length is tested, so `[null]` draws no empty row.
  const tabs = options.filter((option) => option !== null && option !== undefined);
  if (!visible || !tabs.length || !hasCustomerTabs()) return null;
  return (
    <View role="tablist" style={s.row}>
      {tabs.map((tab) => {
        const isActive = tab.value === activeValue;
        return (
          <VexaTouchable
            key={tab.value}
            role="tab"
            aria-selected={isActive}
            hitSlop={{ top: 7, bottom: 7 }}
            style={[s.option, isActive && s.chosen]}
            onPress={() => onChange(tab.value)}
          >
            <Text numberOfLines={1} style={isActive ? s.activeWord : s.fontTitle14}>
              {textOf(tab)}
            </Text>
          </VexaTouchable>
        );
      })}
    </View>
  );
}

/**
 * `option` must follow the spread, or the shared option style would replace the one with the
 * width.
 */
const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 5, marginVertical: 10 },
  ...optionStyles(c),
  option: { ...optionStyles(c).option, width: 177 },
  activeWord: { fontSize: 14, lineHeight: 20, fontWeight: '500', color: c.deep },
}));
