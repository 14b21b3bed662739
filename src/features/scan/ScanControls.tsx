/*
 * Holds the small parts around a scan window: a tip above, a tip below, and the buttons for typing
 * and for the torch. They keep no state; the torch and the dialog are run by the caller through
 * switchTorch and openDialog. Tip and DownTip stand alone so that other masks can use them without
 * the buttons.
 */
import Flashlight from 'lucide-react-native/icons/flashlight';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { SCAN_BOTTOM_BTN_TYPE_ENUM } from './codes';
import type { MaskOptions, MaskProps } from './maskProps';
import { useScanPageStyles } from './scanPageStyles';

/** What the user is to bring into the window. */
export function Tip({ hideUpTip, tipText = t('scanProductBarcodeOrSerialNumber') }: MaskOptions) {
  const s = useScanPageStyles();
  // The styles hook runs before this return, as hooks must run in the same order at every render,
  // also when hideUpTip changes.
  if (hideUpTip) return null;
  return <Text style={[s.tip, Global.isPadOrLargeScreenClient ? s.fontWhite32 : s.fontWhite14]}>{tipText}</Text>;
}

/** A word below the window. */
export function DownTip({ showDownTip, downTipText }: MaskOptions) {
  const s = useScanPageStyles();
  // Hidden unless asked for, the reverse of the upper tip, which shows unless hideUpTip is set.
  if (!showDownTip) return null;
  return (
    <View style={s.tipBox}>
      <Text style={s.fontWhite14}>{downTipText}</Text>
    </View>
  );
}

type Props = Pick<MaskProps, 'hasTorch' | 'isTorchOn' | 'switchTorch'> & MaskOptions & { openDialog: () => void };

/** What stands below a scan window: a tip, the button for typing, the torch. */
export function ScanControls({ hasTorch, isTorchOn, switchTorch, openDialog, ...options }: Props) {
  const s = useScanPageStyles();
  // The default label is fetched during render, and only when btnText is undefined; an empty
  // string is kept as it is.
  const { hideBtn, btnText = SCAN_BOTTOM_BTN_TYPE_ENUM().manualInput.label } = options;
  const isLarge = Global.isPadOrLargeScreenClient;
  return (
    <>
      <DownTip {...options} />
      {!hideBtn && (
        <KivTouchableOpacity style={s.inputBtn} onPress={openDialog}>
          <Text style={[s.fontWhite16, s.fontMedium]}>{btnText}</Text>
        </KivTouchableOpacity>
      )}
      {hasTorch && (
        <KivTouchableOpacity
          role="switch"
          aria-label={t('flashlight')}
          aria-checked={isTorchOn}
          style={[s.flashLightBtn, isLarge && s.flashLightBtnLandscape, isTorchOn && s.lit]}
          onPress={switchTorch}
        >
          <Picture source={Flashlight} size={isLarge ? 40 : 24} color={isTorchOn ? '#000000' : '#FFFFFF'} />
        </KivTouchableOpacity>
      )}
    </>
  );
}
