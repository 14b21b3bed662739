/*
 * Shows a dialog with a text from the Shipment state while its flag there is set. The component
 * holds nothing itself: whoever wants a notice sets flag and text in the store, and the cross, the
 * button and the dialog's own request to close all send the same action.
 */
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { ModalDialog } from '#/components/dialog/ModalDialog';
import { closeIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';

/**
 * The action carries the flag but no text, so des need not be cleared to hide the dialog. void
 * drops the result of dispatch, which a press handler has no use for.
 */
const close = () => void dispatch({ type: 'Shipment/setShowAlertDialog', showAlertDialog: false });

/** Why goods were not let out. It is closed before anything else is done. */
export function ShipmentAlert() {
  const s = useStyles();
  const showAlertDialog = useSelect((state) => state.Shipment.showAlertDialog);
  const des = useSelect((state) => state.Shipment.des);
  return (
    <ModalDialog show={showAlertDialog} style={s.bgColorSemiTransparent} dialogStyle={s.box} onRequestClose={close}>
      <KivTouchableOpacity aria-label={t('close')} style={s.close} onPress={close}>
        <Picture source={closeIcon} size={20} />
      </KivTouchableOpacity>
      <Text role="heading" style={[s.fontTitle20, s.fontMedium]}>
        {t('tips')}
      </Text>
      <View style={s.des}>
        <Text style={[s.fontTitle16, s.textCenter]}>{des}</Text>
      </View>
      <KivButton kind="main" title={t('gotIt')} contentContainerStyle={s.button} onPress={close} />
    </ModalDialog>
  );
}

const useStyles = makeStyles(() => ({
  box: { width: 318, alignItems: 'center', gap: 12, padding: 24 },
  close: { position: 'absolute', top: 0, right: 0, padding: 12 },
  des: { minHeight: 50, justifyContent: 'center' },
  button: { width: 120, height: 40 },
}));
