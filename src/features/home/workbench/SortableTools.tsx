import { View } from 'react-native';
import type { MenuItem } from '#/features/permissions/powerInfoModel';
import { PER_ROW, rowHeight, SortableTool } from './SortableTool';
import { moved } from './tools';

interface Props {
  tools: readonly MenuItem[];
  /** The side of a tile. */
  side: number;
  isEditing: boolean;
  onPress: (menu: MenuItem) => void;
  onSort: (tools: MenuItem[]) => void;
  /** A tool is being dragged, or no longer. */
  onDrag: (isDragging: boolean) => void;
}

/** Tools in rows of five. While editing, a finger, a mouse or the arrow keys bring them into another order. */
export function SortableTools({ tools, side, isEditing, onPress, onSort, onDrag }: Props) {
  const move = (from: number, to: number) => {
    const place = Math.max(0, Math.min(tools.length - 1, to));
    if (place !== from) onSort(moved(tools, from, place));
  };
  return (
    <View style={{ width: side * PER_ROW, height: Math.ceil(tools.length / PER_ROW) * rowHeight(side) }}>
      {tools.map((menu, place) => (
        <SortableTool
          key={menu.powerId}
          menu={menu}
          place={place}
          side={side}
          isEditing={isEditing}
          onPress={onPress}
          onMove={(to) => move(place, to)}
          onDrag={onDrag}
        />
      ))}
    </View>
  );
}
