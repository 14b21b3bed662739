/*
 * Shows at the foot of a piece's page either a button to order or the reason why there is none.
 * Clearance goods and other pieces follow different rules: the former keep the button, if need be
 * disabled, unless they are sold; the latter lose it as soon as they aren't marketable.
 */
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { errorIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { ProductDetail } from '../detail/productRecords';

const SOLD = '27';
const notForSale = ['1', '3', '4', '5'];

interface Props {
  detail: Partial<ProductDetail>;
  isClearance: boolean;
  onOrder: () => void;
}

/** Sells the piece, or tells why it can't be sold. */
export function PieceBar({ detail, isClearance, onOrder }: Props) {
  const s = useStyles();
  const colors = useColors();
  const { marketable, unMarketableCause, availableDeliveryTypes } = detail;
  // Made a string so that a code of 27 and one of '27' compare alike; a missing cause gives ''.
  const code = String(unMarketableCause?.code ?? '');
  // A missing marketable counts as not for sale.
  const isForSale = marketable === true;
  if (isClearance ? code === SOLD : !isForSale) {
    return (
      <View style={s.bar}>
        <Picture source={errorIcon} size={16} color={colors.actionText} />
        <Text numberOfLines={2} style={[s.fontRed14, s.shrink]}>
          {unMarketableCause?.name || t('notForSale')}
        </Text>
      </View>
    );
  }
  // For clearance goods the button works if the piece is marketable and has at least one way of
  // delivery. Other pieces that get here are marketable, so theirs is enabled.
  return (
    <View style={s.bar}>
      <KivButton
        kind="main"
        timeOut={500}
        title={t(isClearance && notForSale.includes(code) ? 'notForSale' : 'orderNow')}
        disabled={isClearance && !(isForSale && availableDeliveryTypes?.length)}
        style={s.order}
        contentContainerStyle={s.button}
        onPress={onOrder}
      />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  bar: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 6,
    paddingHorizontal: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
    backgroundColor: c.card,
  },
  shrink: { flexShrink: 1 },
  order: { flex: 1, maxWidth: 420 },
  button: { height: 48 },
}));
