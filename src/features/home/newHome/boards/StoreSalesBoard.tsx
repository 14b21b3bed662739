import type { SectionProps } from '../sections';

export function StoreSalesBoard(_props: SectionProps) {
  return null;
}
