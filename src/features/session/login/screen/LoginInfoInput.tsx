import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { errorIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { isANDROID } from '#/shell/platform';
import type { RootState } from '#/shell/store';
import { clearButtonModeEnum, KivTextInput, type KivTextInputProps } from './KivTextInput';

/** The login model's record, which also keeps what is typed as account. */
export type LoginInfo = RootState['login']['loginInfo'];

interface Props extends KivTextInputProps {
  /** Says under the line what is wrong with the entry, once the field is left. */
  error?: string | false;
}

/** A field of the login screen. */
export function LoginInfoInput({ error, style, onFocus, onBlur, ...field }: Props): ReactNode {
  const s = useStyles();
  const colors = useColors();
  const [isFocused, setFocused] = useState(false);
  const isWrong = Boolean(error && field.value && !isFocused);
  return (
    <View>
      <KivTextInput
        clearButtonMode={isANDROID ? clearButtonModeEnum.UNLESS_EDITING : clearButtonModeEnum.WHILE_EDITING}
        autoCapitalize="none"
        autoCorrect={false}
        aria-invalid={isWrong}
        {...field}
        style={[s.field, (isFocused || isWrong) && s.marked, style]}
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
      />
      {isWrong && (
        <View role="alert" style={s.error}>
          <Picture source={errorIcon} size={14} color={colors.actionText} />
          <Text numberOfLines={1} style={s.fontRed12}>
            {error}
          </Text>
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  field: { height: 50, borderBottomWidth: 1, borderBottomColor: c.line },
  marked: { borderBottomColor: c.action },
  error: { position: 'absolute', top: 54, left: 0, right: 0, flexDirection: 'row', alignItems: 'center', gap: 4 },
}));
