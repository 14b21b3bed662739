import { eventStream } from './stream';
import { type GatewayFunctions, open } from './types';

/** Functions of the local gateway itself, for tests and measurements. */
export const localFunctions: GatewayFunctions = {
  'local.echo': open((params: object) => ({ data: params })),
  'local.stream': open(({ payloads }: { payloads: string[] }) => eventStream(payloads)),
};
