import { type StyleProp, Text, type TextStyle } from 'react-native';
import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import { makeStyles } from '../styles';

interface Props {
  /** As it is shown: nothing is rounded or filled up here. Without it stands "--". */
  amount?: string | null;
  size?: 28 | 20 | 16;
  sign?: string;
  /** Its colour, where it isn't that of text. */
  style?: StyleProp<TextStyle>;
}

/** A price in three parts on one line, the whole part larger than sign and decimals. */
export function Price({ amount, size = 20, sign = getCurrencySymbolByTenant(), style }: Props) {
  const s = useStyles();
  const whole = [s[`fontTitle${size}`], s.fontBold, style];
  if (!amount) return <Text style={whole}>--</Text>;
  const point = amount.indexOf('.');
  const end = point < 0 ? amount.length : point;
  const small = s[`beside${size}`];
  return (
    <Text numberOfLines={1} style={whole}>
      <Text style={small}>
        {sign.slice(0, -1)}
        <Text style={sign === '￥' ? s.fullWidth : s.apart}>{sign.slice(-1)}</Text>
      </Text>
      {amount.slice(0, end)}
      {point >= 0 && <Text style={small}>{amount.slice(end)}</Text>}
    </Text>
  );
}

const useStyles = makeStyles(() => ({
  beside28: { fontSize: 18 },
  beside20: { fontSize: 14 },
  beside16: { fontSize: 12 },
  apart: { letterSpacing: 1 },
  // It brings more room of its own than it needs.
  fullWidth: { letterSpacing: -2 },
}));
