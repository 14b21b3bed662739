/*
 * Lays a modal card over the page with a pick-up code in words and, where a picture was supplied,
 * as a bar code. The outer component decides whether there is anything to show, and the inner one
 * holds the hooks and the layout. Whether the dialog is open belongs to the parent: the back key,
 * the mask and the button do no more than call onClose.
 */
import { useRef } from 'react';
import { Image, Pressable, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useFocusTrap } from '#/kit/useFocusTrap';
import { useBackKey } from '#/shell/useBackKey';

interface Props {
  visible: boolean;
  /**
   * Needed together with visible: without it nothing is drawn, even when visible is true.
   */
  pickupCodeInfo?: { pickupCode: string };
  /**
   * Goes to the image as its uri unchanged, so it has to be a complete one. Without it the code
   * still appears as text.
   */
  barCodeBase64?: string;
  onClose: () => void;
}

/** The pick-up code of one order, to be scanned from the screen. */
export function PickupDialog({ visible, pickupCodeInfo, ...rest }: Props) {
  // The inner component is mounted just while the dialog is open. Its hooks cannot be called
  // conditionally, so this split is what keeps the focus trap and the back key handler from
  // existing while the dialog is closed.
  return visible && pickupCodeInfo ? <Dialog {...pickupCodeInfo} {...rest} /> : null;
}

/**
 * The mask encloses the card, so a tap on the card outside the button reaches onClose as well.
 */
function Dialog({ pickupCode, barCodeBase64, onClose }: { pickupCode: string } & Omit<Props, 'visible'>) {
  const s = useStyles();
  const layer = useRef<View>(null);
  useFocusTrap(layer);
  useBackKey(() => {
    onClose();
    return true;
  });
  return (
    <View ref={layer} role="dialog" aria-modal aria-label={t('pickupCode')} tabIndex={-1} style={s.layer}>
      <Pressable tabIndex={-1} style={s.mask} onPress={onClose}>
        <View style={s.dialog}>
          <Text role="heading" style={s.title}>
            {t('pickupCode')}
          </Text>
          {barCodeBase64 ? (
            <Image accessibilityLabel={pickupCode} source={{ uri: barCodeBase64 }} style={s.bars} />
          ) : null}
          <Text style={s.code}>{pickupCode}</Text>
          <KivButton
            kind="main"
            title={t('confirm')}
            style={s.button}
            contentContainerStyle={s.height40}
            onPress={onClose}
          />
        </View>
      </Pressable>
    </View>
  );
}

// White in both themes: scanners read dark bars on light ground.
const useStyles = makeStyles(() => ({
  layer: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, zIndex: 10, outlineWidth: 0 },
  mask: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.5)' },
  dialog: { width: 280, alignItems: 'center', gap: 12, padding: 16, borderRadius: 8, backgroundColor: '#FFFFFF' },
  title: { fontSize: 18, lineHeight: 26, fontWeight: '600', color: '#262626' },
  bars: { width: 241, height: 112 },
  code: { fontSize: 18, lineHeight: 26, fontWeight: '600', letterSpacing: 1, color: '#262626' },
  button: { alignSelf: 'stretch' },
}));
