import { useEffectEvent, useLayoutEffect, useRef } from 'react';

/**
 * Calls `update` whenever the owner draws a component again, as older components expect: each time they take over what
 * their owner says. `before` holds the properties that they had until then.
 */
export function useUpdates<P extends object>(props: P, update: (before: P) => void): void {
  const known = useRef(props);
  const take = useEffectEvent(update);
  useLayoutEffect(() => {
    const before = known.current;
    known.current = props;
    if (before !== props) take(before);
  }, [props]);
}
