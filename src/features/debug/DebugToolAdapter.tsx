/*
 * Configures the general debug tool for this application by adding its own panels, its environment
 * choices and its defaults. Actions of custom panels come back through `handle`, which deals with
 * the test page and then passes them on to the caller.
 */
import { useState } from 'react';
import { Actions } from '#/shell/Actions';
import { isPrdEnv } from '#/shell/config';
import { type CustomPanel, DebugTool, type DebugToolConfig, type PanelAction } from './DebugTool';
import { envConfig } from './settings/envChoices';
import { MiniAppConfig } from './settings/MiniAppConfig';

const ownPanels: readonly CustomPanel[] = [
  { id: 'testPage', title: 'TestPage', description: 'KivNative 视频/文件 API 验证页', icon: '🧪' },
  { id: 'miniapp', title: 'Ostra应用配置', description: '轻应用调试URI管理', icon: '🚀', component: MiniAppConfig },
];

interface Props {
  /** Shown after the application's own. */
  customPanels?: readonly CustomPanel[];
  config?: DebugToolConfig;
  onCustomAction?: (action: PanelAction) => void;
}

/** The debug tools as this application has them. */
export function DebugToolAdapter({ customPanels = [], config, onCustomAction, ...rest }: Props) {
  const [round, setRound] = useState(0);
  // Compares the bare id, since DebugTool reports it without its prefix. A new `round` is a new
  // key: the old tool unmounts, and its cleanup removes the open menu.
  const handle = (action: PanelAction) => {
    if (action.panelId === 'testPage') {
      Actions.push({ routeName: 'TestPage' });
      // The page lies below the menu: the tools begin anew, closed.
      setRound((before) => before + 1);
    }
    onCustomAction?.(action);
  };
  // The caller's config is spread last and replaces whole fields: `enabledPanels: ['console']`
  // leaves one built-in panel instead of four.
  return (
    <DebugTool
      key={round}
      {...rest}
      customPanels={[...ownPanels, ...customPanels]}
      envConfig={envConfig}
      onCustomAction={handle}
      config={{
        title: '调试工具',
        isProduction: isPrdEnv,
        enabledPanels: ['console', 'network', 'env', 'settings'],
        ...config,
      }}
    />
  );
}
