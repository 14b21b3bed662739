import { Favourites } from './Favourites';
import { HomeBanner } from './HomeBanner';
import { MenuGroups, type ModeProps } from './MenuGroups';

/** Everything at a glance: five menus to a row. */
export const DefaultMode = ({ sections, onPress, onReload }: ModeProps) => (
  <>
    <HomeBanner style={{ marginTop: 8 }} />
    <Favourites onPress={onPress} onReload={onReload} />
    <MenuGroups sections={sections} onPress={onPress} />
  </>
);
