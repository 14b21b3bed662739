/*
 * Shows the bank account as a form that is either closed, with plain rows and a button to modify
 * it, or open, with rows that can be pressed and a button to save. useAccountForm holds the
 * values, the open state and the actions behind the rows. Its actions also go to useRegionWheel,
 * whose panel FormFrame lays over the page.
 */
import { View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { ChoiceRow, FormRow } from '#/components/form/FormRow';
import { Picture } from '#/components/images/Picture';
import * as PayOutImages from '#/components/images/payOut';
import { BarButton } from '#/components/page/NavigationBar';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { FormFrame } from '../FormFrame';
import { type AccountFormProps, useAccountForm } from './useAccountForm';
import { useRegionWheel } from './useRegionWheel';

/** The bank card to which a staff member's commission goes. */
export default function BankCardInfoView(props: AccountFormProps) {
  const s = useStyles();
  // Whatever the hook returns besides form and isOpen is gathered in actions and so reaches
  // useRegionWheel as well.
  const { form, isOpen, ...actions } = useAccountForm(props);
  const { openRegion, panel } = useRegionWheel(actions);
  // Province and city stand beside bankInfo, not in it. For the row below they are joined through
  // a Set, so two equal names appear once, a province without a city stands alone, and with
  // neither the text is empty.
  const { bankInfo, selectedProvince, selectedCity } = form;
  const { bankCardNo, bankAccount, bankName, bankUnionNo } = bankInfo;
  // The largest cities are a province by themselves.
  const region = [...new Set([selectedProvince.name, selectedCity.name])].join(' ').trim();
  // While the form is closed a row gets no onPress at all, instead of one that does nothing. The
  // union number has none in either state, so it can't be changed from its own row.
  const ifOpen = (press: () => void) => (isOpen ? press : undefined);
  return (
    <FormFrame
      title={t('bankCardInfo')}
      rightCon={!isOpen && <BarButton label={t('modify')} onPress={actions.allowEdit} />}
      foot={isOpen && <FootButton title={t('save')} onPress={actions.saveBankInfo} />}
      panel={panel}
    >
      <View style={s.bgColorWhite}>
        {isOpen ? (
          <FormRow
            label={t('bankCardNumber')}
            placeholder={t('enterBankCardNumber')}
            inputMode="numeric"
            value={bankCardNo ?? ''}
            onChangeText={actions.changeBankInput}
            extra={
              <KivTouchableOpacity
                aria-label={t('photographBankCard')}
                style={s.camera}
                onPress={actions.openCameraForBank}
              >
                <Picture source={PayOutImages.camera_circle} size={20} />
              </KivTouchableOpacity>
            }
          />
        ) : (
          <ChoiceRow label={t('bankCardNumber')} value={bankCardNo} />
        )}
        <ChoiceRow
          isLast
          label={t('bankOfDeposit')}
          value={bankAccount}
          onPress={ifOpen(() => actions.chooseAccountsBank('AccountsBank'))}
        />
      </View>
      <View style={s.bgColorWhite}>
        <ChoiceRow label={t('bankRegion')} value={region} onPress={ifOpen(openRegion)} />
        <ChoiceRow
          label={t('bankBranch')}
          value={bankName}
          onPress={ifOpen(() => actions.chooseAccountsBank('AccountsBankBranch'))}
        />
        <ChoiceRow isLast label={t('bankUnionNumber')} value={bankUnionNo} />
      </View>
    </FormFrame>
  );
}

/**
 * The area to touch is 44 wide around a picture of 20, which leaves (44 - 20) / 2 = 12 empty on
 * each side. The negative margin takes back the 12 at the right, so the picture itself ends where
 * the row's content does.
 */
const useStyles = makeStyles(() => ({
  camera: { width: 44, height: 44, marginRight: -12, alignItems: 'center', justifyContent: 'center' },
}));
