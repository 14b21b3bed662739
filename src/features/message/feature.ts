import { defineFeature } from '#/shell/feature';
import { messageCenter } from './messageCenterModel';

export const messageFeature = defineFeature({ name: 'message', models: [messageCenter] });
