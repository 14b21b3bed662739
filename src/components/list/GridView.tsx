import type { ReactNode } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { tText } from '#/i18n/i18n';
import { KivTouchableOpacity } from '../button/KivTouchableOpacity';
import { homeItemDefaultIcon } from '../images/icons';
import { Picture, type PictureSource } from '../images/Picture';
import { makeStyles } from '../styles';

interface GridMenu {
  key?: string;
  powerName?: string;
  /** Message key of the localised name. */
  moduleNameKey?: string;
  /** Address of the menu's icon. */
  moduleIcon?: string;
  icon?: PictureSource;
}

/** Fills the last row up. */
interface GridFiller {
  key: 'space';
  space_id: number;
}

const isFiller = (record: object): record is GridFiller => 'space_id' in record;

interface Props<M extends GridMenu> {
  data?: readonly M[];
  column: number;
  /** Empty data still draws one row of blank cells. */
  dataCanEmpty?: boolean;
  lineSpace?: number;
  /** Draws a cell of its own, as wide as its part of the row and as high as it is; nothing leaves it to the grid. */
  renderItem?: (record: M | GridFiller) => ReactNode;
  /** Gets the menu and the place of its cell within the row. */
  onPress?: (menu: M, column: number) => void;
  /** More content of a menu's cell, after icon and name. */
  extend?: (menu: M) => ReactNode;
  style?: StyleProp<ViewStyle>;
  rowStyle?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
}

function rowsOf<M extends GridMenu>(data: readonly M[], column: number): Array<Array<M | GridFiller>> {
  const count = Math.max(Math.ceil(data.length / column), 1);
  return Array.from({ length: count }, (_, row) => {
    const menus = data.slice(row * column, (row + 1) * column);
    const fillers = Array.from({ length: column - menus.length }, (_, id) => ({ key: 'space', space_id: id }) as const);
    return [...menus, ...fillers];
  });
}

/** The menus of a home screen in equal cells: an icon above a name. */
export function GridView<M extends GridMenu>(props: Props<M>) {
  const { data = [], column, dataCanEmpty, lineSpace = 0, renderItem, onPress, extend } = props;
  const s = useStyles();
  if (data.length === 0 && dataCanEmpty !== true) return null;

  const cell = (record: M | GridFiller, index: number) => {
    if (isFiller(record)) return <View style={[s.cell, props.itemStyle]} />;
    return (
      <KivTouchableOpacity
        role="button"
        timeOut={200}
        style={[s.cell, props.itemStyle]}
        onPress={() => onPress?.(record, index)}
      >
        <MenuTile menu={record} iconStyle={props.iconStyle} textStyle={props.textStyle} />
        {extend?.(record)}
      </KivTouchableOpacity>
    );
  };

  return (
    <View style={[s.fill, props.style]}>
      {rowsOf(data, column).map((row, rowIndex) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: menus keep no state of their own
        <View key={rowIndex} style={[s.fill, s.row, { marginBottom: lineSpace }, props.rowStyle]}>
          {row.map((record, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: as above
            <View key={index} style={s.place}>
              {renderItem?.(record) || cell(record, index)}
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

interface MenuTileProps {
  menu: GridMenu;
  iconStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
}

function MenuTile({ menu, iconStyle, textStyle }: MenuTileProps) {
  const s = useStyles();
  const { moduleIcon, icon = homeItemDefaultIcon, moduleNameKey, powerName = '' } = menu;
  const { width, height } = StyleSheet.flatten([s.icon, iconStyle]);
  return (
    <View style={s.columnJustifyCenter}>
      <View style={[s.icon, iconStyle]}>
        <Picture source={moduleIcon ? { uri: moduleIcon } : icon} style={{ width, height }} />
      </View>
      <MenuName name={moduleNameKey ? tText(moduleNameKey, powerName) : powerName} style={[s.below, textStyle]} />
    </View>
  );
}

/** Stands below an icon on up to two lines. A word alone can't be parted, and reaches into the room beside it. */
export function MenuName({ name, style }: { name: string; style?: StyleProp<TextStyle> }) {
  const s = useStyles();
  return (
    <View style={!name.includes(' ') && s.reaching}>
      <Text numberOfLines={2} style={[s.name, style]}>
        {name}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  /** Takes a share of what is left, but is never lower than its content: browsers share out all of it after a `flex: 1`. */
  fill: { flexGrow: 1, flexShrink: 0, flexBasis: 'auto' },
  row: { flexDirection: 'row', alignItems: 'center' },
  place: { flex: 1, height: '100%' },
  cell: { flex: 1, height: '100%' },
  icon: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  below: { marginTop: 8 },
  reaching: { alignSelf: 'stretch', marginHorizontal: -6 },
  name: { fontSize: 12, lineHeight: 18, fontWeight: '500', color: c.text, textAlign: 'center' },
}));
