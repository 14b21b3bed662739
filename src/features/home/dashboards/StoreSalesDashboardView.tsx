import { recordPageTrack } from '#/features/miniapp/pageTracks';
import { FiguresDashboard, type FiguresDashboardProps } from './FiguresDashboard';

const answers = {
  onTrackingClick: (params: Record<string, unknown>) => recordPageTrack('click', params),
  onTrackingPV: (params: Record<string, unknown>) => recordPageTrack('pv', params),
};

/** The data tab of a franchise store, whose page also records what is done in it. */
export default function StoreSalesDashboardView(props: FiguresDashboardProps) {
  return <FiguresDashboard {...props} name="StoreSalesDashboard" answers={answers} />;
}
