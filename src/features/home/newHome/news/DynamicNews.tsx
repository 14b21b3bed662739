import type { SectionProps } from '../sections';

export function DynamicNewsConnected(_props: SectionProps) {
  return null;
}
