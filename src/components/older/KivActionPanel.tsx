import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useBackKey } from '#/shell/useBackKey';
import { PaletteConstants } from '../PaletteConstants';
import { useColors } from '../styles';

interface KivActionPanelProps {
  /** Counts with every update of the owner, never when the panel is created. */
  visible?: boolean;
  title?: string;
  content?: ReactNode;
  /** In place of the box with `title` and `content`. */
  detail?: ReactNode;
  screenWidth?: number;
  panelStyle?: StyleProp<ViewStyle>;
  boxStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  maskStyle?: StyleProp<ViewStyle>;
  onClose?: () => void;
  /** A press on the mask closes the panel, if there is an `onClose`. */
  onPressMaskClose?: boolean;
  /** Called by `close`. */
  closeCallback?: () => void;
  /** With false the back key is left to what lies below. */
  hardwareBackable?: boolean;
  /** Gets the back key, also while the panel is hidden. */
  onHardwareBack?: () => void;
  ref?: Ref<{ close: () => void }>;
}

/** The sheet of older screens, which closes by the back key, too. */
export function KivActionPanel(props: KivActionPanelProps) {
  const { screenWidth: width, onClose, closeCallback, hardwareBackable = true, onHardwareBack } = props;
  const { card, text2 } = useColors();
  const [visible, setVisible] = useState(false);
  const [taken, setTaken] = useState(props);
  if (taken !== props) {
    setTaken(props);
    setVisible(props.visible ?? false);
  }
  useImperativeHandle(props.ref, () => ({
    close() {
      closeCallback?.();
      setVisible(false);
    },
  }));
  useBackKey(() => {
    if (!hardwareBackable || (!onHardwareBack && !visible)) return false;
    if (onHardwareBack) onHardwareBack();
    else setVisible(false);
    return true;
  });

  if (!visible) return null;
  const pressMask = () => {
    if (!onClose || !props.onPressMaskClose) return;
    setVisible(false);
    onClose();
  };
  return (
    <View style={[styles.panel, { width }, props.panelStyle]}>
      <Pressable testID="panelMask" style={[styles.mask, { width }, props.maskStyle]} onPress={pressMask} />
      {props.detail ?? (
        <View style={[styles.box, { width, backgroundColor: card }, props.boxStyle]}>
          <View style={[styles.title, { width }]}>
            <Text role="heading" style={[styles.word, { color: text2 }]}>
              {props.title}
            </Text>
          </View>
          <View style={[styles.content, { width }, props.contentStyle]}>{props.content}</View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'flex-end' },
  mask: { position: 'absolute', top: 0, bottom: 0, backgroundColor: PaletteConstants.Black, opacity: 0.4 },
  box: { height: 220 },
  title: { height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  word: { paddingLeft: 8, fontSize: PaletteConstants.FontSize_L },
  content: { height: 176 },
});
