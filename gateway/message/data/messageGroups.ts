/**
 * Holds the topics under which messages are shown, and draws their icons as SVG data URLs that
 * need no request. The shape is encoded as a whole, because the # of a colour would otherwise end
 * the URL. The kinds listed in each group are also the source of the MessageKind type, so a kind
 * added there is known to the types at once.
 */
const svg = (shape: string, color: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" fill="none" stroke="${color}" stroke-width="1.75" stroke-linecap="round" stroke-linejoin="round">${shape}</svg>`,
  )}`;

const icons = (shape: string) => ({
  // Both are seen on light and dark grounds.
  iconUrlSelected: svg(shape, '#E1240B'),
  iconUrlUnselected: svg(shape, '#848383'),
});

/** The topics of messages, each with its kinds by their codes. */
export const messageGroups = [
  {
    groupCode: '02',
    groupName: '订单',
    kinds: {
      rapid_delivery_notice: '速送提醒',
      order_placed: '新订单',
      order_paid: '付款',
      order_picked: '提货',
    },
    ...icons(
      '<path d="M11 21.73a2 2 0 0 0 2 0l7-4A2 2 0 0 0 21 16V8a2 2 0 0 0-1-1.73l-7-4a2 2 0 0 0-2 0l-7 4A2 2 0 0 0 3 8v8a2 2 0 0 0 1 1.73zM12 22V12M3.29 7 12 12l8.71-5M7.5 4.27l9 5.15"/>',
    ),
  },
  {
    groupCode: '01',
    groupName: '审批',
    kinds: { approval_notice: '审批申请', approval_refused: '被驳回', qy_update_notify: '圈友升级' },
    ...icons(
      '<path d="M14 13V8.5C14 7 15 7 15 5a3 3 0 0 0-6 0c0 2 1 2 1 3.5V13M20 15.5a2.5 2.5 0 0 0-2.5-2.5h-11A2.5 2.5 0 0 0 4 15.5V17a1 1 0 0 0 1 1h14a1 1 0 0 0 1-1zM5 22h14"/>',
    ),
  },
  {
    groupCode: '03',
    groupName: '服务',
    kinds: {
      service_potential_notice: '顾客跟进',
      service_form_notice: '服务单',
      precategory_notify: '前置品类',
      smart_comfort_notice: '舒适家',
    },
    ...icons(
      '<path d="M3 11h3a2 2 0 0 1 2 2v3a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2zm0 0a9 9 0 1 1 18 0m0 0v5a2 2 0 0 1-2 2h-1a2 2 0 0 1-2-2v-3a2 2 0 0 1 2-2zM21 16v2a4 4 0 0 1-4 4h-5"/>',
    ),
  },
  {
    groupCode: '04',
    groupName: '公告',
    kinds: { store_notice: '门店公告', growth_notice: '学习与目标' },
    ...icons(
      '<path d="M11 6a13 13 0 0 0 8.4-2.8A1 1 0 0 1 21 4v12a1 1 0 0 1-1.6.8A13 13 0 0 0 11 14H5a2 2 0 0 1-2-2V8a2 2 0 0 1 2-2zM6 14a12 12 0 0 0 2.4 7.2 2 2 0 0 0 3.2-2.4A8 8 0 0 1 10 14M8 6v8"/>',
    ),
  },
] as const;

/**
 * Spreads over the union of groups one by one. A plain keyof on the union would give only the
 * codes that all groups share, and they share none.
 */
type KindsOf<T> = T extends { kinds: infer K } ? keyof K : never;
/** What a message is about. */
export type MessageKind = KindsOf<(typeof messageGroups)[number]>;

/**
 * Undefined for a kind that no group lists. Object.hasOwn leaves out inherited names, so
 * 'toString' finds no group either.
 */
export const groupOf = (kind: string) => messageGroups.find(({ kinds }) => Object.hasOwn(kinds, kind));
