import { createContext, useContext, useEffect, useEffectEvent, useMemo } from 'react';
import { getStore } from '#/shell/store';
import { ownerOf } from '../owner';

interface Handlers {
  /** The first load; once for each home. */
  onInit?: () => Promise<unknown>;
  onRefresh?: () => Promise<unknown>;
  /** Called by the home itself, through `callByKey`. */
  onCall?: (argument: unknown) => void;
}

interface RefreshRegistry {
  register: (key: string, handlers: Handlers) => () => void;
  /**
   * Loads all sections anew; settled when each has finished, whatever came of it. Whoever asks meanwhile waits for the
   * same, unless the store has changed since.
   */
  callAllRefresh: () => Promise<void>;
}

function createRegistry() {
  const registered = new Map<string, Handlers>();
  const inited = new Set<string>();
  let running: { owner: string; end: Promise<unknown> } | undefined;
  const contextValue: RefreshRegistry = {
    register(key, handlers) {
      registered.set(key, handlers);
      if (!inited.has(key)) {
        inited.add(key);
        void handlers.onInit?.();
      }
      return () => {
        if (registered.get(key) === handlers) registered.delete(key);
      };
    },
    async callAllRefresh() {
      const owner = ownerOf(getStore().getState());
      if (running?.owner !== owner) {
        running = { owner, end: Promise.allSettled([...registered.values()].map(({ onRefresh }) => onRefresh?.())) };
      }
      const current = running;
      await current.end;
      if (running === current) running = undefined;
    },
  };
  return {
    contextValue,
    callAllRefresh: contextValue.callAllRefresh,
    callByKey: (key: string, argument: unknown) => registered.get(key)?.onCall?.(argument),
    /** Sections that mount again load again. */
    resetInited: () => inited.clear(),
  };
}

/** The sections of one home, which load by themselves and refresh together. */
export const useRefreshRegistry = () => useMemo(createRegistry, []);

export const RefreshContext = createContext<RefreshRegistry | undefined>(undefined);

/** Registers a section of the home. Outside of one it still loads. */
export function useRegisterRefresh(key: string, handlers: Handlers): void {
  const registry = useContext(RefreshContext);
  const onInit = useEffectEvent(async () => handlers.onInit?.());
  const onRefresh = useEffectEvent(async () => handlers.onRefresh?.());
  const onCall = useEffectEvent((argument: unknown) => handlers.onCall?.(argument));
  useEffect(() => {
    const latest = {
      onInit: () => onInit(),
      onRefresh: () => onRefresh(),
      onCall: (argument: unknown) => onCall(argument),
    };
    if (registry) return registry.register(key, latest);
    void latest.onInit();
    return undefined;
  }, [registry, key]);
}
