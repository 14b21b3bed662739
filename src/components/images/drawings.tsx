import type { LucideIcon } from 'lucide-react-native';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import Inbox from 'lucide-react-native/icons/inbox';
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import Monitor from 'lucide-react-native/icons/monitor';
import SearchX from 'lucide-react-native/icons/search-x';
import TicketPercent from 'lucide-react-native/icons/ticket-percent';
import Users from 'lucide-react-native/icons/users';
import { View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import type { DrawingProps } from '../common/Picture';
import { useColors } from '../common/styles';

/** An empty shelf: "nothing here yet". What is missing stands on it as an icon, or its tag alone is left. */
export const shelf = (Missing?: LucideIcon) =>
  function EmptyShelf({ size = 180 }: DrawingProps) {
    const c = useColors();
    const side = Number(size);
    return (
      <View style={{ width: side, height: side }}>
        <Svg width={side} height={side} viewBox="0 0 180 180">
          <Path d="M60 50v76M120 50v76" stroke={c.outline} strokeWidth={3} strokeLinecap="round" />
          <Rect x={56} y={82} width={68} height={5} rx={2.5} fill={c.outline} fillOpacity={0.7} />
          <Rect x={56} y={114} width={68} height={5} rx={2.5} fill={c.outline} fillOpacity={0.7} />
          {!Missing && (
            <Path
              d="M82 92h16a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H82a2 2 0 0 1-2-2V94a2 2 0 0 1 2-2zM84 99h7"
              stroke={c.outline}
              strokeWidth={2}
              strokeLinecap="round"
              fill="none"
            />
          )}
        </Svg>
        {Missing && (
          <View style={{ position: 'absolute', left: side * 0.417, top: side * 0.283 }}>
            <Missing size={side / 6} color={c.text3} strokeWidth={1.4} />
          </View>
        )}
      </View>
    );
  };

export const EmptyOrders = shelf(ClipboardList);
export const EmptySearch = shelf(SearchX);
export const EmptyCustomers = shelf(Users);
export const EmptyGoods = shelf();
export const EmptyData = shelf(Inbox);
export const EmptyCoupons = shelf(TicketPercent);
export const EmptyMessages = shelf(MessageSquareText);
export const OnlyOnComputers = shelf(Monitor);

/** A plug out of its socket: the connection is gone. */
export function Unplugged({ size = 180 }: DrawingProps) {
  const c = useColors();
  return (
    <Svg width={size} height={size} viewBox="0 -18 180 180">
      <Path d="M51 80h17M117 80h13" stroke={c.outline} strokeWidth={3} strokeLinecap="round" />
      <Rect x={67} y={70} width={16} height={20} rx={3} fill={c.outline} fillOpacity={0.7} />
      <Path d="M83 76h6M83 84h6" stroke={c.text3} strokeWidth={3} strokeLinecap="round" />
      <Path d="M117 70v20h-7a10 10 0 0 1 0-20z" fill={c.outline} fillOpacity={0.7} />
      <Path d="M91 60l2 5M98 58l-1 5M91 100l2-5M98 102l-1-5" stroke={c.mark} strokeWidth={2} strokeLinecap="round" />
    </Svg>
  );
}

/** Fills the lower right corner of what is chosen. */
export function TabCorner({ size = 10 }: DrawingProps) {
  return (
    <Svg width={size} height={size} viewBox="0 0 10 10">
      <Path d="M10 0v10H0z" fill={useColors().mark} />
    </Svg>
  );
}

/** Stands in for a product without a picture. */
export function NoProductPicture({ size = 72 }: DrawingProps) {
  const c = useColors();
  return (
    <Svg width={size} height={size} viewBox="0 0 72 72">
      <Rect width={72} height={72} rx={4} fill={c.field} />
      <Path
        d="M22 28l14-7 14 7v16l-14 7-14-7zM22 28l14 7 14-7M36 35v16"
        stroke={c.outline}
        strokeWidth={2}
        strokeLinejoin="round"
        fill="none"
      />
    </Svg>
  );
}
