import { Actions, isRoute } from './Actions';
import { getHomeRoute } from './edition';

const WORKBENCH = 'Workbenche';

/** The workbench when it is open, else the home of the current edition. */
export const openHome = () => (isRoute(WORKBENCH) && Actions.has(WORKBENCH) ? WORKBENCH : getHomeRoute());
