import { useMemo } from 'react';
import { View } from 'react-native';
import { px2dp } from '#/components/styles';
import type { MenuItem } from '#/features/permissions/powerInfoModel';
import { i18n } from '#/i18n/i18n';
import { SortableTool } from './SortableTool';
import { moved } from './tools';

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
  // Only Chinese names are sure to need one line.
  const rowHeight = px2dp(i18n.language.startsWith('zh') ? 82 : 100);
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
