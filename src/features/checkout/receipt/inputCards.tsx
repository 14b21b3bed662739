/*
 * Configures ReceiptCard for a receipt's name, phone number and e-mail. The cards keep no values
 * of their own: value and handlers come from the caller and are passed through, and the phone card
 * adds a selector for the area code.
 */
import { useRef } from 'react';
import type { TextInput } from 'react-native';
import { makeStyles } from '#/components/styles';
import { AreaCodeSelectByTenant } from '#/features/customer/areaCode/AreaCodeSelectByTenant';
import { AREA_CODE_SCENE_TYPE } from '#/features/customer/areaCode/areaCodes';
import { t } from '#/i18n/i18n';
import { ReceiptCard, type ReceiptValue } from './ReceiptCard';

const LONGEST_NAME = 40;

interface Props {
  value: ReceiptValue;
  onChangeText: (text: string) => void;
  onFocus: () => void;
}

export const NameInputCard = (props: Props) => (
  <ReceiptCard isRequired label={t('editSalesReceiptNameLabel')} maxLength={LONGEST_NAME} {...props} />
);

interface PhoneProps extends Props {
  areaCode: string;
  maxLength: number;
  /** The number has to be typed anew. */
  onChangeAreaCode: (areaCode: string) => void;
}

/**
 * The two area code props are taken out, and the rest, `maxLength` included, goes on to
 * ReceiptCard. Choosing a code reports it first and then focuses the number field, ready for the
 * new number.
 */
export function PhoneInputCard({ areaCode, onChangeAreaCode, ...props }: PhoneProps) {
  const s = useStyles();
  const field = useRef<TextInput>(null);
  const choose = (code: string) => {
    onChangeAreaCode(code);
    field.current?.focus();
  };
  return (
    <ReceiptCard ref={field} isRequired label={t('editSalesReceiptPhoneLabel')} keyboardType="number-pad" {...props}>
      <AreaCodeSelectByTenant
        value={areaCode}
        sceneType={AREA_CODE_SCENE_TYPE.INVOICE}
        triggerStyle={s.areaCode}
        onChange={choose}
      />
    </ReceiptCard>
  );
}

/**
 * Not marked as required, in line with problemOf, which accepts an empty e-mail.
 */
export const EmailInputCard = (props: Props) => (
  <ReceiptCard
    label={t('editSalesReceiptEmailLabel')}
    placeholder={t('editSalesReceiptEmailPlaceholder')}
    keyboardType="email-address"
    autoCapitalize="none"
    autoCorrect={false}
    {...props}
  />
);

const useStyles = makeStyles(() => ({
  areaCode: { minWidth: 0, height: 43, marginRight: 12 },
}));
