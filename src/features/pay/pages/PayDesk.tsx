/*
 * Draws the two building blocks of the payment menus: the order's sums, and a pressable row for a
 * way to pay. Neither holds state; the amounts come from payInfo and a press is passed straight to
 * onPress, so what a way does is decided by the page that uses it.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import type { PayPageInfo } from '../payRecords';
import { OrderNumber, PayAmount, PayShares } from './PaySums';

interface Props {
  payInfo: PayPageInfo;
  /**
   * Handed on as it is to the large amount and to the shares, so the two can't be given different
   * signs.
   */
  sign?: string;
}

/** What the ways to pay are offered for. */
export function PayDesk({ payInfo, sign }: Props) {
  const s = useStyles();
  return (
    <>
      <View style={s.head}>
        <PayAmount payInfo={payInfo} sign={sign} />
        <OrderNumber orderNo={payInfo.orderNo} />
      </View>
      <View style={s.card}>
        <PayShares payInfo={payInfo} sign={sign} />
      </View>
    </>
  );
}

interface WayRowProps {
  icon: PictureSource;
  name: string;
  onPress: () => void;
}

/**
 * The name takes the width that the icon and the arrow leave, so the arrows of rows below each
 * other line up.
 */
export function WayRow({ icon, name, onPress }: WayRowProps) {
  const s = useStyles();
  const colors = useColors();
  return (
    <KivTouchableOpacity style={s.way} onPress={onPress}>
      <Picture source={icon} size={32} />
      <Text style={[s.fontTitle16, s.flex1]}>{name}</Text>
      <Picture source={ChevronRight} size={16} color={colors.text3} />
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles((c) => ({
  head: { paddingVertical: 12, alignItems: 'center', gap: 8 },
  card: { paddingHorizontal: 12, borderRadius: 8, backgroundColor: c.card },
  way: {
    minHeight: 64,
    padding: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderRadius: 8,
    backgroundColor: c.card,
  },
}));
