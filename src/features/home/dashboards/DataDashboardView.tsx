/*
 * Passes its props on to `FiguresDashboard` and adds the screen name `DataDashboard`.
 */
import { FiguresDashboard, type FiguresDashboardProps } from './FiguresDashboard';

/** The data tab. */
export default function DataDashboardView(props: FiguresDashboardProps) {
  return <FiguresDashboard {...props} name="DataDashboard" />;
}
