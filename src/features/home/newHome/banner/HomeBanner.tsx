import type { SectionProps } from '../sections';

export function HomeBanner(_props: SectionProps) {
  return null;
}
