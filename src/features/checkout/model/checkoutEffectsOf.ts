import type { SaleKind } from '#/features/product/saleKind';
import type { ActionType, AnyFunction, Effects } from '#/shell/store';
import * as effects from './checkoutEffects';

/** The same effects for the models of another kind of sale, which stand where the effects look for `orderCheck` and its cart. */
export function checkoutEffectsOf({ settlement, cart }: Pick<SaleKind, 'settlement' | 'cart'>): typeof effects {
  const names: Readonly<Record<string, string>> = { orderCheck: settlement, ProductCart: cart };
  const renamed = <T extends ActionType>(type: T): T => {
    const [model = '', action] = type.split('/');
    return `${names[model] ?? model}/${action}` as T;
  };
  const toolsFor = ({ put, select, isStillOnTop }: Effects): Effects => ({
    put: (action) => put({ ...action, type: renamed(action.type) }),
    select: (selector) => select((state) => selector({ ...state, orderCheck: state[settlement] })),
    isStillOnTop,
  });
  const served = Object.entries<AnyFunction>(effects).map(([name, effect]) => [
    name,
    (action: object, tools: Effects) => effect(action, toolsFor(tools)),
  ]);
  return Object.fromEntries(served);
}
