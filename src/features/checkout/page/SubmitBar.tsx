import { Text, View } from 'react-native';
import { KivButton } from '#/components/common/KivButton';
import { Price } from '#/components/common/Price';
import { makeStyles } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { numberFixTwoWithZero } from '#/shell/utils/amounts';

interface Props {
  /** Beside the floors instead of below them. */
  isBeside: boolean;
  onSubmit: () => void;
}

/** What is to be paid, and the button that makes the order. */
export function SubmitBar({ isBeside, onSubmit }: Props) {
  const s = useStyles();
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  const settlement = useSelect((state) => state.orderCheck.orderCheck);
  return (
    <View style={isBeside ? s.card : [s.bar, { paddingBottom: bottomBarHeight + 8 }]}>
      <View style={[s.total, !isBeside && s.flex1]}>
        <Text style={s.fontTitle14}>{t('amountToPay')}</Text>
        <Price size={28} amount={settlement ? numberFixTwoWithZero(settlement.totalPayPrice) : null} />
      </View>
      <KivButton
        kind="main"
        timeOut={500}
        title={t('placeOrder')}
        disabled={!settlement}
        contentContainerStyle={[s.button, !isBeside && s.beside]}
        onPress={onSubmit}
      />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingTop: 8,
    paddingHorizontal: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
    backgroundColor: c.card,
  },
  card: { width: 280, gap: 16, alignSelf: 'flex-start', padding: 16, borderRadius: 8, backgroundColor: c.card },
  total: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
  button: { height: 48 },
  beside: { minWidth: 144 },
}));
