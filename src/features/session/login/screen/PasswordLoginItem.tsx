/*
 * Shows the account and password fields and passes each change on to the caller, which owns both
 * values. The only state kept here is whether the password is readable. Enter in the account field
 * moves to the password, and Enter there submits.
 */
import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import { useRef, useState } from 'react';
import { type TextInput, View } from 'react-native';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { isIOS } from '#/shell/platform';
import { type LoginInfo, LoginInfoInput } from './LoginInfoInput';

interface Props {
  loginInfo: LoginInfo;
  /**
   * Takes the complete login info, so a change of the account is spread over the existing record
   * to keep its other fields.
   */
  updateLoginInfo?: (record: { loginInfo: LoginInfo }) => void;
  pass: string;
  onPassChange?: (text: string) => void;
  /** Enter in the last field. */
  onSubmit?: () => void;
}

/** Account and password. */
export function PasswordLoginItem({ loginInfo, updateLoginInfo, pass, onPassChange, onSubmit }: Props) {
  const s = useCommonStyles();
  // Starts hidden at every mount, so leaving this form and returning to it covers the password
  // again.
  const [isVisible, setVisible] = useState(false);
  // Lets the account field hand over the focus. That field submits without blurring, so the
  // keyboard need not close and reopen in between.
  const password = useRef<TextInput>(null);
  return (
    <View style={s.mh24}>
      <LoginInfoInput
        placeholder={t('enterPhoneOrVexa')}
        autoComplete="username"
        textContentType="username"
        returnKeyType="next"
        submitBehavior="submit"
        value={loginInfo.userAccount ?? ''}
        onChangeText={(userAccount) => updateLoginInfo?.({ loginInfo: { ...loginInfo, userAccount } })}
        onSubmitEditing={() => password.current?.focus()}
      />
      <View style={s.mt36}>
        <LoginInfoInput
          ref={password}
          placeholder={t('enterPassword')}
          autoComplete="current-password"
          textContentType="password"
          keyboardType={isIOS ? 'email-address' : 'default'}
          secureTextEntry={!isVisible}
          returnKeyType="go"
          value={pass}
          onChangeText={onPassChange}
          onSubmitEditing={onSubmit}
          rightIcon={isVisible ? EyeOff : Eye}
          rightIconLabel={t(isVisible ? 'hidePassword' : 'showPassword')}
          onPressRightIcon={() => setVisible(!isVisible)}
        />
      </View>
    </View>
  );
}
