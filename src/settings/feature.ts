import { defineFeature } from '#/shell/feature';
import { commonModelStyles } from './commonModelStyles';

export const settingsFeature = defineFeature({ name: 'settings', models: [commonModelStyles] });
