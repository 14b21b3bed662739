/*
 * Keeps the sum to pay and the order button together in the page foot. It holds no state: the
 * caller supplies the amount, decides when the button is disabled and handles the press.
 */
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { PageFoot } from '#/components/page/PageFoot';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { type Amount, numberFixTwo } from '#/shell/utils/amounts';

interface Props {
  /** Nothing as long as there is no settlement. */
  amount: Amount;
  /**
   * The checkout sets this while it has no settlement, which is also when the amount is missing,
   * so an order can't be placed from an empty sum.
   */
  disabled: boolean;
  onSubmit: () => void;
}

/** What is to be paid, and the button that makes the order. */
export function SubmitBar({ amount, disabled, onSubmit }: Props) {
  const s = useStyles();
  return (
    <PageFoot style={s.foot}>
      <View style={s.total}>
        <Text style={s.fontTitle14}>{t('amountToPay')}</Text>
        <Price size={28} amount={numberFixTwo(amount)} />
      </View>
      <KivButton
        kind="main"
        timeOut={500}
        title={t('placeOrder')}
        disabled={disabled}
        contentContainerStyle={s.button}
        onPress={onSubmit}
      />
    </PageFoot>
  );
}

/**
 * The total takes the width that is left over, while the button keeps at least 128.
 */
const useStyles = makeStyles(() => ({
  foot: { gap: 12 },
  total: { flex: 1, flexDirection: 'row', alignItems: 'baseline', gap: 4 },
  button: { height: 48, minWidth: 128 },
}));
