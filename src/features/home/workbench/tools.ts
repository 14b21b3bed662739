import type { MenuItem } from '#/features/permissions/powerInfoModel';
import type { MessageKey } from '#/i18n/i18n';

interface Limits {
  /** How many tools the home shows, and with how few it can do. */
  most: number;
  fewest: number;
  hint: MessageKey;
}

export const limitsOf = (isNewHome: boolean): Limits =>
  isNewHome
    ? { most: 19, fewest: 4, hint: 'maintainAtLeast4MenusNew' }
    : { most: 8, fewest: 3, hint: 'maintainAtLeast3Menus' };

/** What the home shows of the saved tools. */
export const visibleTools = (saved: readonly MenuItem[], most: number): MenuItem[] =>
  saved.filter(({ hiddenFlag }) => hiddenFlag !== true).slice(0, most);

export const isAmong = (tools: readonly MenuItem[], menu: MenuItem): boolean =>
  tools.some(({ powerId }) => powerId === menu.id);

export const without = (tools: readonly MenuItem[], id: string): MenuItem[] =>
  tools.filter(({ powerId }) => powerId !== id);

/** The tools with a menu behind them. */
export const withTool = (tools: readonly MenuItem[], menu: MenuItem): MenuItem[] => [
  ...tools,
  { ...menu, hasAuth: true, powerId: menu.id },
];

/** The tools with one of them at another place; the others make room. */
export function moved(tools: readonly MenuItem[], from: number, to: number): MenuItem[] {
  const others = [...tools];
  others.splice(to, 0, ...others.splice(from, 1));
  return others;
}
