/*
 * Draws one row of the list by the kind of its item: a head with a picture, a pair of products, or
 * whatever the owner's `renderItem` gives. `AnyRow` chooses by `isHead` and `isPair`, and hands
 * the reports down through the pair to its two cells. The scene handle goes the same way: a call
 * on the row's ref is passed on to both cells.
 */
import { memo, type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { type ImageStyle, type StyleProp, View, type ViewStyle } from 'react-native';
import deployment from '#deployment';
import { mergeStyle, type ThemedProps, withColorTheme } from '../theme';
import { VexaImage } from '../VexaImage';
import { RecommendItem } from './RecommendItem';
import { type CellReports, type HeadRow, isHead, isPair, type PairRow, type SceneHandle } from './records';
import { styles } from './styles';

const sheet = styles as Record<string, ViewStyle>;

interface RecommendRowProps extends CellReports {
  data?: PairRow | null;
  index?: number;
  ref?: Ref<SceneHandle>;
}

/**
 * `index` is taken out here so that it doesn't travel on to the cells within `reports`.
 */
function Row({ data, index: _, colorTheme, ref, ...reports }: RecommendRowProps & ThemedProps) {
  const first = useRef<SceneHandle>(null);
  const second = useRef<SceneHandle>(null);
  // Built once: the cell refs are read at the time of a call, so the handle still reaches cells
  // that mount later, and does nothing where there is none.
  useImperativeHandle(ref, () => {
    const tell = (what: keyof SceneHandle) => () => {
      for (const cell of [first, second]) cell.current?.[what]();
    };
    return { onIntoScene: tell('onIntoScene'), onOutofScene: tell('onOutofScene') };
  }, []);
  // This stands after the hooks, since they must run in the same order on each render.
  if (!Array.isArray(data) || data.length === 0) return null;
  return (
    <View style={styles.row}>
      <RecommendItem ref={first} data={data[0]} {...reports} />
      <View style={mergeStyle(sheet, 'spacer', colorTheme)} />
      <RecommendItem ref={second} data={data[1]} {...reports} />
    </View>
  );
}

/** Two products side by side. */
const RecommendRow = memo(withColorTheme({ forwardRef: true })(Row));

interface RecommendItemsHeadProps {
  data: HeadRow;
  rcmTitleStyle?: StyleProp<ImageStyle>;
}

/**
 * An empty title counts as none: the deployment's picture takes its place, and `rcmTitleStyle` is
 * then left out.
 */
function Head({ data: { title }, rcmTitleStyle, colorTheme }: RecommendItemsHeadProps & ThemedProps) {
  return (
    <View style={mergeStyle(sheet, 'head', colorTheme)}>
      <VexaImage
        source={{ uri: title || deployment.recommendedTitle }}
        placeholder={null}
        resizeMode="stretch"
        style={[styles.headPicture, title ? rcmTitleStyle : undefined]}
      />
    </View>
  );
}

/** The band between the owner's rows and the recommended products. */
const RecommendItemsHead = memo(withColorTheme({ forwardRef: true })(Head));

interface ItemComponentsProps<T> extends CellReports {
  item: T | HeadRow | PairRow;
  index: number;
  /** Draws a row of the owner's. */
  renderItem?: (item: T) => ReactNode;
  rcmTitleStyle?: StyleProp<ImageStyle>;
  ref?: Ref<SceneHandle>;
}

function AnyRow<T>({ item, index, renderItem, rcmTitleStyle, ref, ...reports }: ItemComponentsProps<T>) {
  if (isHead(item)) return <RecommendItemsHead data={item} rcmTitleStyle={rcmTitleStyle} />;
  if (isPair(item)) return <RecommendRow ref={ref} data={item} index={index} {...reports} />;
  // The empty view stands in when there is no `renderItem` or it gives null or undefined.
  return renderItem?.(item) ?? <View />;
}

/** One row of the list, of whatever kind. Only two products side by side hear where they are. */
export const ItemComponents = memo(AnyRow) as typeof AnyRow;
