/*
 * Shows a navigation bar, segmented controls, a picker, a canvas and an indexed list. The picker
 * is the one part with state here: a button opens it, and a choice is stored and closes it. The
 * segmented controls get fixed indexes and no handler. The canvas receives a 25 by 25 grid of
 * booleans that is computed once, when the module loads.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useCommonStyles } from '#/components/styles';
import { Canvas } from '#/kit/Canvas';
import {
  VexaButton,
  VexaIndexFlatList,
  VexaPicker,
  VexaRouter,
  VexaSegmentedControl,
  VexaThemeText,
} from '#/kit/index';

const texts = { title: '选择品牌', pick: '选择送货时间' };
const times = ['上午', '下午', '晚上'];
const periods = ['今天', '本周', '本月'];
/**
 * Spreading the string gives eight one-letter strings, A to H. The same array supplies the rows
 * and the index bar, which keeps the two in step. Eight rows of 90 come to 720, more than the box
 * of 320, so the list has something to scroll.
 */
const labels = [...'ABCDEFGH'];

/** A pattern of the size of a code. */
const cells = Array.from({ length: 25 }, (_, r) => Array.from({ length: 25 }, (_, c) => (r * c + r + c) % 3 === 0));

export default function KitChoice() {
  const s = useCommonStyles();
  const [asks, setAsks] = useState(false);
  // Allows numbers too, although times holds strings alone. The start value has to equal one of
  // times, or no item matches it.
  const [time, setTime] = useState<string | number>('下午');
  return (
    <View style={[s.bgColorWhite, { gap: 12 }]}>
      <VexaRouter.NavigationBar Title={texts.title} showMoreNav />
      <View style={[s.ph12, { gap: 12 }]}>
        <VexaSegmentedControl values={periods} selectedIndex={0} />
        <VexaSegmentedControl values={periods} selectedIndex={1} enabled={false} />
        <VexaButton onPress={() => setAsks(true)}>{texts.pick}</VexaButton>
        <VexaPicker
          show={asks}
          selectedValue={time}
          onClose={() => setAsks(false)}
          onValueChange={(value) => {
            // Stores the choice and closes at once, so there is no separate confirm step. Leaving
            // through onClose skips this and keeps the earlier time.
            setTime(value);
            setAsks(false);
          }}
        >
          {times.map((value) => (
            <VexaPicker.Item key={value} label={value} value={value} />
          ))}
        </VexaPicker>
        <Canvas
          style={{ width: 150, height: 150 }}
          context={{ size: 150, cells, bgColor: '#232326', fgColor: '#FFF' }}
        />
      </View>
      <View style={{ height: 320 }}>
        <VexaIndexFlatList
          data={labels}
          stickBarData={labels}
          renderItem={({ item }) => <VexaThemeText style={[s.ph12, { height: 90 }]}>{item}</VexaThemeText>}
        />
      </View>
    </View>
  );
}
