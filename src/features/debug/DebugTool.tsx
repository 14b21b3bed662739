/*
 * Puts a draggable button above the application and opens the debug menu from it. DebugTool
 * decides whether there is a button at all, panelsOf turns the configuration into menu entries,
 * and FloatingButton mounts the menu through the Portal. The menu lives in that overlay and not
 * below the button, so the two are tied by the overlay's id and by onGone, which brings the button
 * back.
 */
import { type ComponentType, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { addOverlay, removeOverlay } from '#/kit/Portal';
import { ConsoleView } from './console/ConsoleView';
import { DebugMenu, type MenuPanel } from './DebugMenu';
import { NetworkView } from './network/NetworkView';
import { DebugSettings } from './settings/DebugSettings';
import { EnvConfig, type EnvConfigRecord } from './settings/EnvConfig';
import { BUTTON, useDraggedButton } from './useDraggedButton';

type PanelId = 'console' | 'network' | 'env' | 'settings';

export interface PanelAction {
  type: 'panelOpen';
  panelId: string;
}

export interface CustomPanel {
  id: string;
  title: string;
  description?: string;
  /** One emoji. */
  icon?: string;
  component?: ComponentType<{ onAction?: (action: PanelAction) => void }>;
}

export interface DebugToolConfig {
  title?: string;
  isProduction?: boolean;
  showInProduction?: boolean;
  enabled?: boolean;
  /** False leaves only the custom panels. */
  builtInPanels?: boolean;
  /**
   * Decides which built-in panels appear, not their order, and has no effect on custom ones.
   */
  enabledPanels?: readonly PanelId[];
}

interface Props {
  customPanels?: readonly CustomPanel[];
  config?: DebugToolConfig;
  envConfig?: EnvConfigRecord;
  onCustomAction?: (action: PanelAction) => void;
}

function panelsOf({ customPanels = [], config = {}, envConfig, onCustomAction }: Props): MenuPanel[] {
  // 'env' is not among the defaults: its panel appears only if the configuration names it.
  const { builtInPanels = true, enabledPanels = ['console', 'network', 'settings'] } = config;
  const builtIn = [
    { id: 'console', title: '控制台', description: '查看应用日志输出', icon: '📝', content: <ConsoleView /> },
    { id: 'network', title: '网络', description: '查看网络请求记录', icon: '🌐', content: <NetworkView /> },
    {
      id: 'env',
      title: '环境配置',
      description: '测试环境特性标识 / 预发域名',
      icon: '🌍',
      content: <EnvConfig config={envConfig} />,
    },
    { id: 'settings', title: '设置', description: '日志记录 / 控制台输出配置', icon: '⚙️', content: <DebugSettings /> },
  ] satisfies Array<MenuPanel & { id: PanelId }>;
  // The prefix keeps custom ids apart from built-in ones, which matters because the menu uses ids
  // as keys: a custom 'console' becomes 'custom-console'.
  const custom = customPanels.map(({ id, title, description = '', icon = '🔧', component: Content }) => ({
    id: `custom-${id}`,
    title,
    description,
    icon,
    content: Content && <Content onAction={onCustomAction} />,
    // Reports the id as the caller wrote it, without the prefix.
    onOpen: () => onCustomAction?.({ type: 'panelOpen', panelId: id }),
  }));
  // Built-in panels keep the order of the array above, and custom ones follow them. With
  // builtInPanels false, enabledPanels no longer matters.
  return [...builtIn.filter(({ id }) => builtInPanels && enabledPanels.includes(id)), ...custom];
}

/** A button above every screen, to be dragged out of the way, and the menu of tools that it opens. */
export function DebugTool(props: Props) {
  // isProduction defaults to true, so a missing configuration hides the tools. `{ isProduction:
  // false }` shows them, and in production showInProduction must be true as well.
  const { title, enabled = true, isProduction = true, showInProduction = false } = props.config ?? {};
  return enabled && (!isProduction || showInProduction) ? (
    <FloatingButton title={title || '调试工具'} panels={() => panelsOf(props)} />
  ) : null;
}

/**
 * `panels` is a function so that the entries are built when the menu opens, from the props of that
 * moment, and not on each render of the button.
 */
function FloatingButton({ title, panels }: { title: string; panels: () => MenuPanel[] }) {
  const [isOpen, setOpen] = useState(false);
  const menu = useRef('');
  // Leaves isOpen alone: removing the overlay unmounts the menu, whose onGone then resets it. A
  // removal from elsewhere thus brings the button back in the same way.
  const closeAll = () => removeOverlay(menu.current);
  const openMenu = () => {
    console.log('🚀 打开调试菜单');
    setOpen(true);
    menu.current = addOverlay(
      <DebugMenu title={title} panels={panels()} onClose={closeAll} onGone={() => setOpen(false)} />,
    );
  };
  // The overlay is not a child of this component and would outlive it, so unmounting has to take
  // it down. DebugToolAdapter relies on this when it changes the key.
  useEffect(() => () => removeOverlay(menu.current), []);
  const { panHandlers, style, labelSize } = useDraggedButton(openMenu);
  // Hides the button only. The component stays mounted, so the hooks above keep their state and
  // the cleanup stays armed while the menu is up.
  if (isOpen) return null;
  // The layer fills the screen, and 'box-none' lets it pass touches on to the application; only
  // the button itself takes them.
  return (
    <View style={styles.layer} pointerEvents="box-none">
      <Animated.View
        {...panHandlers}
        role="button"
        aria-label="调试"
        tabIndex={0}
        onAccessibilityTap={openMenu}
        style={[styles.button, held, style]}
      >
        <Text style={[styles.label, { fontSize: labelSize }]}>调试</Text>
      </Animated.View>
    </View>
  );
}

/** A browser would scroll, or mark the page. */
const held = { touchAction: 'none', userSelect: 'none', cursor: 'pointer' } as ViewStyle;

const styles = StyleSheet.create({
  /** Above dialogs, too: what they cover can be looked into. */
  layer: { ...StyleSheet.absoluteFill, zIndex: 3001 },
  button: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: BUTTON,
    height: BUTTON,
    borderRadius: BUTTON / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#1890ff',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.3)',
  },
  label: { fontWeight: 'bold', color: 'white' },
});
