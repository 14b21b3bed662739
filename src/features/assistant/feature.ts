import { defineFeature } from '#/shell/feature';
import { pageAssistant } from './pageAssistantModel';

export const assistantFeature = defineFeature({ name: 'assistant', models: [pageAssistant] });
