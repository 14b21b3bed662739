import { type ReactElement, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { FlatList, type FlatListProps, type ListRenderItemInfo, StyleSheet, View } from 'react-native';
import { StickyBar, type StickyBarLook } from './indexList/StickyBar';
import { type ThemedProps, withColorTheme } from './theme';

// biome-ignore lint/suspicious/noExplicitAny: the wrapper that adds the theme keeps no type of the rows
type Row = any;

interface VexaIndexFlatListHandle {
  getIndexFlatListRef: () => FlatList<Row> | null;
}

interface VexaIndexFlatListProps extends Omit<FlatListProps<Row>, 'data' | 'getItemLayout'>, StickyBarLook {
  data: readonly Row[];
  /** The labels, one for each row. */
  stickBarData: readonly string[];
  scrollToLabelAnimation?: boolean;
  ref?: Ref<VexaIndexFlatListHandle>;
}

/** A list with a bar of labels, one for each row, that shows where the list is and leads there. */
function IndexFlatList({ ref, colorTheme, ...props }: VexaIndexFlatListProps & ThemedProps) {
  const { data, stickBarData, scrollToLabelAnimation = false, renderItem, onScroll, ...rest } = props;
  const list = useRef<FlatList<Row>>(null);
  const [heights] = useState(() => new Map<number, number>());
  const [currentIndex, setCurrentIndex] = useState(0);
  useImperativeHandle(ref, () => ({ getIndexFlatListRef: () => list.current }), []);
  if (data.length !== stickBarData.length) {
    console.warn('FlatList data length must be equal the stickyBar data length!');
  }

  /** Where a row begins; 0 while a row above it has not been measured. */
  function offsetOf(row: number): number {
    const above = Array.from({ length: row }, (_, i) => heights.get(i));
    return above.includes(undefined) ? 0 : above.reduce<number>((sum, height = 0) => sum + height, 0);
  }
  function follow(y: number): void {
    const measured = [...heights.keys()].sort((a, b) => a - b);
    setCurrentIndex(measured.findLast((row) => y >= offsetOf(row)) ?? currentIndex);
  }
  return (
    <View style={styles.whole}>
      <FlatList<Row>
        // The bar leads to each row, so all must have been measured. They are as few as its labels.
        initialNumToRender={data.length}
        scrollEventThrottle={16}
        style={styles.whole}
        {...rest}
        ref={list}
        data={data}
        renderItem={(row: ListRenderItemInfo<Row>) => (
          <View onLayout={({ nativeEvent }) => heights.set(row.index, nativeEvent.layout.height)}>
            {renderItem?.(row) as ReactElement}
          </View>
        )}
        onScroll={(event) => {
          onScroll?.(event);
          follow(event.nativeEvent.contentOffset.y);
        }}
      />
      <StickyBar
        {...rest}
        data={stickBarData}
        currentIndex={currentIndex}
        colorTheme={colorTheme}
        changeToLabel={setCurrentIndex}
        scrollToLabel={(index) =>
          list.current?.scrollToOffset({ offset: offsetOf(index), animated: scrollToLabelAnimation })
        }
      />
    </View>
  );
}

export const VexaIndexFlatList = withColorTheme({ forwardRef: true })(IndexFlatList);

const styles = StyleSheet.create({ whole: { flex: 1 } });
