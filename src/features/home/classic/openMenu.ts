import type { MenuItem } from '#/features/permissions/powerInfoModel';
import { dispatch, getStore } from '#/shell/store';
import { homeMenuItemClick } from '../menuDispatch';
import { isAddTile } from './addTile';
import { editFavourites } from './editFavourites';

/** Opens the page of a menu, or the favourites behind the tile that adds to them. */
export async function openMenu(menu: MenuItem): Promise<void> {
  if (isAddTile(menu)) editFavourites();
  else await homeMenuItemClick(menu, { dispatch, Common: getStore().getState().Common });
}
