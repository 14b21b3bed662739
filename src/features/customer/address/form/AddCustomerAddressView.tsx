/*
 * Draws the page on which a new address is entered or an existing one changed, and keeps little
 * state of its own. Values and saving come from `useAddressForm`: the fields show parts of `form`
 * and report edits through `change`, and the button calls `onSubmit` while `canClick` allows it.
 * With the store's address switched on, the region and the detailed address can't be edited, while
 * name and phone still can. The region is chosen in `RegionPanel`, which `showPanel` opens.
 */
import { useState } from 'react';
import { Keyboard, ScrollView, Switch, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { ChoiceRow, FormRow } from '#/components/form/FormRow';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { getPhoneMaxLength } from '#/i18n/tenant';
import { AreaCodeSelectByTenant } from '../../areaCode/AreaCodeSelectByTenant';
import { AREA_CODE_SCENE_TYPE } from '../../areaCode/areaCodes';
import { canClick, isPhoneReady } from './formRules';
import { RecognitionBox } from './RecognitionBox';
import { RegionPanel } from './RegionPanel';
import { type AddressFormProps, useAddressForm } from './useAddressForm';

interface Props extends AddressFormProps {
  /** Stands before "address" in the page's title: what is being done. */
  title?: string;
}

/**
 * Only shown in the selector while no code is chosen; the form itself keeps the empty text, and
 * that is what gets sent.
 */
const MAINLAND = '0086';

/** Keeps a new address for a customer, or changes one. */
export default function AddCustomerAddressView({ title, ...props }: Props) {
  const s = useStyles();
  const colors = useColors();
  // True while the phone field has the focus, so that a half-typed number isn't reported as wrong
  // before the field is left.
  const [isPhoneTyped, setPhoneTyped] = useState(false);
  const [showPanel, setShowPanel] = useState(false);
  // `form` already has the store's address put in when that is switched on. `address` gathers the
  // remaining actions: saving, the name check on blur and the store switch.
  const { form, change, useShop, recognition, ...address } = useAddressForm(props);
  const { name, phone, cartIntentPhoneCode, addressDetail, selectAddress } = form;
  // The phone field drops everything but digits and "*" first and cuts to this length afterwards,
  // so a dash in a pasted number uses up no place. The "*" has to stay because a kept address
  // shows its number masked.
  const longest = getPhoneMaxLength(cartIntentPhoneCode);
  const { provinceName, cityName, areaName, streetName } = selectAddress;
  const task = title ? title + t('address').toLowerCase() : t('createShippingAddress');
  // Levels without a name are left out, so a province and a city give "浙江省 杭州市" with no blanks at
  // the end.
  const region = [provinceName, cityName, areaName, streetName].filter(Boolean).join(' ');
  // Refuses to open while the store's address is in use, as the panel would change the form's own
  // region, which isn't shown then.
  const onChangePanel = (isOpen: boolean) => {
    Keyboard.dismiss();
    setShowPanel(isOpen && !useShop);
  };
  return (
    <View style={s.flex1}>
      <PageContainer title={props.editAddress ? t('changeShippingAddress') : task} style={s.bgColorGray}>
        <ScrollView style={s.flex1} contentContainerStyle={s.column} keyboardShouldPersistTaps="handled">
          <RecognitionBox recognition={recognition} />
          <View style={s.bgColorWhite}>
            <FormRow
              label={t('recipientName')}
              placeholder={t('enterRecipientName')}
              value={name}
              onChangeText={(name) => change({ name })}
              onBlur={address.blurCheckTextName}
            />
            <FormRow
              isLast
              label={t('recipientPhone')}
              error={!isPhoneTyped && phone !== '' && !isPhoneReady(form) ? t('invalidPhoneFormat') : undefined}
              placeholder={t('enterRecipientPhone')}
              keyboardType="phone-pad"
              value={phone}
              onChangeText={(text) => change({ phone: text.replace(/[^\d*]/g, '').slice(0, longest) })}
              onFocus={() => setPhoneTyped(true)}
              onBlur={() => setPhoneTyped(false)}
            >
              <AreaCodeSelectByTenant
                value={cartIntentPhoneCode || MAINLAND}
                sceneType={AREA_CODE_SCENE_TYPE.ADD_ADDRESS}
                triggerStyle={s.areaCode}
                onChange={(code) => change({ cartIntentPhoneCode: code })}
              />
            </FormRow>
          </View>
          <View style={s.bgColorWhite}>
            <View style={s.shop}>
              <Text style={s.fontTitle16}>{t('useStoreAddress')}</Text>
              <Switch
                aria-label={t('useStoreAddress')}
                value={useShop}
                onValueChange={address.setUseShop}
                trackColor={{ true: colors.action, false: colors.outline }}
                thumbColor={colors.onAction}
              />
            </View>
            <ChoiceRow label={t('area')} value={region} onPress={useShop ? undefined : () => onChangePanel(true)} />
            <FormRow
              isLast
              multiline
              editable={!useShop}
              label={t('detailedAddress')}
              placeholder={t('enterDetailedAddress')}
              value={addressDetail}
              onChangeText={(addressDetail) => change({ addressDetail })}
            />
          </View>
        </ScrollView>
        <View style={s.foot}>
          <KivButton
            kind="main"
            title={t('saveAddress')}
            disabled={!canClick(form)}
            isNeedTimeOut={false}
            contentContainerStyle={s.save}
            onPress={() => void address.onSubmit()}
          />
        </View>
      </PageContainer>
      <RegionPanel
        visible={showPanel}
        region={selectAddress}
        onChange={(selectAddress) => change({ selectAddress })}
        onClose={() => onChangePanel(false)}
      />
    </View>
  );
}

/**
 * The button's 536 and 12 at either side make up the column's 560, so on a wide screen it keeps
 * that margin inside the column's edges. Styles used above but not listed here come with
 * `makeStyles`.
 */
const useStyles = makeStyles((c) => ({
  column: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingVertical: 12, gap: 12 },
  areaCode: { minWidth: 0, marginRight: 12 },
  shop: {
    height: 62,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginLeft: 12,
    paddingRight: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  foot: {
    height: 64,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
    backgroundColor: c.card,
  },
  save: { width: '100%', maxWidth: 536, height: 48, alignSelf: 'center' },
}));
