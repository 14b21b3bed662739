import { defineFeature } from '#/shell/feature';
import { appUpgrade } from './appUpgradeModel';

export const updateFeature = defineFeature({ name: 'update', models: [appUpgrade] });
