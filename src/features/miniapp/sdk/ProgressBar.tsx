import { useId } from 'react';
import { View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { makeStyles, useColors } from '#/components/common/styles';

/** How far a download is, in percent. */
export function ProgressBar({ progress }: { progress: number }) {
  const s = useStyles();
  const { mark, deep } = useColors();
  const id = useId();
  return (
    <View role="progressbar" aria-valuenow={Math.round(progress)} aria-valuemin={0} aria-valuemax={100} style={s.frame}>
      <View style={[s.bar, { width: `${progress}%` }]}>
        <Svg width="100%" height="100%">
          <Defs>
            <LinearGradient id={id} x1="0" y1="0" x2="1" y2="0">
              <Stop offset="0" stopColor={mark} />
              <Stop offset="1" stopColor={deep} />
            </LinearGradient>
          </Defs>
          <Rect width="100%" height="100%" fill={`url(#${id})`} />
        </Svg>
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  frame: {
    height: 24,
    paddingHorizontal: 7,
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: c.line,
    borderRadius: 12,
  },
  bar: { height: 10, borderRadius: 5, overflow: 'hidden' },
}));
