/*
 * Shows a spinner with a text, and a second line about a slow connection once the box has been up
 * for `LONG`.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { t } from '#/i18n/i18n';
import { VexaLoadingView } from '#/kit/VexaLoadingView';
import { makeStyles, useColors } from '../styles';

/** After this time people wonder whether anything still happens. */
const LONG = 5000;

/** Says what everyone is waiting for. */
export function WaitBox({ text }: { text: string }) {
  const s = useStyles();
  const colors = useColors();
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    // The third argument is handed to `setLong`. Under `KivLoading` the box itself comes after
    // 1000 ms, so the second line appears about 6000 ms after the mask.
    const timer = setTimeout(setLong, LONG, true);
    // Stops the timer when the box goes sooner.
    return () => clearTimeout(timer);
  }, []);
  return (
    <View role="status" style={s.box}>
      <VexaLoadingView color={colors.action} />
      <Text style={s.fontTitle16}>{text}</Text>
      {isLong && <Text style={s.fontSubtitle14}>{t('slowConnection')}</Text>}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  box: {
    minWidth: 160,
    paddingVertical: 24,
    paddingHorizontal: 24,
    alignItems: 'center',
    gap: 12,
    borderRadius: 8,
    backgroundColor: c.card,
    boxShadow: '0 4px 16px rgba(0,0,0,0.16)',
  },
}));
