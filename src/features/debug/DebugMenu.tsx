/*
 * Shows the debug tools as a full-screen dialog that slides up from below. The `panel` state
 * decides what stands under the header: the list while it is undefined, else the content of the
 * chosen panel. Closing is only asked for through onClose. Whoever mounted the menu has to remove
 * it, and its unmounting is then reported through onGone.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Animated, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useColors } from '#/components/styles';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { useSelect } from '#/shell/store';
import { useBackKey } from '#/shell/useBackKey';
import { useSizes } from './sizes';

export interface MenuPanel {
  id: string;
  title: string;
  description: string;
  icon: string;
  /**
   * May be missing, as for an entry that only acts through onOpen; the menu then shows its header
   * with nothing below.
   */
  content?: ReactNode;
  /**
   * Runs on each choice from the list, not when the menu itself opens.
   */
  onOpen?: () => void;
}

interface Props {
  title: string;
  panels: readonly MenuPanel[];
  onClose: () => void;
  /** It is no longer up, by whom ever. */
  onGone: () => void;
}

/** The tools on the whole screen: their list, or one of them. */
export function DebugMenu({ title, panels, onClose, onGone }: Props) {
  const c = useColors();
  const sizes = useSizes();
  const { statusBarHeight, bottomBarHeight } = useSelect((state) => state.commonModelStyles);
  // Holds the panel object itself, so its content is the element that was made when the list of
  // panels was built.
  const [panel, setPanel] = useState<MenuPanel>();
  const slideIn = useSlideIn();
  // Back closes the whole menu, even from within a panel; the way back to the list is the button
  // in the header.
  useBackKey(() => {
    onClose();
    return true;
  });
  // The effect event calls the newest onGone without being a dependency. As a plain dependency, a
  // new function on a later render would run the cleanup and report the menu gone while it is
  // still up.
  const tellGone = useEffectEvent(onGone);
  // The empty list ties the cleanup to unmounting, so it reports the end whether the menu was
  // closed from here or removed from outside.
  useEffect(() => () => tellGone(), []);

  return (
    <Animated.View
      role="dialog"
      aria-label={panel?.title ?? title}
      style={[
        StyleSheet.absoluteFill,
        { paddingTop: statusBarHeight, paddingBottom: bottomBarHeight, backgroundColor: c.page },
        slideIn,
      ]}
    >
      <View style={[styles.header, { borderBottomColor: c.line, backgroundColor: c.card }]}>
        <View style={styles.side}>{panel && <HeaderButton text="← 返回" onPress={() => setPanel(undefined)} />}</View>
        <Text role="heading" numberOfLines={1} style={[styles.title, sizes.headerTitle, { color: c.text }]}>
          {panel?.title ?? title}
        </Text>
        <View style={[styles.side, styles.right]}>
          <HeaderButton text="关闭" onPress={onClose} />
        </View>
      </View>
      {panel ? panel.content : <MenuList panels={panels} onOpen={setPanel} />}
    </Animated.View>
  );
}

function useSlideIn() {
  const { height } = useWindowDimensions();
  // The initializer function makes the animated value once. It starts at the window's height,
  // which puts the menu just below the screen, and the effect takes it to 0 within 250 ms. A later
  // change of height, such as a rotation, does not start the slide again.
  const [translateY] = useState(() => new Animated.Value(height));
  useEffect(() => {
    Animated.timing(translateY, { toValue: 0, duration: 250, useNativeDriver: true }).start();
  }, [translateY]);
  return { transform: [{ translateY }] };
}

function HeaderButton({ text, onPress }: { text: string; onPress: () => void }) {
  const { headerButton } = useSizes();
  return (
    <VexaTouchable style={styles.headerButton} onPress={onPress}>
      <Text numberOfLines={1} style={[styles.accent, headerButton]}>
        {text}
      </Text>
    </VexaTouchable>
  );
}

function MenuList({ panels, onOpen }: { panels: readonly MenuPanel[]; onOpen: (panel: MenuPanel) => void }) {
  const c = useColors();
  const sizes = useSizes();
  // The panel is chosen first and its own onOpen comes after, because that handler may take the
  // whole menu down. The test page does so: it pushes a route and has the tools mounted anew.
  const open = (panel: MenuPanel) => {
    console.log('点击菜单项:', panel.title);
    onOpen(panel);
    panel.onOpen?.();
  };
  return (
    <ScrollView contentContainerStyle={[styles.list, sizes.list]}>
      {panels.map((panel) => (
        <VexaTouchable
          key={panel.id}
          style={[styles.item, sizes.item, { backgroundColor: c.card }]}
          onPress={() => open(panel)}
        >
          <Text style={[styles.icon, sizes.icon, { color: c.text }]}>{panel.icon}</Text>
          <View style={styles.words}>
            <Text style={[styles.itemTitle, sizes.itemTitle, { color: c.text }]}>{panel.title}</Text>
            <Text style={[sizes.itemDescription, { color: c.text2 }]}>{panel.description}</Text>
          </View>
          <Text style={[styles.arrow, { color: c.text3 }]}>›</Text>
        </VexaTouchable>
      ))}
    </ScrollView>
  );
}

/**
 * Both sides of the header have the same width, also when the back button is absent, so the title
 * between them stays centred.
 */
const styles = StyleSheet.create({
  header: { height: 56, flexDirection: 'row', alignItems: 'center', borderBottomWidth: StyleSheet.hairlineWidth },
  side: { width: 112, height: '100%' },
  right: { alignItems: 'flex-end' },
  headerButton: { height: '100%', paddingHorizontal: 16, justifyContent: 'center' },
  title: { flex: 1, textAlign: 'center', fontWeight: '600' },
  accent: { color: '#1890ff' },
  list: { paddingTop: 12, gap: 12 },
  item: { flexDirection: 'row', alignItems: 'center', borderRadius: 8 },
  icon: { minWidth: 36, textAlign: 'center' },
  words: { flex: 1 },
  itemTitle: { fontWeight: '600' },
  arrow: { marginLeft: 8, fontSize: 24 },
});
