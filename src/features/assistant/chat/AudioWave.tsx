/*
 * Draws a row of bars that follow the level handed in. A changed level starts one run of 100 ms
 * towards newly drawn heights, on animated values that are made once and kept between renders.
 */
import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { makeStyles, px2dp, useColors } from '#/components/styles';

/**
 * Each weight sets how far its bar rises and how opaque it is.
 */
const weights = [0.1, 0.2, 0.15, 0.3, 0.2, 0.5, 0.3, 0.7, 0.5, 0.9, 0.7, 1, 0.6, 0.8, 0.4, 0.5, 0.3, 0.4, 0.2, 0.1];
const LOWEST = 5;
const HIGHEST = 55;

/**
 * At level 1 and weight 1 the random factor, 0.7 to 1.3, gives 36.5 to 63.5, cut off at 55. Level
 * 0 gives 5 for every bar.
 */
const heightOf = (level: number, weight: number) =>
  Math.min(HIGHEST, Math.max(LOWEST, LOWEST + level * 45 * weight * (0.7 + Math.random() * 0.6)));

/** How loud somebody speaks: 0 is silence, 1 and above a voice close by. */
export function AudioWave({ level }: { level: number }) {
  const s = useStyles();
  const { notice } = useColors();
  const [heights] = useState(() => weights.map(() => new Animated.Value(px2dp(LOWEST))));
  useEffect(() => {
    // The native driver cannot animate height, as it belongs to the layout.
    const move = Animated.parallel(
      heights.map((height, at) =>
        Animated.timing(height, {
          toValue: px2dp(heightOf(level, weights[at] ?? 0.5)),
          duration: 100,
          useNativeDriver: false,
        }),
      ),
    );
    move.start();
    return () => move.stop();
  }, [heights, level]);
  return (
    <View aria-hidden style={s.wave}>
      {heights.map((height, at) => (
        <Animated.View
          // biome-ignore lint/suspicious/noArrayIndexKey: the bars never change places
          key={at}
          style={[s.bar, { height, opacity: 0.8 + 0.2 * (weights[at] ?? 0.5), backgroundColor: notice }]}
        />
      ))}
    </View>
  );
}

const useStyles = makeStyles(() => ({
  wave: { width: '100%', height: 60, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  bar: { width: 4, marginHorizontal: 2, borderRadius: 2 },
}));
