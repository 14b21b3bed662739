/*
 * Asks for an email address and dispatches the request that sends the invoice there. On mount it
 * fetches the addresses known for the customer, and the dialog stays hidden until that list is in.
 * The choices are offered while the field is empty; picking one fills the field, so it can still
 * be edited. The keyboard's submit key and the send button both go through the same check.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { TextInput, View } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { toast } from '#/components/dialog/KivToast';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { dispatch } from '#/shell/store';
import { looksLikeEmail } from '#/shell/utils';
import type { EmailEntry, VerificationDetail } from '../couponRecords';
import { EmailChoices } from '../EmailChoices';

interface Props {
  detail: VerificationDetail;
  onClose: () => void;
}

/** Sends the invoice of a verification to the customer. */
export function SendEmailDialog({ detail: { customerPin, invoiceInfoDTO }, onClose }: Props) {
  const s = useStyles();
  const { text2 } = useColors();
  const [email, setEmail] = useState('');
  // Undefined means that no answer has come yet. A missing list becomes an empty one, which still
  // opens the dialog for typing.
  const [emailList, setEmailList] = useState<readonly EmailEntry[]>();
  const loadList = useEffectEvent(async () =>
    setEmailList((await dispatch({ type: 'VerifyCoupon/getEmailList', params: { customerPin } })) ?? []),
  );
  useEffect(() => void loadList(), []);

  // The submit event hands over the field's own text, so it does not depend on the state having
  // caught up; the button passes nothing and gets the state.
  function confirmSendEmail(typed = email): void {
    const emailAddress = typed.trim();
    if (!looksLikeEmail(emailAddress)) {
      toast(t('enterCorrectEmail'));
      return;
    }
    const { sourceSystemId, invoiceReqNo } = invoiceInfoDTO ?? {};
    const params = { emailAddress, customerPin, sourceSystemId, invoiceReqNo };
    // Not awaited: the dialog closes without waiting for the outcome.
    void dispatch({ type: 'VerifyCoupon/sendEmail', params });
    onClose();
  }
  return (
    <KivDialog
      show={emailList !== undefined}
      onFocusUp
      showCloseIcon
      titleText={t('confirmEmail')}
      contentElement={
        <View style={s.content}>
          <TextInput
            aria-label={t('receiveInvoiceEmail')}
            placeholder={t('receiveInvoiceEmail')}
            placeholderTextColor={text2}
            keyboardType="email-address"
            autoCapitalize="none"
            autoCorrect={false}
            value={email}
            style={s.field}
            onChangeText={setEmail}
            onSubmitEditing={({ nativeEvent }) => confirmSendEmail(nativeEvent.text)}
          />
          {email === '' && <EmailChoices emailList={emailList ?? []} onChoose={setEmail} />}
        </View>
      }
      confirmText={t('send')}
      onClose={onClose}
      onConfirm={() => confirmSendEmail()}
    />
  );
}

const useStyles = makeStyles((c) => ({
  content: { flex: 1, gap: 12 },
  field: {
    height: 48,
    paddingHorizontal: 12,
    borderRadius: 8,
    fontSize: 16,
    color: c.text,
    backgroundColor: c.field,
  },
}));
