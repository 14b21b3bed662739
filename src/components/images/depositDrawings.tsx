/*
 * Draws what the deposit pages show: an empty shelf with a coin icon, and a voucher whose left
 * stub carries an icon and a translated word. The two voucher exports differ only in the message
 * key they pass, so their wording lives in the translations.
 */
import HandCoins from 'lucide-react-native/icons/hand-coins';
import { Text, View } from 'react-native';
import { type MessageKey, t } from '#/i18n/i18n';
import { makeStyles, useColors } from '../styles';
import { shelf } from './drawings';
import { type DrawingProps, Picture } from './Picture';

export const EmptyDeposits = shelf(HandCoins);

/** A deposit's voucher, `size` wide and 124 high. What it is worth is written over it, right of the stub. */
function Voucher({ size = '100%', word }: DrawingProps & { word: MessageKey }) {
  const s = useStyles();
  // The cast only satisfies the style's type; a width such as `100%` arrives unchanged.
  return (
    <View style={[s.ground, { width: size as number }]}>
      <View style={s.voucher}>
        <View style={s.stub}>
          <Picture source={HandCoins} size={28} color={useColors().attentionText} />
          <Text style={s.word}>{t(word)}</Text>
        </View>
      </View>
    </View>
  );
}

export const DepositVoucher = (props: DrawingProps) => <Voucher {...props} word="dailyDepositDes" />;
export const DepositVoucherHK = (props: DrawingProps) => <Voucher {...props} word="dailyDepositDes_HK" />;

/**
 * Of the 124 in height, 12 is padding below, which leaves the voucher 112. `overflow` keeps the
 * stub's tint inside the rounded corners.
 */
const useStyles = makeStyles((c) => ({
  ground: { height: 124, paddingHorizontal: 12, paddingBottom: 12 },
  voucher: {
    flex: 1,
    flexDirection: 'row',
    overflow: 'hidden',
    backgroundColor: c.card,
    borderWidth: 1,
    borderColor: c.line,
    borderRadius: 8,
  },
  stub: { width: 72, gap: 4, alignItems: 'center', justifyContent: 'center', backgroundColor: c.attentionTint },
  word: { fontSize: 12, lineHeight: 18, fontWeight: '500', color: c.attentionText },
}));
