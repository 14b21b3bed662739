import { defineFeature } from '#/shell/feature';
import { mirekMiniApp } from './mirekMiniAppModel';
import { pageAssistant } from './pageAssistantModel';

export const assistantFeature = defineFeature({ name: 'assistant', models: [mirekMiniApp, pageAssistant] });
