/*
 * Registers the permissions feature with `powerInfo` as its one model.
 */
import { defineFeature } from '#/shell/feature';
import { powerInfo } from './powerInfoModel';

export const permissionsFeature = defineFeature({ name: 'permissions', models: [powerInfo] });
