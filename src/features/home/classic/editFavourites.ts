/*
 * Opens the `EditHome` route, where `openMenu` leads for the add tile.
 */
import { Actions } from '#/shell/Actions';

export const editFavourites = (): void => Actions.push({ routeName: 'EditHome' });
