/*
 * Lets a region be chosen on a sheet with two wheels. The button opens the sheet, and a confirmed
 * choice goes into state, from where it returns as the button's title and as the panel's `chosen`.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { WheelPanel } from '#/components/sheet/WheelPanel';
import { useCommonStyles } from '#/components/styles';

/**
 * The text serves as key too, so texts must differ within a column.
 */
const rowsOf = (...texts: string[]) => texts.map((text) => ({ key: text, text }));
/**
 * An unknown province gives a city column without rows: 江苏 has two, a missing one none.
 */
const cities: Partial<Record<string, string[]>> = { 浙江: ['杭州', '宁波', '绍兴'], 江苏: ['南京', '苏州'] };

/** The rows of the second column hang on the first one. */
export default function Wheels() {
  const s = useCommonStyles();
  const [visible, setVisible] = useState(false);
  const [chosen, setChosen] = useState<readonly string[]>(['浙江', '绍兴']);
  return (
    <View style={[s.bgColorWhite, s.p12, { height: 460 }]}>
      <KivButton kind="second" title={chosen.join(' ')} timeOut={500} onPress={() => setVisible(true)} />
      <WheelPanel
        visible={visible}
        title="选择地区"
        chosen={chosen}
        columns={([province = '']) => [
          { label: '省份', rows: rowsOf(...Object.keys(cities)) },
          { label: '城市', rows: rowsOf(...(cities[province] ?? [])) },
        ]}
        onConfirm={setChosen}
        onClose={() => setVisible(false)}
      />
    </View>
  );
}
