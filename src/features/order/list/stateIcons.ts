/*
 * Gives each look of a state its icon, by the name that `StateChip` looks up. The record type
 * demands all names, so a new one without an icon doesn't compile.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import Clock from 'lucide-react-native/icons/clock';
import Package from 'lucide-react-native/icons/package';
import PackageOpen from 'lucide-react-native/icons/package-open';
import type { PictureSource } from '#/components/images/Picture';
import type { StateLook } from '../rules/orderStates';

export const stateIcons: Readonly<Record<StateLook['icon'], PictureSource>> = {
  pending: Clock,
  toShip: Package,
  onWay: PackageOpen,
  done: CircleCheck,
  cancelled: CircleX,
};
