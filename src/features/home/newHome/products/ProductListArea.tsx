import type { SectionProps } from '../sections';

export function ProductListArea(_props: SectionProps) {
  return null;
}
