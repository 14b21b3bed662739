import type { GatewayFunctions } from './types';

/** Functions of several files as one record. Of two with one id only the last would answer: that is refused. */
export function joinFunctions(...parts: readonly GatewayFunctions[]): GatewayFunctions {
  const all: GatewayFunctions = {};
  for (const [id, handler] of parts.flatMap((part) => Object.entries(part))) {
    if (Object.hasOwn(all, id)) throw new Error(`Two gateway functions have the id "${id}".`);
    all[id] = handler;
  }
  return all;
}
