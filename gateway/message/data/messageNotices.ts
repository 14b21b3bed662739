/*
 * Lists the company's notices as plain data, which messagesOf turns into messages for a reader.
 * The ago of each becomes a time counted back from the start: with a start at 12:00, 95 gives
 * 10:25. Somebody who has marked nothing yet finds those of 26 hours and older already read, so
 * the list begins with both read and unread ones. Its order doesn't matter, as messages are sorted
 * later.
 */
import type { MessageJump } from '#/features/message/push/jump';
import { webApps } from '#/shell/config/hosts';
import { front_category_uuid, growth_center_ma_uuid, kiv_salesTarget_qz_uuid } from '#/shell/miniApps';
import type { Role } from '../../session/data/staff';
import type { MessageKind } from './messageGroups';

/**
 * Both roles and ago are dropped before a notice reaches a reader.
 */
interface Notice {
  /**
   * Read marks are kept by id, so it must differ from the ids of all other messages and stay the
   * same.
   */
  id: string;
  kind: MessageKind;
  title: string;
  content: string;
  /**
   * A target with a menu behind it also hides the notice from those who can't reach that menu,
   * even when their role fits.
   */
  jump?: MessageJump;
  /** So many minutes before the gateway started. */
  ago: number;
  /** Who gets it; everybody, unless told otherwise. */
  roles?: readonly Role[];
}

/** What the company tells its staff, with every kind of target that a message may have. */
export const notices: readonly Notice[] = [
  {
    id: '900001',
    kind: 'store_notice',
    title: '元旦营业时间调整',
    content: '12 月 31 日营业至 22:00，1 月 1 日 10:00 开门。请按排班表到岗，交接班时核对备用金。',
    ago: 95,
  },
  {
    id: '900002',
    kind: 'growth_notice',
    title: '本月销售目标已更新',
    content: '点击查看本月目标与完成进度',
    jump: { jumpType: 'ostra', uuid: kiv_salesTarget_qz_uuid },
    ago: 160,
  },
  {
    id: '900003',
    kind: 'growth_notice',
    title: '新课程：冰箱与洗衣机的进门尺寸',
    content: '送货前量好三处，避免进不了门',
    jump: { jumpType: 'ostraDialog', uuid: growth_center_ma_uuid },
    ago: 60 * 27,
  },
  {
    id: '900004',
    kind: 'service_form_notice',
    title: '安装已约好',
    content: '师傅将按约定时间上门，请提前联系顾客，确认水电和安装位置。',
    jump: { jumpType: 'h5', targetUrl: encodeURIComponent(webApps.selfService), targetUrlDecode: true },
    ago: 45,
    roles: ['guide', 'manager', 'shopkeeper'],
  },
  {
    id: '900005',
    kind: 'precategory_notify',
    title: '前置品类到店提醒',
    content: '预约看空调的顾客将于今天下午到店，请提前准备方案',
    jump: {
      jumpType: 'h5',
      uuid: front_category_uuid,
      targetUrl: encodeURIComponent(webApps.frontCategory),
      targetUrlDecode: true,
    },
    ago: 130,
    roles: ['guide', 'manager', 'shopkeeper'],
  },
  {
    id: '900006',
    kind: 'smart_comfort_notice',
    title: '舒适家合同待确认',
    content: '顾客已签字，请核对合同金额与施工日期',
    jump: { jumpType: 'smartComfortApp', pageRoute: 'SmartComfortHome', salesScene: 'contractSales' },
    ago: 60 * 25,
    roles: ['guide', 'manager'],
  },
  {
    id: '900008',
    kind: 'smart_comfort_notice',
    title: '岑阳更改了安装需求',
    content: '顾客希望增加服务，请核对快速开单的购物车',
    jump: {
      jumpType: 'smartComfortApp',
      selvoMenuRouter: 'SmartComfortHome',
      pageRoute: 'ProductCartForQuick',
      salesScene: 'quickSales',
      currentCpin: 'cen_yang',
    },
    ago: 60 * 26,
    roles: ['guide'],
  },
  {
    id: '900007',
    kind: 'store_notice',
    title: '样机价签核对',
    content: '本周五前逐台核对样机价签，价格不一致的当天更换。',
    ago: 60 * 50,
  },
];
