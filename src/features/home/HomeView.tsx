import { isNewHomeEnabled } from '#/shell/edition';
import { NewHome } from './newHome/NewHomeView';
import { PlainHomeView } from './PlainHomeView';

/** The home of the account: the configurable one, or that of its edition. */
export default function HomeView() {
  return isNewHomeEnabled() ? <NewHome /> : <PlainHomeView />;
}
