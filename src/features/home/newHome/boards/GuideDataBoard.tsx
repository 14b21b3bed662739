import type { SectionProps } from '../sections';

export function GuideDataBoard(_props: SectionProps) {
  return null;
}
