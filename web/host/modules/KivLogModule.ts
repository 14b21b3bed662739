/*
 * Writes what the application logs into the journal of the host.
 */
import type { KivLogModule } from '#/shell/log';
import { note } from '../journal';

export default {
  println: (level, tag, message) => note({ level, tag, message }),
} satisfies KivLogModule;
