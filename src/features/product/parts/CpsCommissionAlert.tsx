/*
 * Shows the commission rate and the estimated amount for a product in a dialog. The two formatters
 * turn raw values into text and treat missing input differently: the rate says that there is no
 * data, the amount falls back to zero. Visibility belongs to the parent, which must react to
 * onClose.
 */
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { closeIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { withCurrency } from '#/i18n/moneyText';
import { VexaDialog } from '#/kit/VexaDialog';
import type { Amount } from '#/shell/utils/amounts';

/**
 * Zero is a value, not a gap, so a rate of 0 reads "0.00%".
 */
const isMissing = (value: unknown) => value === undefined || value === null || value === '';

/**
 * Takes the number as a percentage already and does not multiply it: '5' gives "5.00%".
 */
export function formatCommissionRate(value?: string | number | null): string {
  if (isMissing(value)) return t('noDataSimple');
  const rate = Number(value);
  // Text that is no number is kept as it came, with the sign behind it, so "NaN%" never shows.
  return `${Number.isNaN(rate) ? value : rate.toFixed(2)}%`;
}

/**
 * Missing, empty and non-numeric input all end as "0.00", while '12.5' gives "12.50". The currency
 * is added by the caller.
 */
export const formatCommissionAmount = (value?: string | number | null): string => (Number(value) || 0).toFixed(2);

interface Props {
  visible: boolean;
  /**
   * Shared by the dialog's own ways of closing, the button at the bottom and the cross in the
   * corner.
   */
  onClose: () => void;
  cpsCommissionInfo?: { wlCommissionShare?: string | number | null; discountPriceCommission?: Amount };
}

/** What the staff member earns as an affiliate with the product. */
export function CpsCommissionAlert({ visible, onClose, cpsCommissionInfo = {} }: Props) {
  const s = useStyles();
  // The default object covers an absent prop, so the dialog can be mounted before the figures are
  // there; it then shows no data and a zero amount.
  const { wlCommissionShare, discountPriceCommission } = cpsCommissionInfo;
  const amount = withCurrency(formatCommissionAmount(discountPriceCommission));
  return (
    <VexaDialog
      show={visible}
      onClose={onClose}
      onRequestClose={onClose}
      overlayClickable
      accessibilityLabel={t('cpsCommissionDetail')}
    >
      <View style={s.box}>
        <Text role="heading" style={[s.fontTitle18, s.fontMedium, s.textCenter, s.mb12]}>
          {t('cpsCommissionDetail')}
        </Text>
        <View style={s.row}>
          <Text style={s.fontSubtitle14}>{t('cpsCommissionRate')}</Text>
          <Text style={s.fontTitle16}>{formatCommissionRate(wlCommissionShare)}</Text>
        </View>
        <View style={s.row}>
          <Text style={s.fontSubtitle14}>{t('cpsEstimatedCommissionAmount')}</Text>
          <Text style={[s.fontRed16, s.fontBold]}>{amount}</Text>
        </View>
        <KivButton title={t('konwnDes')} contentContainerStyle={s.button} textStyle={s.fontRed16} onPress={onClose} />
        <KivTouchableOpacity aria-label={t('close')} style={s.close} onPress={onClose}>
          <Picture source={closeIcon} size={20} />
        </KivTouchableOpacity>
      </View>
    </VexaDialog>
  );
}

/**
 * The cross is placed absolutely, so it takes no room from the heading, and its 44 by 44 box gives
 * the 20 wide icon a larger area to press.
 */
const useStyles = makeStyles((c) => ({
  box: { padding: 24 },
  row: { height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  button: {
    height: 40,
    marginTop: 16,
    borderWidth: 1,
    borderColor: c.actionText,
    borderRadius: 4,
    backgroundColor: c.card,
  },
  close: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
}));
