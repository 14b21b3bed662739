import type { SectionProps } from '../sections';

export function ManagerDataBoard(_props: SectionProps) {
  return null;
}
