/*
 * Builds the part of the refund form that names the receiving account, as two elements, so that
 * the panels can be placed apart from the fields. Entries are not kept here: they leave through
 * `change` as partial forms and come back in `form`. The area has to be chosen before the branch,
 * because the search runs within one city.
 */
import { type ReactElement, useState } from 'react';
import { View } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { ChoiceRow, FormRow } from '#/components/form/FormRow';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { BranchPanel } from './BranchPanel';
import { branchOf, type RefundForm } from './refundForm';
import { useBankArea } from './useBankArea';

/** The bank account to which the money of a transfer goes back, and the panels that its fields open. */
export function useAccountFields(
  form: RefundForm,
  change: (change: Partial<RefundForm>) => void,
): { fields: ReactElement; panels: ReactElement } {
  const s = useCommonStyles();
  const [isSearching, setSearching] = useState(false);
  const { area, bankAccountName, bankCardNumber } = form;
  const areaChoice = useBankArea(area, (area) => change({ area }));
  // After a change of city, the earlier branch stays in the form but is no longer shown; it
  // returns if its city is chosen again.
  const branch = branchOf(form);
  // The largest cities are a province by themselves.
  const place = area && [...new Set([area.province.name, area.city.name])].join(' ');
  // Blanks are taken out of the account number on input, so a pasted '62 22' is kept as '6222'.
  const fields = (
    <View style={s.bgColorWhite}>
      <ChoiceRow label={t('bankLocation')} value={place} onPress={() => void areaChoice.open()} />
      <ChoiceRow
        label={t('branchName')}
        value={branch?.opBankName}
        onPress={() => (area ? setSearching(true) : toast(t('bankProCitynotBeEmpty')))}
      />
      <FormRow
        label={t('accountName')}
        placeholder={t('enterAccountName')}
        maxLength={100}
        value={bankAccountName}
        onChangeText={(text) => change({ bankAccountName: text })}
      />
      <FormRow
        isLast
        label={t('bankAccountVal')}
        placeholder={t('enterBankAccount')}
        inputMode="numeric"
        maxLength={40}
        value={bankCardNumber}
        onChangeText={(text) => change({ bankCardNumber: text.replace(/\s/g, '') })}
      />
    </View>
  );
  const panels = (
    <>
      {areaChoice.panel}
      <BranchPanel
        visible={isSearching}
        area={area}
        onChoose={(branch) => {
          setSearching(false);
          // Stores the city of the search with the branch, which is what `branchOf` later compares
          // with the chosen city.
          change({ branch: { ...branch, cityCode: area?.city.value ?? '' } });
        }}
        onClose={() => setSearching(false)}
      />
    </>
  );
  return { fields, panels };
}
