/*
 * Shows a dialog that collects a country code and a phone number and hands both to the parent
 * through onConfirm. The code and the typed number live in local state, while visible and loading
 * belong to the parent, which does the search and hides the dialog. The search button and the
 * keyboard's done key both lead to confirm; the cross, the overlay and the button row share close.
 * While loading is set, neither path does anything.
 */
import { useState } from 'react';
import { Text, TextInput, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { toast } from '#/components/dialog/KivToast';
import { arrowDownIcon, closeIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { AreaCodeSelectByTenant } from '#/features/customer/areaCode/AreaCodeSelectByTenant';
import { AREA_CODE_SCENE_TYPE } from '#/features/customer/areaCode/areaCodes';
import { t } from '#/i18n/i18n';
import { getPhoneMaxLength, HONG_KONG_PHONE_CODE, isHKTenant } from '#/i18n/tenant';
import { VexaDialog } from '#/kit/VexaDialog';
import { DialogButtons } from './DialogButtons';

export interface PhoneQuery {
  /** Without leading zeros. */
  areaCode: string;
  mobile: string;
}

interface Props {
  visible: boolean;
  onClose: () => void;
  onConfirm: (phone: PhoneQuery) => void;
  loading?: boolean;
}

/**
 * Used when the selected code is empty or consists of zeros, so the label and the query have a
 * country even before one is picked.
 */
const USUAL_COUNTRY = '86';

/** Asks for the phone number under which goods were bought. The country stays from one time to the next. */
export function PhoneQueryDialog({ visible, onClose, onConfirm, loading = false }: Props) {
  const s = useStyles();
  const colors = useColors();
  const [areaCode, setAreaCode] = useState(isHKTenant() ? HONG_KONG_PHONE_CODE : '');
  const [phone, setPhone] = useState('');
  // Clears the number when the parent hides the dialog without going through close, for instance
  // after a search that succeeded. Setting state during render makes React render again at once;
  // the test on phone ends this after one extra pass.
  if (!visible && phone) setPhone('');
  // Strips leading zeros for the label and the query: "0086" gives "86", and so does "". The
  // unstripped areaCode still goes to the selector and to getPhoneMaxLength.
  const country = areaCode.replace(/^0+/, '') || USUAL_COUNTRY;

  const close = () => {
    if (loading) return;
    setPhone('');
    onClose();
  };
  // The button calls this without an argument and so reads the state; the done key passes the text
  // of its own event, which need not wait for a render. A text of spaces trims to "" and gives the
  // toast instead of a query.
  const confirm = (typed = phone) => {
    if (loading) return;
    const mobile = typed.trim();
    if (mobile) onConfirm({ areaCode: country, mobile });
    else toast(t('warrantyBindingMobileRequired'));
  };
  return (
    <VexaDialog
      show={visible}
      overlayClickable
      onFocusUp
      onClose={close}
      accessibilityLabel={t('warrantyBindingPhoneQueryTitle')}
      dialogStyle={s.box}
    >
      <Text role="heading" style={s.title}>
        {t('warrantyBindingPhoneQueryTitle')}
      </Text>
      <KivTouchableOpacity aria-label={t('close')} hitSlop={12} style={s.close} onPress={close}>
        <Picture source={closeIcon} size={20} />
      </KivTouchableOpacity>
      <View style={s.field}>
        <AreaCodeSelectByTenant
          value={areaCode}
          sceneType={AREA_CODE_SCENE_TYPE.ORDER_QUERY}
          triggerStyle={s.country}
          triggerRender={() => (
            <>
              <Text style={s.fontTitle16}>{`+${country}`}</Text>
              <Picture source={arrowDownIcon} size={12} color={colors.text3} />
            </>
          )}
          onChange={(code) => {
            setAreaCode(code);
            // The maximum length depends on the country, so a number typed for the former one is
            // dropped rather than kept at a length that may not fit.
            setPhone('');
          }}
        />
        <TextInput
          aria-label={t('warrantyBindingMobilePlaceholder')}
          placeholder={t('warrantyBindingMobilePlaceholder')}
          placeholderTextColor={colors.text2}
          keyboardType="numeric"
          returnKeyType="done"
          autoComplete="off"
          editable={!loading}
          maxLength={getPhoneMaxLength(areaCode)}
          value={phone}
          style={s.input}
          onChangeText={setPhone}
          onSubmitEditing={({ nativeEvent }) => confirm(nativeEvent.text)}
        />
      </View>
      <DialogButtons
        confirmText={t(loading ? 'warrantyBindingLoading' : 'warrantyBindingQuery')}
        loading={loading}
        onClose={close}
        onConfirm={() => confirm()}
      />
    </VexaDialog>
  );
}

const useStyles = makeStyles((c) => ({
  box: { gap: 24, padding: 24, backgroundColor: c.card },
  title: { fontSize: 22, lineHeight: 30, fontWeight: '500', textAlign: 'center', color: c.text },
  close: { position: 'absolute', top: 12, right: 12 },
  field: { height: 50, flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, borderBottomColor: c.outline },
  country: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 4, paddingRight: 12 },
  input: { flex: 1, minWidth: 0, height: 44, padding: 0, fontSize: 16, color: c.text },
}));
