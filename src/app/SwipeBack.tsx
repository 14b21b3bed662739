import { type EventArg, useNavigation, usePreventRemoveContext, useRoute } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffect, useId, useRef } from 'react';
import { slidePopHandleRouteList } from '#/shell/Actions';
import type { Screen } from '#/shell/feature';
import { SwipeBackContext, type SwipeHandler } from '#/shell/useSwipeBack';

type Removal = EventArg<'beforeRemove', true, { action: { source?: string } }>;

/** Whether a screen wants to hear of swipes: one that they don't close needs a handler of its own for it. */
export const isSwipeFelt = ({ slidePopEnabled = true, onSlidePop }: Screen): boolean =>
  slidePopEnabled || Boolean(onSlidePop);

/** Stands around a screen and asks it before a swipe closes it. */
export function SwipeBack({ screen, children }: { screen: Screen; children: ReactNode }) {
  const id = useId();
  const navigation = useNavigation();
  const { key } = useRoute();
  const { setPreventRemove, notifyPreventRemove } = usePreventRemoveContext();
  const handlers = useRef<SwipeHandler[]>([]);

  const register = useCallback(
    (handler: SwipeHandler) => {
      // The platform moves the screen back by itself only where it knows beforehand that it may have to.
      const change = (next: SwipeHandler[]) => {
        handlers.current = next;
        setPreventRemove(id, key, next.length > 0);
        notifyPreventRemove();
      };
      change([...handlers.current, handler]);
      return () => change(handlers.current.filter((other) => other !== handler));
    },
    [id, key, setPreventRemove, notifyPreventRemove],
  );

  const { slidePopEnabled = true, onSlidePop } = screen;
  useEffect(() => {
    if (slidePopEnabled || !onSlidePop) return undefined;
    return register(() => {
      onSlidePop();
      return true;
    });
  }, [slidePopEnabled, onSlidePop, register]);

  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        // Only a swipe names the screen that it closes; every other move has announced itself.
        if (!(event as unknown as Removal).data.action.source) return;
        if (handlers.current.toReversed().some((handler) => handler())) event.preventDefault();
        else slidePopHandleRouteList();
      }),
    [navigation],
  );

  return <SwipeBackContext value={register}>{children}</SwipeBackContext>;
}
