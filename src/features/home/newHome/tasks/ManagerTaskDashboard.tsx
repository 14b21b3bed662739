import type { SectionProps } from '../sections';

export function ManagerTaskDashboard(_props: SectionProps) {
  return null;
}
