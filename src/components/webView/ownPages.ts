import { pageHosts } from '#/shell/config/hosts';
import { ownOriginAmong } from './ownOriginAmong';

/** The origin of an address when the page there is our own, which may ask for the login, files and customers. */
export const ownOriginOf = (address = ''): string | undefined => ownOriginAmong(pageHosts, address);

/** What stands for the origin of pages that come from the device's files. */
export const FILE_ORIGIN = 'file:';
