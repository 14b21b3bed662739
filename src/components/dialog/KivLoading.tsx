import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { t } from '#/i18n/i18n';
import { TopView } from '../page/TopView';
import { makeStyles } from '../styles';
import { useKeysBlocked } from './useKeysBlocked';
import { WaitBox } from './WaitBox';

/** Work that is done sooner needs no words. */
const SOON = 1000;

interface LoadingProps {
  /** Covers the whole screen, so that nothing else can be pressed; else only the middle. */
  preventPress?: boolean;
  /** 1 puts `loadingView` in place of the spinner. */
  loadingType?: number;
  loadingView?: ReactNode;
  /** Stands under the spinner. */
  textView?: ReactNode;
  size?: 'small' | 'large';
  color?: string;
  normalText?: string;
}

function Loading({
  preventPress = false,
  loadingType,
  loadingView,
  textView,
  size = 'small',
  color = 'grey',
  normalText = '',
}: LoadingProps) {
  const s = useStyles();
  const mask = useRef<View>(null);
  useKeysBlocked(preventPress, mask);
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setLate, SOON, true);
    return () => clearTimeout(timer);
  }, []);
  const hasOwnWords = Boolean(textView || normalText);
  return (
    <View ref={mask} style={styles.layer} pointerEvents={preventPress ? 'auto' : 'box-none'} testID="loadingMask">
      <View style={preventPress ? styles.middle : [styles.middle, styles.square]}>
        {loadingType === 1 ? (
          loadingView
        ) : isLate && preventPress && !hasOwnWords ? (
          <WaitBox text={t('workingOnIt')} />
        ) : (
          <ActivityIndicator size={size} color={color} aria-label={t('loadingEllipsis')} />
        )}
        {textView}
        <Text style={s.text}>{normalText}</Text>
      </View>
    </View>
  );
}

let viewKey = '';

/** The sign that work is under way; one at a time. `during` hides it on every way out; who calls `show` does that itself. */
export const KivLoading = {
  show(props: LoadingProps = {}): void {
    TopView.remove(viewKey);
    viewKey = TopView.add(<Loading {...props} />);
  },
  hide(): void {
    TopView.remove(viewKey);
    viewKey = '';
  },
  isLoading: (): boolean => viewKey !== '',
  /** Covers the whole screen while something is done, whatever comes of it. */
  async during<T>(work: () => Promise<T>): Promise<T> {
    KivLoading.show({ preventPress: true });
    try {
      return await work();
    } finally {
      KivLoading.hide();
    }
  },
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  square: { width: 50, height: 50 },
});

const useStyles = makeStyles((c) => ({
  text: { marginTop: 10, fontSize: 12, color: c.text2 },
}));
