/*
 * Registers the message feature with the shell: its model, its pages and the push audio overlay.
 * Pages and effects come in through dynamic imports, whereas the model and the overlay are
 * imported directly.
 */
import { defineFeature, screen } from '#/shell/feature';
import { whenIdle } from '#/shell/whenIdle';
import { messageCenter } from './messageCenterModel';
import { PushAudioLayer } from './push/PushAudioLayer';

const routes = {
  FlowMessageFailPage: screen(() => import('./detail/FlowMessageFailPage')),
  MessageCenter: screen(() => import('./center/MessageCenterView')),
  MessageGroupList: screen(() => import('./group/MessageGroupListView')),
  OtherMessageDeyail: screen(() => import('./detail/OtherMessageDeyail')),
  PushSetting: screen(() => import('./push/PushSettingView')),
};

export const messageFeature = defineFeature({
  name: 'message',
  models: [messageCenter],
  routes,
  overlays: { pushAudio: PushAudioLayer },
  // The way from the login to the home leads through them.
  start: () => whenIdle(() => import('./messageCenterEffects')),
});

declare module '#/shell/feature' {
  // Taken from the routes object itself, so a page added or removed there changes the route types
  // along with it.
  interface FeatureRoutes {
    message: typeof routes;
  }
}
