/*
 * Draws the placeholder for an empty list: a picture, a message and, if wanted, a button. The view
 * is wrapped in the colour theme, which hands it `colorTheme`, and themed styles are then looked
 * up by their base name through `mergeStyle`. The style sheets stand below the component, which
 * works because they are read when it renders and not while the module loads.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { VexaDevice } from './device';
import { NoDataPicture } from './drawings';
import { BG_DARK_1, CT_DARK_1, RED_DARK } from './palette';
import { t } from './texts';
import { mergeStyle, type ThemedProps, withColorTheme } from './theme';
import { VexaImage } from './VexaImage';
import { VexaThemeText } from './VexaThemeText';
import { VexaTouchable } from './VexaTouchable';

const { getDpx, getFontSize, getRpx } = VexaDevice;
/**
 * Looked up once as the module loads, so the default message keeps the wording of that moment.
 */
const NO_DATA = t('nodata');

interface VexaNoDataViewProps {
  message?: string;
  /** The button is there when both are given. */
  buttonText?: string;
  /**
   * Called without arguments; the press event isn't handed on.
   */
  buttonOnClick?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Fills the room of a list without rows. */
function NoDataView(props: VexaNoDataViewProps & ThemedProps) {
  // The default stands in for `undefined` alone: an empty `message` from the caller stays empty.
  const { message = NO_DATA, buttonText, buttonOnClick, style, colorTheme } = props;
  return (
    <View style={[mergeStyle(styles, 'wrapper', colorTheme), style]}>
      <VexaImage source={NoDataPicture} style={styles.icon} />
      <VexaThemeText style={mergeStyle(words, 'textPage', colorTheme)}>{message}</VexaThemeText>
      {buttonText && buttonOnClick ? (
        <VexaTouchable style={mergeStyle(styles, 'button', colorTheme)} onPress={() => buttonOnClick()}>
          <VexaThemeText style={mergeStyle(words, 'buttonText', colorTheme)}>{buttonText}</VexaThemeText>
        </VexaTouchable>
      ) : null}
    </View>
  );
}

export const VexaNoDataView = withColorTheme()(NoDataView);

/**
 * Entries ending in `Dark` hold just the properties that differ, so they need their base entry
 * beneath them.
 */
const styles = StyleSheet.create({
  wrapper: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFF' },
  wrapperDark: { backgroundColor: BG_DARK_1 },
  icon: { width: 98, height: 58 },
  button: {
    marginTop: getRpx(20),
    paddingVertical: getRpx(24),
    paddingHorizontal: getRpx(80),
    borderRadius: getDpx(4),
    backgroundColor: '#f15353',
  },
  buttonDark: { backgroundColor: RED_DARK },
});

const words = StyleSheet.create({
  textPage: { marginTop: getRpx(20), fontSize: getFontSize(28), color: '#252525' },
  textPageDark: { color: CT_DARK_1 },
  buttonText: { color: '#FFFFFF' },
  buttonTextDark: { color: CT_DARK_1 },
});
