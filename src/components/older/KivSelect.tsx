/*
 * Offers a list of texts on a wheel and reports a new choice once the wheel rests. Each row's key
 * is its position in `renderData`, and `choose` turns the key back into that position, so equal
 * texts stay separate options.
 */
import { useState } from 'react';
import { Platform, type StyleProp, type TextStyle, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import { Wheels } from '../sheet/Wheels';
import { makeStyles, px2dp } from '../styles';

interface KivSelectProps {
  renderData?: readonly string[];
  /** Read once; the first option, unless it is one of them. */
  selectedValue?: string;
  width?: number;
  selectCallback?: (value: string, position: number) => void;
  cStyle?: StyleProp<ViewStyle>;
  /** Of the wheel, on iOS and elsewhere. */
  pickerStyle?: StyleProp<ViewStyle>;
  androidStyle?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<TextStyle>;
}

/** One option out of a list, on a wheel that stands in the page. */
export function KivSelect({ renderData = [], selectCallback, ...props }: KivSelectProps) {
  const s = useStyles();
  const window = useWindowDimensions();
  const width = props.width ?? window.width;
  // An unknown value gives -1 from `indexOf`, which is raised to 0. In ["a", "b"], "b" starts at 1
  // and "x" at 0.
  const [chosen, setChosen] = useState(() => Math.max(0, renderData.indexOf(props.selectedValue ?? '')));
  // Stands after the hooks, so their order stays the same when the list fills later.
  if (renderData.length === 0) return null;

  const rows = renderData.map((text, position) => ({ key: String(position), text }));
  // Takes the key of the first column, the only one there is.
  function choose([key]: readonly string[]): void {
    const position = Number(key);
    const value = renderData[position];
    // Ignores a key without an option and a wheel that comes back to the row it left, so the owner
    // hears of changes only.
    if (value === undefined || position === chosen) return;
    setChosen(position);
    selectCallback?.(value, position);
  }
  return (
    <View style={[s.box, { width }, props.cStyle]}>
      <View style={[{ width }, Platform.OS === 'ios' ? props.pickerStyle : props.androidStyle]}>
        <Wheels
          chosen={[String(chosen)]}
          columns={() => [{ label: t('pleaseSelect'), rows, textStyle: props.itemStyle }]}
          height={px2dp(200)}
          onRest={choose}
        />
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  box: { height: 220, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', backgroundColor: c.card },
}));
