import { useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import type { EncryptedInfo } from '#/features/customer/auth/sensitiveInfo';
import { t } from '#/i18n/i18n';
import { useAlone } from '#/shell/useAlone';
import { plainTextOf } from './customerData';

export interface SensitiveData {
  value: string;
  /** What the gateway sent in place of the customer's own text, and what opens that. */
  masked?: string;
  token?: string;
  onChangeText: (text: string) => void;
}

/** A field that may hold masked data: an eye shows what is behind it, and whoever types begins with an empty field. */
export function useSensitiveDataInput(data: SensitiveData, decryptKey: keyof EncryptedInfo) {
  const { value, masked, token, onChangeText } = data;
  const [hasFocus, setFocus] = useState(false);
  const [isRevealed, setRevealed] = useState(false);
  const [plain, setPlain] = useState<{ token: string; text: string }>();
  const alone = useAlone();

  const isUntouched = Boolean(token) && value === masked;
  const plainText = plain?.token === token ? plain?.text : undefined;
  const showDecrypted = isRevealed && plainText !== undefined;
  async function reveal(): Promise<void> {
    if (showDecrypted || plainText !== undefined || !token) return setRevealed(!showDecrypted);
    const text = await KivLoading.during(() => plainTextOf(decryptKey, token));
    if (!text) return toast(t('customerDataUnreadable'), 2000);
    setPlain({ token, text });
    setRevealed(true);
  }
  return {
    displayValue: isUntouched && showDecrypted ? plainText : value,
    shouldShowEyeIcon: isUntouched && !hasFocus,
    showDecrypted,
    toggleDecryption: () => void alone(reveal),
    handleFocus() {
      setFocus(true);
      if (isUntouched) onChangeText('');
    },
    handleBlur: () => setFocus(false),
  };
}
