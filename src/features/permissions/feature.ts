import { defineFeature } from '#/shell/feature';
import { powerInfo } from './shared/powerInfoModel';

export const permissionsFeature = defineFeature({ name: 'permissions', models: [powerInfo] });
