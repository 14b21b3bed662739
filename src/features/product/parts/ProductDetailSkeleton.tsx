/*
 * Draws plain blocks where a product's picture, texts and rows will appear and lets them fade in
 * and out. One Animated.Value runs from 0 to 1 again and again while the component is mounted, and
 * the opacity derived from it is shared by three animated views, which keeps them in step.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import { makeStyles, px2dp } from '#/components/styles';
import { t } from '#/i18n/i18n';

/** Stands in the product's page until its detail has loaded; all blocks pulse in step. */
export function ProductDetailSkeleton() {
  const s = useStyles();
  // The initializer makes the value once, so a render doesn't replace the one that the running
  // loop drives.
  const [pulse] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(pulse, { toValue: 1, duration: 1500, easing: Easing.linear, useNativeDriver: true }),
    );
    loop.start();
    return () => loop.stop();
  }, [pulse]);
  // In a round of 1500 ms the opacity goes from 0.3 to 0.7 at 750 ms and back. Both ends must be
  // equal, or the blocks would jump when the loop starts over.
  const opacity = pulse.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0.3, 0.7, 0.3] });

  // Numbers are scaled by px2dp; a percentage such as '90%' goes through as it is.
  const block = (width: number | `${number}%`, height: number, marginBottom = 0, borderRadius = 4) => {
    const size = { width: typeof width === 'number' ? px2dp(width) : width, height: px2dp(height) };
    return <View style={[s.skeletonItem, size, { marginBottom: px2dp(marginBottom), borderRadius }]} />;
  };
  const row = (width: number) => (
    <View style={s.row}>
      {block(32, 16)}
      <View style={s.flex1}>{block(width, 16)}</View>
    </View>
  );
  // Each animated view costs time just when the detail arrives: one for a band will do.
  return (
    <View role="status" aria-label={t('loadingEllipsis')} style={s.container}>
      <Animated.View style={{ opacity }}>{block('100%', 252, 0, 0)}</Animated.View>
      <View style={s.band}>
        <Animated.View style={{ opacity }}>
          {block(140, 28, 12)}
          {block('90%', 18, 8)}
          {block('60%', 18)}
        </Animated.View>
      </View>
      <View style={s.rows}>
        <Animated.View style={{ opacity }}>
          {row(200)}
          {row(160)}
          {row(120)}
        </Animated.View>
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  container: { flex: 1, backgroundColor: c.page, overflow: 'hidden' },
  skeletonItem: { backgroundColor: c.line },
  band: { padding: 12, paddingVertical: 16, marginBottom: 12, backgroundColor: c.card },
  rows: { marginBottom: 12, paddingHorizontal: 12, backgroundColor: c.card },
  row: { height: 55, flexDirection: 'row', alignItems: 'center', gap: 24 },
}));
