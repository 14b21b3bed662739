/*
 * Shows a picture, up to two lines of text and a retry button in place of content that failed to
 * load or turned out empty. `contentOf` settles what is said for each kind, and the view then
 * leaves out whatever came back without a value. It keeps no state: a press only calls `onRetry`,
 * and the caller must load again and take the view away.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { NetworkErrorPicture, NoDataPicture } from './drawings';
import { BG_DARK_1 } from './palette';
import { px2dp } from './scale';
import { t } from './texts';
import { mergeStyle, type ThemedProps, withColorTheme } from './theme';
import { VexaImage } from './VexaImage';
import { VexaThemeText } from './VexaThemeText';
import { VexaTouchable } from './VexaTouchable';

/** What the view tells: a failed request, or that nothing was found. */
const kinds = { UIStyleError: 0, UIStyleEmpty: 1 } as const;

interface VexaNetworkErrorViewProps {
  uiStyle?: (typeof kinds)[keyof typeof kinds];
  title?: string;
  subTitle?: string;
  retryText?: string;
  onRetry?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Empty strings count as missing, because `||` is used. The error kind then falls back to standard
 * words, while the empty kind shows only the title and subtitle it was given; both get a retry
 * label. Any other number yields nothing, so neither text nor button appears and the picture is
 * left to the placeholder.
 */
function contentOf({ uiStyle = kinds.UIStyleError, title, subTitle, retryText }: VexaNetworkErrorViewProps) {
  const retry = retryText || t('reload');
  if (uiStyle === kinds.UIStyleEmpty) return { picture: NoDataPicture, title, subTitle, retry };
  if (uiStyle !== kinds.UIStyleError) return {};
  return {
    picture: NetworkErrorPicture,
    title: title || t('network_request_fail'),
    subTitle: subTitle || t('network_check'),
    retry,
  };
}

/** Fills the room of something that could not be loaded, with a way to try again. */
function NetworkErrorView({ colorTheme, style, onRetry, ...props }: VexaNetworkErrorViewProps & ThemedProps) {
  const { picture, title, subTitle, retry } = contentOf(props);
  // `style` comes after the wrapper's own, so a caller can replace the filling `flex: 1` or the
  // background. The button doesn't depend on `onRetry`: without one it is still drawn, and a press
  // does nothing.
  return (
    <View style={[mergeStyle(styles, 'wrapper', colorTheme), style]}>
      <VexaImage source={picture} placeholder={NetworkErrorPicture} style={styles.networkErrorImage} />
      {title ? (
        <VexaThemeText numberOfLines={1} style={mergeStyle(words, 'textStyle1', colorTheme)}>
          {title}
        </VexaThemeText>
      ) : null}
      {subTitle ? (
        <VexaThemeText numberOfLines={1} style={mergeStyle(words, 'textStyle2', colorTheme)}>
          {subTitle}
        </VexaThemeText>
      ) : null}
      {retry && (
        <VexaTouchable
          hitSlop={8}
          style={styles.retry}
          contentContainerStyle={mergeStyle(styles, 'textButtonStyle', colorTheme)}
          onPress={() => onRetry?.()}
        >
          <VexaThemeText style={mergeStyle(words, 'textStyle3', colorTheme)}>{retry}</VexaThemeText>
        </VexaTouchable>
      )}
    </View>
  );
}

/**
 * The kinds hang on the component itself, so a caller can write
 * `uiStyle={VexaNetworkErrorView.UIStyleEmpty}` without another import.
 */
export const VexaNetworkErrorView = Object.assign(withColorTheme()(NetworkErrorView), kinds);

/**
 * The picture's sides must stay plain numbers: VexaImage works out the size of a drawing from them
 * and takes 64 when it finds none.
 */
const styles = StyleSheet.create({
  wrapper: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFF' },
  wrapperDark: { backgroundColor: BG_DARK_1 },
  networkErrorImage: { width: 110, height: 110 },
  retry: { marginTop: 12 },
  textButtonStyle: {
    width: 72,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: px2dp(1),
    borderRadius: 24,
    borderColor: '#FA2C19',
    backgroundColor: 'transparent',
  },
  textButtonStyleDark: { borderColor: '#FA3725' },
});

const words = StyleSheet.create({
  textStyle1: { marginTop: 16, fontSize: 14, color: '#595959' },
  textStyle1Dark: { color: '#999999' },
  textStyle2: { marginTop: 4, fontSize: 12, color: '#8C8C8C' },
  textStyle2Dark: { color: '#818181' },
  textStyle3: { fontSize: 12, color: '#FA2C19' },
  textStyle3Dark: { color: '#FA3725' },
});
