/*
 * Shows one photo on black over the whole screen, with a close button, optional text and an
 * optional button to take another. showPhoto adds the layer and keeps the key that removes it, and
 * each way out, be it a press, the back key or a new upload, runs the same onClose. The photo and
 * the bar let presses through to a Pressable that fills the layer behind them, which is how a
 * press beside the buttons closes it.
 */
import X from 'lucide-react-native/icons/x';
import { useRef } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { BarButton } from '#/components/page/NavigationBar';
import { TopView } from '#/components/page/TopView';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useFocusTrap } from '#/kit/useFocusTrap';
import { VexaImage } from '#/kit/VexaImage';
import { useSelect } from '#/shell/store';
import { useBackKey } from '#/shell/useBackKey';

interface Props {
  uri: string;
  title?: string;
  /** What there is to say about it. */
  text?: string;
  /** Takes another photo in its place. */
  onReupload?: () => void;
}

/** Shows a photo over the whole screen. A press anywhere closes it. */
export function showPhoto(props: Props): void {
  // The key is read when onClose runs, by which time addForPage has returned it. Calling onClose
  // while the layer is still being added would read the constant too early and throw.
  const key = TopView.addForPage(<PhotoPreview {...props} onClose={() => TopView.remove(key)} />);
}

function PhotoPreview({ uri, title = t('imagePreview'), text, onReupload, onClose }: Props & { onClose: () => void }) {
  const s = useStyles();
  const { statusBarHeight, bottomBarHeight } = useSelect((state) => state.commonModelStyles);
  const layer = useRef<View>(null);
  // The trap is given the root of the layer, whose tabIndex of -1 lets code focus it while the tab
  // key passes it by.
  useFocusTrap(layer);
  useBackKey(() => {
    onClose();
    // Tells that the key press is dealt with, so that it does not also act on the page below.
    return true;
  });
  const reupload = () => {
    // The preview goes first, or it would lie over whatever onReupload opens.
    onClose();
    onReupload?.();
  };
  return (
    <View
      ref={layer}
      role="dialog"
      aria-modal
      aria-label={title}
      tabIndex={-1}
      style={[s.layer, { paddingTop: statusBarHeight, paddingBottom: bottomBarHeight }]}
    >
      <Pressable tabIndex={-1} aria-hidden style={StyleSheet.absoluteFill} onPress={onClose} />
      <View pointerEvents="box-none" style={s.bar}>
        <BarButton icon={X} label={t('close')} color="#FFFFFF" onPress={onClose} />
        <Text role="heading" numberOfLines={1} style={s.title}>
          {title}
        </Text>
        <View style={s.side} />
      </View>
      {text ? (
        <Text numberOfLines={4} style={s.text}>
          {text}
        </Text>
      ) : null}
      <View pointerEvents="none" style={s.flex1}>
        <VexaImage source={{ uri }} placeholder={null} resizeMode="contain" style={StyleSheet.absoluteFill} />
      </View>
      {onReupload && <KivButton kind="main" title={t('reupload')} style={s.button} onPress={reupload} />}
    </View>
  );
}

/**
 * The layer can take focus, so its outline is set to zero width. The empty side view takes 44 at
 * the right end of the bar, as a counterweight to the close button at the left of the title.
 */
const useStyles = makeStyles(() => ({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: '#000000', outlineWidth: 0 },
  bar: { height: 44, flexDirection: 'row', alignItems: 'center' },
  side: { width: 44 },
  title: { flex: 1, textAlign: 'center', fontSize: 18, lineHeight: 26, fontWeight: '500', color: '#FFFFFF' },
  text: {
    paddingHorizontal: 16,
    paddingVertical: 8,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
    color: '#FFFFFF',
  },
  button: { alignSelf: 'center', width: 168, marginVertical: 24 },
}));
