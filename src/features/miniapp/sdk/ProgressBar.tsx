/*
 * Fills a frame to `progress` percent and tells screen readers the rounded value: 62.4 is drawn as
 * 62.4% and read as 62. The number is not limited here, so callers must keep it between 0 and 100.
 */
import { View } from 'react-native';
import { GradientGround } from '#/components/page/GradientGround';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';

/** How far a download is, in percent. */
export function ProgressBar({ progress }: { progress: number }) {
  const s = useStyles();
  const { mark, deep } = useColors();
  return (
    <View
      role="progressbar"
      aria-label={t('loadingEllipsis')}
      aria-valuenow={Math.round(progress)}
      aria-valuemin={0}
      aria-valuemax={100}
      style={s.frame}
    >
      <View style={[s.bar, { width: `${progress}%` }]}>
        <GradientGround colors={[mark, deep]} />
      </View>
    </View>
  );
}

/**
 * `overflow: 'hidden'` cuts the gradient to the bar's round ends.
 */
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
