import type { MenuItem } from '#/features/permissions/powerInfoModel';

const ADD = 'add';

/** The tile behind the favourites, which leads to more of them. */
export const addTile = (powerName: string, more: Partial<MenuItem>): MenuItem => ({
  id: ADD,
  powerId: ADD,
  moduleCode: ADD,
  parentPower: '',
  powerName,
  displayPowerName: powerName,
  ...more,
});

export const isAddTile = (menu: MenuItem): boolean => menu.id === ADD;
