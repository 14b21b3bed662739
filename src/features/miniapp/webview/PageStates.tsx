import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { unpluggedIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { PageProblem } from './useMiniAppPage';

/** Installed pages come faster than this, in ms: a sign that only flashes up disturbs. */
const PATIENCE = 300;

/** Covers a page until it has come. */
export function PageLoading() {
  const s = useStyles();
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View aria-busy style={s.cover} testID="pageLoading">
      {isLong && <ActivityIndicator size={32} color="grey" aria-label={t('loadingEllipsis')} />}
    </View>
  );
}

interface PageErrorProps {
  problem: PageProblem;
  onRetry: () => void;
  onClose: () => void;
}

/** Stands in place of a page that can't be shown. */
export function PageError({ problem: { text, detail, isFinal }, onRetry, onClose }: PageErrorProps) {
  const s = useStyles();
  const button = { hitSlop: 8, contentContainerStyle: s.button, textStyle: [s.label, s.fontMedium] };
  return (
    <View role="alert" style={s.cover}>
      <View aria-hidden>
        <Picture source={unpluggedIcon} size={180} />
      </View>
      <Text style={s.text}>{text}</Text>
      {detail && <Text style={s.detail}>{detail}</Text>}
      <View style={s.buttons}>
        {!isFinal && <KivButton {...button} kind="second" title={t('reload')} onPress={onRetry} />}
        <KivButton {...button} kind="main" title={t('close')} onPress={onClose} />
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: c.card,
  },
  text: { marginTop: -24, fontSize: 16, lineHeight: 24, color: c.text, textAlign: 'center' },
  detail: { marginTop: 4, fontSize: 12, lineHeight: 18, color: c.text2, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 16 },
  button: { height: 36, minWidth: 96, paddingHorizontal: 14 },
  label: { fontSize: 14, lineHeight: 20 },
}));
