/*
 * Collects the intention, remark and, if missing, the name of a customer, and saves them as a
 * visit; it can also start a call. `submit` checks the input, sends it with the document and the
 * earlier visits, then reports through `onNoted`. Input lives in local state, so it is lost when
 * the form unmounts.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { FilterOptions, FilterSection } from '#/components/filter/FilterSection';
import { acceptedText } from '#/components/form/acceptedText';
import { FormRow } from '#/components/form/FormRow';
import { RemarkBox } from '#/components/form/RemarkBox';
import { Sheet } from '#/components/sheet/Sheet';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import { useSelect } from '#/shell/store';
import { CallButton } from '../call/CallButton';
import { requestPrivacyCall } from '../call/privacyCall';
import { IntentionTagEnum, REMARK_LENGTH } from '../followUpRecords';
import { type FollowedCustomer, type FollowedDocument, submitCustomOpenBorder, type Visit } from './followUpService';
import { VisitList } from './VisitList';

interface Props {
  document: FollowedDocument;
  customer: FollowedCustomer;
  /** What was noted before. */
  visits: readonly Visit[];
  onClose: () => void;
  onNoted: (answer: ServiceResult) => void;
}

export function FollowUpForm({ document, customer, visits, onClose, onNoted }: Props) {
  const s = useStyles();
  const { userInfo, shopInfo } = useSelect((state) => state.Common);
  const [intentionTag, setIntentionTag] = useState<number>();
  // Used only when the customer comes without a name; the row for typing it is hidden otherwise.
  const [newCustomName, setNewCustomName] = useState('');
  const [remarksValue, setRemarksValue] = useState('');
  // A ref, not state: `submit` reads it after waiting and needs the value of that moment, not that
  // of the drawing it was started from.
  const isClosed = useRef(false);
  useEffect(() => {
    // Set back here because React's Strict Mode runs the cleanup once and then the effect again in
    // development; without it the form would count as closed while open.
    isClosed.current = false;
    return () => {
      isClosed.current = true;
    };
  }, []);

  // The empty defaults let `call` test for a missing number and give the record texts in both
  // fields.
  const { customerPhoneEncrypt = '', customerPin = '' } = customer;
  function call(): void {
    if (customerPhoneEncrypt) requestPrivacyCall({ customerPhone: customerPhoneEncrypt, userPin: userInfo.pin });
    else toast(t('noCustomerPhoneNumber'), 2000);
  }
  async function submit(): Promise<void> {
    // A known name wins over a typed one, and a name of spaces alone trims to '' and is refused
    // below. With both intention and name missing, only the intention is asked for.
    const customerName = customer.customerName || newCustomName.trim();
    if (!intentionTag) return toast(t('selectCustomerIntent'), 2000);
    if (!customerName) return toast(t('customerNameInputTips'), 2000);
    const record = {
      sourceType: document.sourceTypeList[0],
      shopId: shopInfo.id,
      shopName: shopInfo.name,
      shopGuideName: userInfo.userName,
      customerPin,
      customerName,
      intentionTag,
      content: remarksValue.trim(),
      customerPhone: customerPhoneEncrypt,
      businessNo: document.businessNo,
    };
    const answer = await KivLoading.during(() => submitCustomOpenBorder(record, document, visits));
    // The form stays open with its input after a failure, so the save can be tried again.
    if (!answer.success) return sayFailure(answer, 'requestFailed', 2000);
    toast(t('saveSuccess'), 2000);
    // The save may finish after the panel was closed. The toast still appears, but `onNoted` is
    // skipped: where it merely hides the panel, a late call could close one opened since for
    // another customer.
    if (!isClosed.current) onNoted(answer);
  }
  return (
    <Sheet title={t('contactCustomer')} button={t('save')} onClose={onClose} onPress={submit}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={s.body}>
        <View style={s.customer}>
          <View style={s.who}>
            <Text numberOfLines={1} style={s.name}>
              {customer.shownName || t('customer')}
            </Text>
            <Text numberOfLines={1} style={s.fontSubtitle14}>
              {[customer.modulesName, document.businessNo].filter(Boolean).join(' ')}
            </Text>
          </View>
          <CallButton onPress={call} />
        </View>
        {!customer.customerName && (
          <FormRow
            label={t('customerName')}
            placeholder={t('customerNameInputTips')}
            value={newCustomName}
            onChangeText={(typed) => setNewCustomName(acceptedText(typed, newCustomName))}
          />
        )}
        <View style={s.intent}>
          <FilterSection title={t('customerIntent')}>
            <FilterOptions
              areLong
              options={Object.values(IntentionTagEnum()).map(({ key, name }) => ({ value: key, name }))}
              isChosen={(key) => key === intentionTag}
              onChoose={setIntentionTag}
            />
          </FilterSection>
        </View>
        <RemarkBox
          label={t('remark')}
          placeholder={t('remarkInputTips')}
          maxLength={REMARK_LENGTH}
          value={remarksValue}
          style={s.remark}
          onChange={(typed) => setRemarksValue(acceptedText(typed, remarksValue))}
        />
        {visits.length > 0 && <VisitList visits={visits} />}
      </ScrollView>
    </Sheet>
  );
}

/**
 * Names used above but not listed here, such as `fontSubtitle14`, have to come from `makeStyles`.
 */
const useStyles = makeStyles((c) => ({
  body: { paddingBottom: 12 },
  customer: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12, paddingBottom: 4 },
  who: { flex: 1, minWidth: 0 },
  name: { fontSize: 18, lineHeight: 26, fontWeight: '500', color: c.text },
  intent: { paddingHorizontal: 12 },
  remark: { height: 112, marginHorizontal: 12 },
}));
