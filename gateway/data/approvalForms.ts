/** What an approver reads before deciding. */
export interface ApprovalForm {
  /**
   * A name ready to show, not a pin to look somebody up by.
   */
  applicant: string;
  /**
   * Free text that may hold facts the fields lack, such as the 180 days a sample has been on
   * display.
   */
  reason: string;
  /**
   * Shown in this order. Values are finished text with currency and unit, so nothing is calculated
   * from them: in orderPrice, 12680 less 11980 has to match the 700 written beside it.
   */
  fields: ReadonlyArray<readonly [name: string, value: string]>;
}

/** By the kind of flow. */
export const approvalForms: Readonly<Record<string, ApprovalForm>> = {
  samplePrice: {
    applicant: '林夏',
    reason: '样机展示满 180 天，面板有轻微划痕',
    fields: [
      ['商品', '云朔云汐洗烘一体机'],
      ['原价', '¥4599.00'],
      ['申请价', '¥4139.00'],
    ],
  },
  stockTransfer: {
    applicant: '林夏',
    reason: '顾客周六到店自提，本店无现货',
    fields: [
      ['商品', '沁岚 520 升十字门冰箱'],
      ['数量', '1 台'],
      ['调出门店', '城西店'],
    ],
  },
  orderPrice: {
    applicant: '林夏',
    reason: '顾客同时购买三件，对比同城报价',
    fields: [
      ['订单金额', '¥12680.00'],
      ['申请金额', '¥11980.00'],
      ['优惠', '¥700.00'],
    ],
  },
  customerReturn: {
    applicant: '林夏',
    reason: '签收第 3 天，尺寸与橱柜不符，未安装',
    fields: [
      ['商品', '嵌入式洗碗机'],
      ['退款金额', '¥3299.00'],
      ['包装', '完整'],
    ],
  },
  clearance: {
    applicant: '林夏',
    reason: '型号已停产，换新样机',
    fields: [
      ['商品', '木澄青禾 6 升可视空气炸锅'],
      ['数量', '2 台'],
      ['出清价', '¥199.00'],
    ],
  },
  overtime: {
    applicant: '林夏',
    reason: '元旦活动备货与布置',
    fields: [
      ['日期', '周六、周日'],
      ['时长', '每天 3 小时'],
      ['人数', '4 人'],
    ],
  },
};
