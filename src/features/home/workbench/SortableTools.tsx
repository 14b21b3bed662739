import { useMemo } from 'react';
import { View } from 'react-native';
import { px2dp } from '#/components/common/styles';
import { getLocalizedDisplayName } from '#/features/permissions/powerInfoAdapter';
import type { MenuItem } from '#/features/permissions/powerInfoModel';
import { SortableTool } from './SortableTool';
import { moved } from './tools';

/** A name with more letters may take a second line. */
const SHORT_NAME = 10;

interface Props {
  tools: readonly MenuItem[];
  columns: number;
  /** Of all columns together. */
  width: number;
  isEditing: boolean;
  onPress: (menu: MenuItem) => void;
  onSort: (tools: MenuItem[]) => void;
  /** A tool is being dragged, or no longer. */
  onDrag: (isDragging: boolean) => void;
}

/** Tools in rows. While editing, a finger, a mouse or the arrow keys bring them into another order. */
export function SortableTools({ tools, columns, width, isEditing, onPress, onSort, onDrag }: Props) {
  const move = (from: number, to: number) => {
    const place = Math.max(0, Math.min(tools.length - 1, to));
    if (place !== from) onSort(moved(tools, from, place));
  };
  const hasLongNames = tools.some(
    ({ powerName, moduleNameKey }) => getLocalizedDisplayName(powerName, moduleNameKey).length > SHORT_NAME,
  );
  const rowHeight = px2dp(hasLongNames ? 100 : 82);
  const side = width / columns;
  const grid = useMemo(() => ({ columns, side, rowHeight }), [columns, side, rowHeight]);
  return (
    <View style={{ width, height: Math.ceil(tools.length / columns) * rowHeight }}>
      {tools.map((menu, place) => (
        <SortableTool
          key={menu.powerId}
          menu={menu}
          place={place}
          grid={grid}
          isEditing={isEditing}
          onPress={onPress}
          onMove={(to) => move(place, to)}
          onDrag={onDrag}
        />
      ))}
    </View>
  );
}
