/*
 * Draws one product as half of a row, and turns its time on the screen into pictures and exposure
 * entries. The row calls the scene handle, which sets `isInScene`; that flag lets the pictures
 * load, and an effect then adds an entry through the owner's reports. A tap goes to `openWare`
 * with the same reports.
 */
import { memo, type Ref, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import { Text, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { mergeStyle, type ThemedProps, withColorTheme } from '../theme';
import { VexaTouchable } from '../VexaTouchable';
import { LazyImage } from './LazyImage';
import { openWare } from './openWare';
import { PriceBlock } from './PriceBlock';
import type { CellReports, SceneHandle, Ware } from './records';
import { GAP, styles } from './styles';

interface RecommendItemProps extends CellReports {
  /** Without it the cell is empty. */
  data?: Ware | null;
  ref?: Ref<SceneHandle>;
}

function Cell({ data, colorTheme, ref, ...reports }: RecommendItemProps & ThemedProps) {
  const [isInScene, setInScene] = useState(false);
  useImperativeHandle(ref, () => ({
    onIntoScene: () => setInScene(true),
    onOutofScene: () => setInScene(false),
  }));
  // Reads the newest `data` and `reports` when it runs, so new callbacks from the owner don't
  // count as another appearance.
  const appear = useEffectEvent(() => {
    // The time before the "#" tells a later appearance of the same product from an earlier one.
    // Without a source value the entry ends at the "#".
    if (data) reports.addRcmExposeData(`${Date.now()}#${data.exposureSourceValue ?? ''}`);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another product appears, too
  useEffect(() => {
    if (isInScene) appear();
  }, [isInScene, data]);

  const { width } = useWindowDimensions();
  // Two cells and the gap between them fill the window: were it 406 wide with a gap of 6, each
  // side would be 200.
  const side = (width - GAP) / 2;
  const cell = [mergeStyle<ViewStyle>(styles as Record<string, ViewStyle>, 'cell', colorTheme), { width: side }];
  // The empty cell keeps its width, so a product without a neighbour stays in its own half.
  if (!data) return <View style={cell} />;
  return (
    <View style={cell}>
      <VexaTouchable onPress={() => openWare(data, reports)}>
        <View style={cell}>
          <LazyImage uri={data.imageurl} isInScene={isInScene} style={{ width: side, height: side }} />
          <View style={styles.names}>
            <Text numberOfLines={2} style={mergeStyle(styles as Record<string, ViewStyle>, 'name', colorTheme)}>
              {data.wname}
            </Text>
          </View>
          <PriceBlock ware={data} isInScene={isInScene} />
        </View>
      </VexaTouchable>
    </View>
  );
}

/** One recommended product. It loads its pictures, and counts as seen, while its row is on the screen. */
export const RecommendItem = memo(withColorTheme({ forwardRef: true })(Cell));
