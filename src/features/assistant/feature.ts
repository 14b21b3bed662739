/*
 * Registers the assistant's two models, and the layers `aiEntry` and `aiAssistant` that lie over
 * the screens, as one feature.
 */
import { defineFeature } from '#/shell/feature';
import { ChatLayer } from './chat/ChatLayer';
import { EntryLayer } from './entry/EntryLayer';
import { mirekMiniApp } from './mirekMiniAppModel';
import { pageAssistant } from './pageAssistantModel';

export const assistantFeature = defineFeature({
  name: 'assistant',
  models: [mirekMiniApp, pageAssistant],
  overlays: { aiEntry: EntryLayer, aiAssistant: ChatLayer },
});
