/*
 * Draws the scan window over the camera together with a row of controls at its foot. BottomBarMask
 * gets the dialog's state and openDialog from useManualInput, passes openDialog down to BottomBar
 * and the state to ManualInput, so the bar's button and the dialog share one source. BottomBar
 * turns a list of items, the owner's or a default one, into Control buttons or the owner's own
 * elements. The torch's state is held by the parent and only shown here.
 */
import Flashlight from 'lucide-react-native/icons/flashlight';
import Keyboard from 'lucide-react-native/icons/keyboard';
import { Fragment } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { ManualInput } from './ManualInput';
import { type BottomItem, type MaskProps, scanBottonType } from './maskProps';
import { DownTip } from './ScanControls';
import { ScanHead } from './ScanHead';
import { ScanWindow } from './ScanWindow';
import { useManualInput } from './useManualInput';

interface ControlProps {
  icon: PictureSource;
  label: string;
  /** Of a switch. */
  isOn?: boolean;
  onPress: () => void;
}

function Control({ icon, label, isOn, onPress }: ControlProps) {
  const s = useStyles();
  return (
    <KivTouchableOpacity
      role={isOn === undefined ? 'button' : 'switch'}
      aria-checked={isOn}
      aria-label={label}
      style={s.columnJustifyCenter}
      onPress={onPress}
    >
      <View style={[s.icon, Global.isPadOrLargeScreenClient ? s.img40 : s.img56, isOn && s.lit]}>
        <Picture source={icon} color={isOn ? '#000000' : '#FFFFFF'} />
      </View>
      <Text style={[s.mt10, s.fontWhite14]}>{label}</Text>
    </KivTouchableOpacity>
  );
}

/**
 * The default list has the torch first and typing second, and hideBtn takes typing out of that
 * list only. An owner's bottomCons replaces the list whole, so a manualInput item in it is drawn
 * even with hideBtn set, and an empty array gives an empty bar.
 */
function BottomBar(props: MaskProps & { openDialog: () => void }) {
  const s = useStyles();
  const { hideBtn, btnText, hasTorch, isTorchOn, switchTorch, openDialog } = props;
  const usual: BottomItem[] = [{ type: scanBottonType.flashlight }];
  if (!hideBtn) usual.push({ type: scanBottonType.manualInput });
  const drawn = ({ type, renderItem }: BottomItem) => {
    if (type === scanBottonType.manualInput) {
      return <Control icon={Keyboard} label={btnText ?? t('manualInput')} onPress={openDialog} />;
    }
    // Types other than the two built-in ones are drawn by their own renderItem, and one without it
    // leaves nothing. The torch item also vanishes on a device that has no torch, whoever put it
    // in the list.
    if (type !== scanBottonType.flashlight) return renderItem?.();
    return hasTorch && <Control icon={Flashlight} label={t('flashlight')} isOn={isTorchOn} onPress={switchTorch} />;
  };
  return (
    <View pointerEvents="box-none" style={s.bar}>
      {(props.otherPageContainerAttribute?.bottomCons ?? usual).map((item, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: several may be of one type, and they never move
        <Fragment key={place}>{drawn(item)}</Fragment>
      ))}
    </View>
  );
}

/** Over the camera, with a bar of controls at the foot that the owner can choose. */
export function BottomBarMask(props: MaskProps) {
  const { mantleColor, isAnimActive, otherPageContainerAttribute } = props;
  // The dialog's fields are spread after props on ManualInput, so they win where both have the
  // same name.
  const { dialog, openDialog } = useManualInput(props);
  return (
    <>
      <ScanWindow isTall isReading={isAnimActive} mantleColor={mantleColor} top={<ScanHead {...props} />}>
        <DownTip {...props} />
        <BottomBar {...props} openDialog={openDialog} />
      </ScanWindow>
      {otherPageContainerAttribute?.footerCon?.()}
      <ManualInput {...props} {...dialog} />
    </>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-evenly' },
  icon: { borderRadius: 28, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000000' },
  lit: { backgroundColor: c.onAction },
}));
