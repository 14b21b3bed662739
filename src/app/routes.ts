import type { Screen } from '#/shell/feature';
import { features } from './features';

/** Every screen of the application by its key. */
export const routes: ReadonlyMap<string, Screen> = new Map(
  features.flatMap((feature): Array<[string, Screen]> => Object.entries(feature.routes ?? {})),
);
