interface MiniAppTarget {
  uuid: string;
  path?: string;
  uriParams?: Record<string, unknown>;
  /** A `ma_from_page_enum` value. */
  fromPage?: string;
}

/**
 * What the foundation has to ask of features. Each is filled by its feature when it starts;
 * until then the answer is "nothing there".
 */
interface Links {
  /** Opens a mini-app; with `checkPermission` only when one of the menus grants it. */
  jumpToMiniApp: (target: MiniAppTarget, menus: readonly object[], checkPermission: boolean) => void;
}

export const links: Links = {
  jumpToMiniApp: () => undefined,
};
