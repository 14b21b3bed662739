/*
 * Shows the message card and the banner, and spreads the menu groups over one or two columns
 * depending on the width. Favourites have no place here, so 'tools' isn't among the parts that are
 * loaded. If there are no menus at all, a picture with a text stands below the columns, while
 * messages and banner remain.
 */
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { HomeBanner } from '../classic/HomeBanner';
import { MenuGroups } from '../classic/MenuGroups';
import { openMenu } from '../classic/openMenu';
import { NewMessages } from '../MessageCard';
import { inColumns, useMenuSections } from '../menuSections';
import { ShopkeeperBanner } from './banners';
import { Columns, EditionFrame } from './EditionFrame';
import { useEditionHome } from './useEditionHome';

/** Messages and banner are as high as so many rows of menus. */
const ROWS_ABOVE = 3;

/** The home of whoever owns the store: everything that can be done in it. */
export default function ShopkeeperHomeView() {
  const s = useStyles();
  const home = useEditionHome('ShopkeeperHomeView', ['figures', 'weather']);
  const isWide = useColumns() > 1;
  // The left column starts with 3 rows already taken by messages and banner, the right one with 0,
  // so the groups can be balanced against what stands above them. On a narrow screen only [3] is
  // passed; the empty defaults cover a column that isn't returned.
  const [first = [], second = []] = inColumns(useMenuSections(), 5, isWide ? [ROWS_ABOVE, 0] : [ROWS_ABOVE]);
  // Both columns have to count: groups may stand in just one of them.
  const isEmpty = first.length + second.length === 0;
  return (
    <EditionFrame hasFixedHead refreshing={home.refreshing} onRefresh={home.refresh}>
      <Columns
        left={
          <>
            <NewMessages unreadMessageNotice={home.unreadMessageNotice} isWaiting={home.isWaiting} />
            <HomeBanner bannerImg={ShopkeeperBanner} style={s.banner} />
            {first.length > 0 && <MenuGroups sections={first} style={s.menus} onPress={openMenu} />}
          </>
        }
        right={second.length > 0 && <MenuGroups sections={second} style={[s.menus, s.top]} onPress={openMenu} />}
      />
      {isEmpty && <ListEmptyImage type={ListEmptyImage.ImgType[2]} text={t('homeNoMenus')} />}
    </EditionFrame>
  );
}

const useStyles = makeStyles(() => ({
  banner: { marginTop: 8 },
  menus: { marginHorizontal: 12 },
  /** Level with the message card beside it. */
  top: { marginTop: 16 },
}));
