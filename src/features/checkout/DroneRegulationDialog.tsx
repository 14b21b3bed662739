/*
 * Shows a notice with its middle part in red and a single confirm button. The dialog keeps no
 * state: button and close icon both call onClose, and the owner must then set show to false. A
 * press beside it is switched off as a way out.
 */
import { Text } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';

interface Props {
  show: boolean;
  onClose: () => void;
}

/** Says that the order holds drones, which can't be sold like other goods. */
export function DroneRegulationDialog({ show, onClose }: Props) {
  const s = useCommonStyles();
  return (
    <KivDialog
      show={show}
      titleText={t('tips')}
      contentElement={
        <Text style={s.fontTitle16}>
          {t('droneRegulationTipsPrefix')}
          <Text style={s.fontRed16}>{t('droneRegulationTipsHighlight')}</Text>
          {t('droneRegulationTipsSuffix')}
        </Text>
      }
      onlyConfirm
      confirmText={t('konwnDes')}
      showCloseIcon
      overlayClickable={false}
      onConfirm={onClose}
      onClose={onClose}
    />
  );
}
