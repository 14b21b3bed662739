/*
 * A form for the customer's name, phone number and email, with a submit bar below. The outer
 * component binds the form to the current pin and resets the stored state when the route closes;
 * the inner one takes values and actions from the view model. `fieldProps` turns these into the
 * same set of props for each card, and the cards report focus, typing and eye presses back through
 * them.
 */
import { ScrollView } from 'react-native';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSale } from '#/shell/useSale';
import { EmailInputCard, NameInputCard, PhoneInputCard } from './inputCards';
import type { ReceiptField, SalesReceiptProps } from './receiptRecords';
import { SubmitBar } from './SubmitBar';
import { useEditSalesReceiptViewModel } from './useEditSalesReceiptViewModel';

/** To whom the customer's receipts are made out. */
export default function EditSalesReceiptView(props: SalesReceiptProps) {
  const { dispatch } = useSale();
  // Used as the key of Receipt: when it changes, React drops the old form with its local state and
  // mounts a new one.
  const pin = useSelect((state) => state.Common.currentCpin);
  // Plain personal data is not kept, and nobody wants to hear of a load that fails now.
  useRouteClosed(() => void dispatch({ type: 'EditSalesReceipt/initPage', payload: {} }));
  // The next customer's values are masked again.
  return <Receipt key={pin} pin={pin} {...props} />;
}

function Receipt({ pin, ...props }: SalesReceiptProps & { pin: string | null }) {
  const s = useStyles();
  const receipt = useEditSalesReceiptViewModel(pin, props);
  const { receiptForm, masked, looks, focusField, showTyped, toggleEye } = receipt;
  // Both forms of the value go to the card, and `isPlain` decides which is displayed. A field that
  // counts as cleared gets no eye.
  const fieldProps = (field: ReceiptField, change: (text: string) => void) => ({
    value: {
      plain: receiptForm[field],
      masked: masked[field],
      isPlain: looks[field].isPlain,
      hasEye: !looks[field].isCleared,
      onToggleEye: () => toggleEye(field),
    },
    onFocus: () => focusField(field),
    // The view model is told that this field is being typed in before it receives the text itself.
    onChangeText(text: string): void {
      showTyped(field);
      change(text);
    },
  });
  // Choosing an area code counts as work on the phone number: the code is set first, then the
  // field is reported with `true`, which an ordinary focus does not pass.
  const changeAreaCode = (areaCode: string) => {
    receipt.onChangeAreaCode(areaCode);
    focusField('phoneNumber', true);
  };
  return (
    <PageContainer title={t('editSalesReceiptTitle')} style={s.bgColorGray}>
      <ScrollView
        style={s.flex1}
        contentContainerStyle={s.cards}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
      >
        <NameInputCard {...fieldProps('customerName', receipt.onChangeName)} />
        <PhoneInputCard
          {...fieldProps('phoneNumber', receipt.onChangePhone)}
          areaCode={receipt.areaCode}
          maxLength={receipt.phoneMaxLength}
          onChangeAreaCode={changeAreaCode}
        />
        <EmailInputCard {...fieldProps('email', receipt.onChangeEmail)} />
      </ScrollView>
      <SubmitBar canSubmit={receipt.canSubmit} loading={receipt.saving} onPress={receipt.onSubmit} />
    </PageContainer>
  );
}

const useStyles = makeStyles(() => ({
  cards: { width: '100%', maxWidth: 560, alignSelf: 'center', padding: 12, gap: 12 },
}));
