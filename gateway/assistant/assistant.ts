import type { GatewayFunctions } from '../core/types';

/** What the application asks of the agent beside its answers, which come from a service of its own. */
export const assistantFunctions: GatewayFunctions = {
  'app.mirek.info': () => ({ data: { name: 'Selvo' } }),
  'app.mirek.feedback': () => ({ data: true }),
};
