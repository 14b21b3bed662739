/*
 * Draws a button that opens a menu in a dialog. A press tells the caller and then sets the one
 * state, visible, which the dialog follows. Each entry of the built-in menu goes through choose,
 * where the caller may take the press over; otherwise the menu closes and the entry's own handler
 * runs. The default entries jump into the shopping app through hostServices. A caller may also
 * draw the whole menu, and then closes it with the hide it is handed.
 */
import Ellipsis from 'lucide-react-native/icons/ellipsis';
import House from 'lucide-react-native/icons/house';
import MessageSquare from 'lucide-react-native/icons/message-square';
import Search from 'lucide-react-native/icons/search';
import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import { type ComponentType, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { VexaDevice } from '../device';
import { jump, shoppingLink } from '../hostServices';
import { CT_DARK_1 } from '../palette';
import { statusBarHeight } from '../statusBarHeight';
import { t } from '../texts';
import { useColorTheme } from '../theme';
import { VexaDialog } from '../VexaDialog';
import { type LocalPicture, VexaImage } from '../VexaImage';
import { VexaThemeText } from '../VexaThemeText';
import { VexaTouchable } from '../VexaTouchable';

interface MoreNavEntry {
  icon: LocalPicture;
  /**
   * Serves as the React key of the row too, so no two entries of one list may share a text.
   */
  text: string;
  handler?: () => void;
}

export interface NavMoreButtonProps {
  /** The four ways into the shopping app, unless given; null for none. */
  moreNavList?: readonly MoreNavEntry[] | null;
  rightBgColor?: string;
  /** Draws the button's picture. */
  renderMoreItem?: () => ReactNode;
  /** Draws the whole menu. */
  renderMoreNavList?: (menu: { hide: () => void }) => ReactNode;
  /**
   * Runs on a press before the menu opens; its result is ignored, so it can't hold the menu back
   * by an answer.
   */
  onMoreNavClick?: () => void;
  /** Asked first when an entry is pressed: true when the caller has seen to it. */
  onMoreNavItemClick?: (index: number) => unknown;
}

/**
 * Fixes the colour, since the menu is dark in both themes. Call it outside of rendering: each call
 * makes a new component type, which React would mount afresh.
 */
const white = (Icon: ComponentType<{ size?: number; color?: string }>) =>
  function WhiteIcon({ size }: { size?: number }) {
    return <Icon size={size} color="#FFF" />;
  };

/**
 * The link is built at the press, not before. The order of the fields counts, as
 * NavigationBar.test.tsx compares the whole link.
 */
const toShopping = (fields: Record<string, string>) => () =>
  jump.jumpToOpenapp(shoppingLink({ category: 'jump', ...fields }));

/**
 * The place in this list is the index that onMoreNavItemClick gets: 0 for the messages, 3 for the
 * cart. The texts are looked up once, as the module loads.
 */
const shoppingEntries: readonly MoreNavEntry[] = [
  { icon: white(MessageSquare), text: t('message'), handler: toShopping({ des: 'myMessageBox' }) },
  { icon: white(House), text: t('main_page'), handler: () => jump.jumpToAppHome() },
  { icon: white(Search), text: t('search'), handler: toShopping({ des: 'search', keyword: '****' }) },
  { icon: white(ShoppingCart), text: t('shop'), handler: toShopping({ des: 'cartB', skuId: '0', skuNum: '0' }) },
];

/**
 * Worked out once at load: a status bar of 44 puts the menu at 83.
 */
const MENU_TOP = 39 + statusBarHeight();

/** The button at the end of a bar, with the menu that drops down from it. */
export function NavMoreButton(props: NavMoreButtonProps) {
  // Only undefined brings in the default entries. With null the menu still opens, but its list has
  // no rows.
  const { moreNavList = shoppingEntries, rightBgColor, renderMoreItem, renderMoreNavList } = props;
  const [visible, setVisible] = useState(false);
  const ink = useColorTheme() === 'dark' ? CT_DARK_1 : '#232326';
  const hide = () => setVisible(false);
  function choose({ handler }: MoreNavEntry, index: number): void {
    // A truthy answer ends it here: the menu stays open and the entry's handler doesn't run.
    if (props.onMoreNavItemClick?.(index)) return;
    hide();
    handler?.();
  }
  return (
    <>
      <VexaTouchable
        aria-label={t('more_btn')}
        aria-expanded={visible}
        style={[styles.button, { backgroundColor: rightBgColor }]}
        contentContainerStyle={styles.middle}
        onPress={() => {
          props.onMoreNavClick?.();
          setVisible(true);
        }}
      >
        {renderMoreItem ? renderMoreItem() : <Ellipsis size={23} color={ink} />}
      </VexaTouchable>
      <VexaDialog
        show={visible}
        onClose={hide}
        overlayClickable
        animationType="none"
        accessibilityLabel={t('more_btn')}
        overlayStyle={styles.clear}
        dialogStyle={styles.panel}
      >
        {renderMoreNavList ? (
          renderMoreNavList({ hide })
        ) : (
          <>
            <Svg width={15} height={7} viewBox="0 0 15 7" style={styles.arrow}>
              <Path d="M0 7L7.5 0L15 7z" fill="rgba(0,0,0,0.7)" />
            </Svg>
            <View style={styles.list}>
              {moreNavList?.map((entry, i) => (
                <VexaTouchable
                  key={entry.text}
                  style={[styles.row, i > 0 && styles.line]}
                  onPress={() => choose(entry, i)}
                >
                  <VexaImage source={entry.icon} style={styles.icon} />
                  <VexaThemeText style={styles.text}>{entry.text}</VexaThemeText>
                </VexaTouchable>
              ))}
            </View>
          </>
        )}
      </VexaDialog>
    </>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, height: 43 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  clear: { backgroundColor: 'transparent' },
  panel: {
    position: 'absolute',
    top: MENU_TOP,
    right: 5,
    width: 'auto',
    borderRadius: 0,
    backgroundColor: 'transparent',
  },
  arrow: { alignSelf: 'flex-end', marginRight: 5 },
  list: {
    width: 150,
    paddingHorizontal: 13,
    borderRadius: VexaDevice.getDpx(4),
    backgroundColor: 'rgba(0,0,0,0.7)',
  },
  row: { height: 41, flexDirection: 'row', alignItems: 'center' },
  line: { borderTopWidth: VexaDevice.getDpx(1), borderTopColor: '#515358' },
  icon: { width: 21, height: 21 },
  text: { marginLeft: 16, fontSize: 15, color: '#FFF' },
});
