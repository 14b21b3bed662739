/*
 * Derives the device flags from a single client type and writes them into the shared `Global` in
 * one go, so a later call with another type replaces the earlier flags together.
 */
import { ClientTypeEnum } from './clientType';
import { showVersionMap } from './config';
import { Global } from './Global';

/** Writes the kind of device, and what follows from it, into `Global`. */
export function setClientType(clientType: ClientTypeEnum): void {
  // Both flags below use it: for pad2, `isScenarizationClient` and `isPadOrLargeScreenClient` are
  // true.
  const isScenarizationClient = clientType === ClientTypeEnum.pad2 || clientType === ClientTypeEnum.largeScreen;
  Object.assign(Global, {
    clientType,
    isPosDevice: clientType === ClientTypeEnum.pos,
    isScenarizationClient,
    isPadOrLargeScreenClient: clientType === ClientTypeEnum.pad || isScenarizationClient,
    isPhoneOrPosClient: clientType === ClientTypeEnum.phone || clientType === ClientTypeEnum.pos,
    showVersion: showVersionMap[clientType],
  } satisfies Partial<typeof Global>);
}
