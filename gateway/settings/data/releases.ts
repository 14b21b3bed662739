/*
 * Lists the application's versions with their dates and, where given, a summary and a manual.
 * Nothing here sorts the list, so a new version has to be put at the top. Months and days aren't
 * all padded: compared as text, '2026-9-25' would come after '2026-10-23'.
 */
import type { Release } from '#/features/settings/versions/releases';

/**
 * Gives '/selvo/manuals/3.15.0.pdf' for '3.15.0'. Versions without a manual simply leave
 * `changeLog` out.
 */
const manualOf = (version: string) => `/selvo/manuals/${version}.pdf`;

/** The application's versions, newest first. */
export const releases: readonly Release[] = [
  {
    versionNo: '3.15.0',
    releaseDate: '2026-12-18',
    summary:
      '点按通知直接打开订单或审批；厂家促销员可在「我的」中每日签到；工作台支持添加和移动常用工具；大屏可下载门店展示内容，断网时继续播放。',
    changeLog: manualOf('3.15.0'),
  },
  {
    versionNo: '3.14.0',
    releaseDate: '2026-11-20',
    summary: '订单详情新增安装照片，支持断网保存；旧机回收可在结算前预约。',
    changeLog: manualOf('3.14.0'),
  },
  { versionNo: '3.13.2', releaseDate: '2026-11-06', summary: '修复部分机型扫码后画面停留的问题。' },
  { versionNo: '3.13.0', releaseDate: '2026-10-23', summary: '支持合并付款与分次付款，收银台显示每一笔进度。' },
  { versionNo: '3.12.0', releaseDate: '2026-9-25', summary: '商品详情新增卖点摘要和门店库存。' },
  { versionNo: '3.11.1', releaseDate: '2026-9-11' },
  { versionNo: '3.11.0', releaseDate: '2026-8-28', summary: '新增寄存购物车，可在另一台设备继续开单。' },
  { versionNo: '3.10.0', releaseDate: '2026-7-31', summary: '顾客授权支持扫码和短信两种方式。' },
  { versionNo: '3.9.0', releaseDate: '2026-6-26', summary: '平板首页改版，横屏显示更多商品。' },
  { versionNo: '3.8.3', releaseDate: '2026-6-5', summary: '优化弱网下的加载速度。' },
  { versionNo: '3.8.0', releaseDate: '2026-5-22', summary: '新增收藏夹，可生成海报分享给顾客。' },
  { versionNo: '3.7.0', releaseDate: '2026-4-24', summary: '订单列表支持按配送状态筛选。' },
  { versionNo: '3.6.0', releaseDate: '2026-3-27', summary: '支持深色模式。' },
];
