import { type ReactNode, useState } from 'react';
import {
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { VexaRadio } from '#/kit/VexaRadio';
import { Picture, type PictureSource } from '../images/Picture';
import { makeStyles } from '../styles';

interface CheckboxProps {
  checked?: boolean;
  /** Without a picture of its own it has the round mark of all choices. */
  checkedIcon?: PictureSource;
  uncheckedIcon?: PictureSource;
  checkedIconStyle?: StyleProp<ImageStyle>;
  uncheckedIconStyle?: StyleProp<ImageStyle>;
  checkText?: string;
  textStyle?: StyleProp<TextStyle>;
  /** Stands behind the label. */
  textView?: ReactNode;
  checkboxStyle?: StyleProp<ViewStyle>;
  /** Dims under the finger; read once. */
  active?: boolean;
  onChange?: () => void;
}

/** A mark with a label. It shows what its owner says: a press only asks for the change. */
export function Checkbox(props: CheckboxProps) {
  const { checked = false, checkText, textView, onChange } = props;
  const s = useStyles();
  const [active] = useState(props.active ?? true);
  const icon = checked ? props.checkedIcon : props.uncheckedIcon;
  const iconStyle = checked ? props.checkedIconStyle : props.uncheckedIconStyle;
  return (
    <Pressable
      role="checkbox"
      aria-checked={checked}
      aria-label={checkText}
      style={({ pressed }) => [s.box, props.checkboxStyle, pressed && active && styles.dimmed]}
      onPress={() => onChange?.()}
    >
      <View style={s.icon}>
        {icon ? <Picture source={icon} size={20} style={iconStyle} /> : <VexaRadio selected={checked} />}
      </View>
      {checkText ? <Text style={[s.text, props.textStyle]}>{checkText}</Text> : null}
      {textView}
    </Pressable>
  );
}

const useStyles = makeStyles((c) => ({
  box: { height: 44, flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: 10 },
  text: { fontSize: 14, lineHeight: 20, color: c.text },
}));

const styles = StyleSheet.create({ dimmed: { opacity: 0.2 } });
