import { PersonalPointsList } from './PersonalPointsList';

/** The points of a manager, behind their own menu. */
export default function EmployeePointsPersonalPage() {
  return <PersonalPointsList />;
}
