import { defineModel, later } from '#/shell/store';

/** A part of an event page. */
export interface PageComponent {
  type?: string;
  /** JSON text. */
  dataConfig?: string;
}

export interface EventPage {
  componentList?: readonly PageComponent[];
}

interface PageAssistantState {
  pageAssistantData: EventPage;
  /** Of the page that it is, or will be once it has come. */
  code?: string;
}

const state: PageAssistantState = { pageAssistantData: {} };

/** The event page of the current edition, which the home's banner shows. */
export const pageAssistant = defineModel({
  namespace: 'PageAssistant',
  state,
  effects: later(() => import('./pageAssistantEffects')),
  reducers: {
    setPageAssistantData: (
      _state: PageAssistantState,
      { pageAssistantData, code }: PageAssistantState,
    ): PageAssistantState => ({ pageAssistantData, code }),
    resetState: (): PageAssistantState => state,
  },
});

declare module '#/shell/store' {
  interface Models {
    PageAssistant: typeof pageAssistant;
  }
}
