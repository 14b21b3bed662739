/*
 * Input fields for a customer's name, phone number and email, whose stored values may be masked.
 * All are thin wrappers around one shared field, which leaves the choice between masked and
 * readable text to `useSensitiveDataInput` and draws what that returns. Typed text goes straight
 * to the page's `onChangeText`, so the page owns the value. The wrappers add only titles, limits
 * and keyboards, and the phone field puts an area code before the input.
 */
import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import type { ReactNode } from 'react';
import { TextInput, type TextInputProps, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { AreaCodeSelectByTenant } from '#/features/customer/areaCode/AreaCodeSelectByTenant';
import type { AreaCodeScene } from '#/features/customer/areaCode/areaCodes';
import type { EncryptedInfo } from '#/features/customer/auth/sensitiveInfo';
import type { PhoneCodeInfo } from '#/features/languages/internationalizationDefaults';
import { type MessageKey, t } from '#/i18n/i18n';
import { getPhoneMaxLength, isPhoneAreaCodeVisibleByTenant } from '#/i18n/tenant';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { FieldBand } from './FieldBand';
import { type SensitiveData, useSensitiveDataInput } from './useSensitiveDataInput';

interface InputProps extends SensitiveData {
  onBlur?: () => void;
}

/**
 * The keyboard settings are picked from React Native's own props, so they can be handed to the
 * `TextInput` unchanged.
 */
interface FieldProps extends InputProps, Pick<TextInputProps, 'maxLength' | 'keyboardType' | 'autoCapitalize'> {
  title: MessageKey;
  placeholder: MessageKey;
  required?: boolean;
  /**
   * Names the entry of the encrypted data that belongs to this field; a wrong key would pair the
   * field with another one's secret.
   */
  decryptKey: keyof EncryptedInfo;
  /** Stands before the field. */
  children?: ReactNode;
}

/**
 * The input shows the hook's `displayValue`, not `value`, because the two can differ while the
 * text is masked. Focus, blur and the eye all go through the hook, so it must hear of each of
 * them.
 */
function SensitiveField(props: FieldProps) {
  const { title, placeholder, required, decryptKey, children, onBlur, value, masked, token, onChangeText } = props;
  const { maxLength, keyboardType, autoCapitalize } = props;
  const s = useStyles();
  const { text2 } = useColors();
  const input = useSensitiveDataInput({ value, masked, token, onChangeText }, decryptKey);
  return (
    <FieldBand title={t(title)} required={required}>
      <View style={s.line}>
        {children}
        <TextInput
          aria-label={t(title)}
          autoComplete="off"
          autoCorrect={false}
          placeholder={t(placeholder)}
          placeholderTextColor={text2}
          {...{ maxLength, keyboardType, autoCapitalize }}
          value={input.displayValue}
          style={s.field}
          onChangeText={onChangeText}
          onFocus={input.handleFocus}
          onBlur={() => {
            // The hook handles the blur first, then the page's own handler runs, if there is one.
            input.handleBlur();
            onBlur?.();
          }}
        />
        {input.shouldShowEyeIcon && (
          <VexaTouchable
            role="button"
            aria-label={t(input.showDecrypted ? 'editSalesReceiptHide' : 'editSalesReceiptShow', [t(title)])}
            style={s.eye}
            onPress={input.toggleDecryption}
          >
            <Picture source={input.showDecrypted ? EyeOff : Eye} size={20} color={text2} />
          </VexaTouchable>
        )}
      </View>
    </FieldBand>
  );
}

/**
 * The caller's props are spread first, so the title, key and limit set here win over them.
 */
export const CustomerNameInput = (props: InputProps) => (
  <SensitiveField
    {...props}
    title="customerName"
    placeholder="customerNameInputTips"
    required
    decryptKey="customerNameEncrypt"
    maxLength={25}
  />
);

interface PhoneProps extends InputProps {
  areaCode: string;
  onAreaCodeChange: (areaCode: string) => void;
  sceneType: AreaCodeScene;
  /** The codes on offer, where the page has them. */
  phoneCodeInfoList?: readonly PhoneCodeInfo[];
}

/**
 * The length limit is worked out from the area code at each render, so picking another code
 * changes it at once. It limits further typing; nothing here shortens a number already entered.
 * Where the tenant shows no area code, the field stands alone, but the limit still follows the
 * `areaCode` passed in.
 */
export function CustomerPhoneInput({ areaCode, onAreaCodeChange, sceneType, phoneCodeInfoList, ...props }: PhoneProps) {
  return (
    <SensitiveField
      {...props}
      title="phoneNumber"
      placeholder="enterCustomerPhone"
      required
      decryptKey="customerPhoneEncrypt"
      maxLength={getPhoneMaxLength(areaCode)}
      keyboardType="phone-pad"
    >
      {isPhoneAreaCodeVisibleByTenant() && (
        <AreaCodeSelectByTenant
          value={areaCode}
          list={phoneCodeInfoList}
          sceneType={sceneType}
          onChange={onAreaCodeChange}
        />
      )}
    </SensitiveField>
  );
}

/**
 * The page may set its own title and limit; without a `maxLength` the length is left open.
 */
interface EmailProps extends InputProps {
  title?: MessageKey;
  maxLength?: number;
}

/**
 * Unlike the name and phone fields, this one isn't marked as required. Capitals are switched off,
 * or the keyboard might start an address with one.
 */
export const EmailInput = ({ title = 'customerEmail', ...props }: EmailProps) => (
  <SensitiveField
    {...props}
    title={title}
    placeholder="enterEmail"
    decryptKey="emailEncrypt"
    keyboardType="email-address"
    autoCapitalize="none"
  />
);

/**
 * `minWidth: 0` lets a long value shrink beside the eye instead of pushing it out. The eye's 20
 * wide icon sits in a 44 wide touch area, leaving (44 - 20) / 2 = 12 on each side; the margin of
 * -12 takes that back, so the icon ends flush with the line.
 */
const useStyles = makeStyles((c) => ({
  line: { height: 48, flexDirection: 'row', alignItems: 'center', gap: 8 },
  field: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: 0,
    fontSize: 16,
    color: c.text,
    outlineWidth: 0,
  },
  eye: { width: 44, height: 44, marginRight: -12, alignItems: 'center', justifyContent: 'center' },
}));
