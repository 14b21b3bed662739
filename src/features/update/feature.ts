/*
 * Hands the update feature to the shell: its model, its `upgrade` overlay and the function that
 * starts it.
 */
import { defineFeature } from '#/shell/feature';
import { appUpgrade } from './appUpgradeModel';
import { connectEngine } from './connectEngine';
import { UpgradeLayer } from './dialogs/UpgradeLayer';

export const updateFeature = defineFeature({
  name: 'update',
  models: [appUpgrade],
  overlays: { upgrade: UpgradeLayer },
  start: connectEngine,
});
