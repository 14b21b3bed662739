/*
 * Draws grey placeholder blocks in the rough layout of an order page. One animated value, started
 * when the component mounts, drives the opacity of every block, so they cannot drift apart.
 * `renderSkeletonItem` sizes a single block, and the repeated groups are built from it before the
 * page is put together.
 */
import { useEffect, useState } from 'react';
import { Animated, type DimensionValue, Easing, type StyleProp, View, type ViewStyle } from 'react-native';
import { makeStyles, px2dp } from '#/components/styles';
import { t } from '#/i18n/i18n';

interface Props {
  /**
   * Carries the width of the page; the title bar and the long line in the first card are measured
   * from it.
   */
  commonModelStyles?: { width?: number };
  wrapperStyle?: StyleProp<ViewStyle>;
}

/** Stands in the page of an order until it has loaded; all blocks pulse in step. */
export function OrderDetailSkeleton({ commonModelStyles, wrapperStyle }: Props) {
  const s = useStyles();
  // Without a given width the layout assumes 375.
  const width = commonModelStyles?.width ?? 375;
  // The initializer function runs on the first render only, so later renders keep the same value
  // and the running animation is not cut off.
  const [pulse] = useState(() => new Animated.Value(0));
  // The loop would run on after the component has gone, so the cleanup stops it.
  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(pulse, { toValue: 1, duration: 1500, easing: Easing.linear, useNativeDriver: true }),
    );
    loop.start();
    return () => loop.stop();
  }, [pulse]);
  // One round goes from faint to stronger and back: progress 0 gives 0.3, 0.25 gives 0.5, 0.5
  // gives 0.7, and 1 gives 0.3 again. Both ends must be equal, or the blocks would jump whenever
  // the loop starts over.
  const opacity = pulse.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0.3, 0.7, 0.3] });

  // Numeric widths, heights and margins go through `px2dp` here, while a percentage is passed on
  // as it is. The radius is not converted, so callers who want it scaled do so themselves: a block
  // of 24 by 24 with `px2dp(12)` becomes a circle.
  const renderSkeletonItem = (blockWidth: DimensionValue, height: number, marginBottom = 0, borderRadius = 4) => {
    const size = { width: typeof blockWidth === 'number' ? px2dp(blockWidth) : blockWidth, height: px2dp(height) };
    return <Animated.View style={[s.block, size, { marginBottom: px2dp(marginBottom), borderRadius, opacity }]} />;
  };
  // An element and not a component: React elements are immutable, so the same one can be placed
  // twice below.
  const goods = (
    <View style={s.goods}>
      {renderSkeletonItem(56, 56)}
      <View style={s.flex1}>
        {renderSkeletonItem('90%', 14, 6)}
        {renderSkeletonItem('60%', 14, 6)}
        <View style={s.between}>
          {renderSkeletonItem(60, 18)}
          {renderSkeletonItem(30, 14)}
        </View>
      </View>
    </View>
  );
  const sum = (
    <View style={s.between}>
      {renderSkeletonItem(60, 14)}
      {renderSkeletonItem(60, 14)}
    </View>
  );
  // The role and the label tell a screen reader that the page is loading, since the blocks hold no
  // text.
  return (
    <View role="status" aria-label={t('loadingEllipsis')} style={[s.page, wrapperStyle]}>
      <View style={[s.title, { width }]}>{renderSkeletonItem(120, 24)}</View>
      <View style={[s.card, s.goods]}>
        {renderSkeletonItem(24, 24, 0, px2dp(12))}
        <View style={s.flex1}>
          <View style={s.row}>
            {renderSkeletonItem(60, 16)}
            {renderSkeletonItem(100, 16)}
          </View>
          <Animated.View style={[s.block, s.line, { width: width - px2dp(100), opacity }]} />
        </View>
      </View>
      <View style={s.card}>
        <View style={s.row}>
          {renderSkeletonItem(80, 16)}
          {renderSkeletonItem(60, 16)}
        </View>
        {renderSkeletonItem(150, 14)}
      </View>
      <View style={s.card}>
        <View style={[s.between, s.heading]}>
          {renderSkeletonItem(60, 16)}
          {renderSkeletonItem(40, 14)}
        </View>
        {goods}
        {goods}
        <View style={s.pill}>{renderSkeletonItem(104, 24, 0, px2dp(12))}</View>
      </View>
      <View style={[s.card, s.sums]}>
        {sum}
        {sum}
        {sum}
      </View>
    </View>
  );
}

/**
 * `maxWidth` in `line` keeps the computed width of the long block from running over its column.
 */
const useStyles = makeStyles((c) => ({
  page: { flex: 1, gap: 12, backgroundColor: c.page, overflow: 'hidden' },
  block: { backgroundColor: c.line },
  title: { height: 80, alignItems: 'center', justifyContent: 'center', backgroundColor: c.card },
  card: { marginHorizontal: 12, padding: 12, borderRadius: 8, backgroundColor: c.card },
  row: { flexDirection: 'row', gap: 8, marginBottom: 8 },
  line: { height: 14, maxWidth: '100%', borderRadius: 4 },
  between: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  heading: { marginBottom: 12 },
  goods: { flexDirection: 'row', gap: 12, marginBottom: 12 },
  pill: { alignItems: 'center' },
  sums: { gap: 12 },
}));
