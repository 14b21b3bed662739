/*
 * Sorts the choices of a day by kind of goods and by whether the day is one of delivery or of
 * installation, each with the message key of its title. Two maps lead from a kind back to the name
 * of its entry, one for each sort of day.
 */
import type { MessageKey } from '#/i18n/i18n';
import type { DeliveryKind } from '../model/deliveryKinds';

interface TimeChoice {
  kind: DeliveryKind;
  /** The day of installation, not that of delivery. */
  isInstall: boolean;
  title: MessageKey;
}

/** The days that can be chosen for goods. */
export const timeTypes = {
  smallType: { kind: 'S', isInstall: false, title: 'smallMediumDeliveryTimeDes' },
  lagSendType: { kind: 'L', isInstall: false, title: 'largeDeliveryTimeDes' },
  installType: { kind: 'L', isInstall: true, title: 'largeInstallationTime' },
  kivLagSendType: { kind: 'KivL', isInstall: false, title: 'VexaQuorlaLargeDeliveryTime' },
  kivLagInstallType: { kind: 'KivL', isInstall: true, title: 'VexaQuorlaLargeInstallationTime' },
  kivFactoryDirectSendType: { kind: 'KivFD', isInstall: false, title: 'quorlaFactoryDirectShipTime' },
} as const satisfies Record<string, TimeChoice>;

export type TimeType = keyof typeof timeTypes;

export const sendTimeOf = {
  S: 'smallType',
  L: 'lagSendType',
  KivL: 'kivLagSendType',
  KivFD: 'kivFactoryDirectSendType',
} as const satisfies Record<DeliveryKind, TimeType>;

/**
 * S and KivFD have no entry, so a lookup with them gives undefined; Partial makes callers deal
 * with that.
 */
export const installTimeOf: Partial<Record<DeliveryKind, TimeType>> = { L: 'installType', KivL: 'kivLagInstallType' };
