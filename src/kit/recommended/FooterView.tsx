/*
 * Picks one of three bands to stand below a list: loading, end of the content, or a failure that
 * can be pressed to load again.
 */
import { memo } from 'react';
import { Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { hostSystem } from '../hostServices';
import { t } from '../texts';
import { mergeStyle, type ThemedProps, withColorTheme } from '../theme';
import { VexaLoadingView } from '../VexaLoadingView';
import { VexaTouchable } from '../VexaTouchable';
import { styles } from './styles';

export interface StatusData {
  isListFetching: boolean;
  error: unknown;
  hasNext: boolean;
}

interface FooterViewProps {
  /**
   * `memo` compares this by identity, so a changed status needs a new object to be drawn.
   */
  data: StatusData;
  reloadRcmData?: () => void;
}

function Footer({
  data: { isListFetching, error, hasNext },
  reloadRcmData,
  colorTheme,
}: FooterViewProps & ThemedProps) {
  const band = [
    mergeStyle(styles as Record<string, ViewStyle>, 'footer', colorTheme),
    hostSystem.isIPhoneX && styles.aboveHomeBar,
  ];
  const text = mergeStyle(styles as Record<string, TextStyle>, 'footerText', colorTheme);
  // A running fetch goes before an old error, so a retry shows as loading at once. With more to
  // come and no error, it shows even before the fetch starts.
  if (isListFetching || (!error && hasNext)) {
    return (
      <View style={band}>
        <VexaLoadingView />
        <Text style={text}> {t('loading_')}</Text>
      </View>
    );
  }
  if (!error) {
    return (
      <View style={band}>
        <Text style={text}>— · {t('no_more_content')} · —</Text>
      </View>
    );
  }
  // Reached only with an error and no fetch running, whatever `hasNext` says.
  return (
    <VexaTouchable hitSlop={3} style={band} onPress={() => reloadRcmData?.()}>
      <Text style={text}>{t('load_error_tryagain')}</Text>
    </VexaTouchable>
  );
}

/** Tells below the products whether more are coming, and asks again after a failure. */
export const FooterView = memo(withColorTheme()(Footer));
