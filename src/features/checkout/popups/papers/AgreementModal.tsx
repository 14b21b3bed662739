import { StyleSheet } from 'react-native';
import { CheckoutPanel } from '../CheckoutPanel';
import { AgreementPopup, type AgreementPopupProps } from './AgreementPopup';

interface AgreementModalProps extends AgreementPopupProps {
  visible?: boolean;
}

/** Stands in the middle of the screen; the back key doesn't answer it. */
export const AgreementModal = ({ visible, ...popup }: AgreementModalProps) => (
  <CheckoutPanel
    visible={visible}
    commonModelStyles={popup.commonModelStyles}
    panelStyle={styles.middle}
    detail={<AgreementPopup {...popup} />}
  />
);

const styles = StyleSheet.create({ middle: { justifyContent: 'center' } });
