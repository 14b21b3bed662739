import { type ReactNode, type Ref, useState } from 'react';
import {
  type ImageStyle,
  type StyleProp,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { ClearButton } from '#/components/form/ClearButton';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { isANDROID } from '#/shell/platform';

/** When the field offers to be emptied. */
export const clearButtonModeEnum = {
  NEVER: 'never',
  WHILE_EDITING: 'while-editing',
  UNLESS_EDITING: 'unless-editing',
  ALWAYS: 'always',
} as const;
type ClearButtonMode = (typeof clearButtonModeEnum)[keyof typeof clearButtonModeEnum];

export interface KivTextInputProps extends Omit<TextInputProps, 'style' | 'clearButtonMode'> {
  style?: StyleProp<ViewStyle>;
  textInputStyle?: StyleProp<TextStyle>;
  leftIcon?: PictureSource;
  leftIconStyle?: StyleProp<ImageStyle>;
  /** Stands in place of the left icon. */
  leftRender?: () => ReactNode;
  clearButtonMode?: ClearButtonMode;
  cleanIconStyle?: StyleProp<ViewStyle>;
  rightIcon?: PictureSource;
  rightIconStyle?: StyleProp<ImageStyle>;
  /** What the right icon does, in words. */
  rightIconLabel?: string;
  onPressRightIcon?: () => void;
  /** Stands in place of the right icon. */
  rightRender?: () => ReactNode;
  ref?: Ref<TextInput>;
}

function isClearable(mode: ClearButtonMode, isFocused: boolean, hasText: boolean): boolean {
  // The system draws it on iOS.
  if (!isANDROID) return false;
  if (mode === clearButtonModeEnum.ALWAYS) return true;
  return hasText && mode === (isFocused ? clearButtonModeEnum.WHILE_EDITING : clearButtonModeEnum.UNLESS_EDITING);
}

/** A field between two elements of the caller's choice. */
export function KivTextInput(props: KivTextInputProps) {
  const {
    style,
    textInputStyle,
    leftIcon,
    leftIconStyle,
    leftRender,
    clearButtonMode = clearButtonModeEnum.NEVER,
    cleanIconStyle,
    rightIcon,
    rightIconStyle,
    rightIconLabel,
    onPressRightIcon,
    rightRender,
    onFocus,
    onBlur,
    ...field
  } = props;
  const s = useStyles();
  const colors = useColors();
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={[s.frame, style]}>
      {leftRender ? leftRender() : leftIcon && <Picture source={leftIcon} style={[s.left, leftIconStyle]} />}
      <TextInput
        placeholderTextColor={colors.text2}
        selectionColor={colors.text}
        cursorColor={colors.text}
        selectTextOnFocus
        aria-label={field.placeholder}
        {...field}
        clearButtonMode={isANDROID ? undefined : clearButtonMode}
        style={[s.field, textInputStyle]}
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
      />
      {isClearable(clearButtonMode, isFocused, Boolean(field.value)) && (
        <ClearButton
          style={[!rightIcon && !rightRender && s.clear, cleanIconStyle]}
          onPress={() => field.onChangeText?.('')}
        />
      )}
      {rightRender
        ? rightRender()
        : rightIcon && (
            <KivTouchableOpacity
              aria-label={rightIconLabel}
              isNeedTimeOut={false}
              style={s.right}
              onPress={onPressRightIcon}
            >
              <Picture source={rightIcon} size={20} color={colors.text2} style={rightIconStyle} />
            </KivTouchableOpacity>
          )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  frame: { flexDirection: 'row', alignItems: 'center' },
  left: { width: 24, height: 24, marginRight: 24 },
  field: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: 0,
    fontSize: 16,
    color: c.text,
    // The line below tells where the focus is.
    outlineWidth: 0,
  },
  clear: { marginRight: -14 },
  right: { width: 44, height: 44, marginRight: -12, alignItems: 'center', justifyContent: 'center' },
}));
