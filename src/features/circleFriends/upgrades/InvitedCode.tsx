import Invitation from './Invitation';

/** The invitation in the circle's home, above its tabs. */
export default function InvitedCode() {
  return <Invitation hasBottomTabBar />;
}
