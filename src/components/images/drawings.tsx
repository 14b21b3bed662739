/*
 * Builds the pictures for empty lists, a lost connection, a chosen tab and a missing product
 * photo. `shelf` is a factory: given an icon it returns a component that places the icon on a
 * shared shelf drawing, and without one the shelf keeps its tag. Colours are read from the theme
 * at each render.
 */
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
import { PulledPlug, Shelf, ShelfTag } from '#/kit/drawings';
import { useColors } from '../styles';
import type { DrawingProps } from './Picture';

/** An empty shelf: "nothing here yet". What is missing stands on it as an icon, or its tag alone is left. */
export const shelf = (Missing?: LucideIcon) =>
  function EmptyShelf({ size = 180 }: DrawingProps) {
    // The offsets are computed, so `size` must convert to a number; `100%` would become NaN. At
    // 180 the icon is 30 wide and sits about 75 from the left and 51 from the top.
    const c = useColors();
    const side = Number(size);
    return (
      <View style={{ width: side, height: side }}>
        <Shelf size={side} outline={c.outline}>
          {!Missing && <ShelfTag outline={c.outline} />}
        </Shelf>
        {Missing && (
          <View style={{ position: 'absolute', left: side * 0.417, top: side * 0.283 }}>
            <Missing size={side / 6} color={c.text3} strokeWidth={1.4} />
          </View>
        )}
      </View>
    );
  };

/**
 * Each shelf is made once, when the module loads. Calling `shelf` inside a render would create a
 * new component type every time, and React would mount it afresh.
 */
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
  return <PulledPlug size={size} outline={c.outline} pins={c.text3} sparks={c.mark} />;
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
  // One path draws the whole box: its outline, the front edges of the lid and the upright edge
  // between the two sides. It is stroked and not filled, so the field colour shows through.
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
