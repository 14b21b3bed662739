import { PICTURES } from '../../product/data/goods';

/** Work at the customer's home, sold with its appliances. */
export interface HomeService {
  productCode: string;
  productName: string;
  mainImage: string;
  /** Null: nobody has worked out a price yet. */
  price: number | null;
  /** The kind of goods that it belongs to. */
  category: string;
}

const service = (
  productCode: string,
  category: string,
  productName: string,
  price: number | null,
  mainImage = 'service-install.svg',
): HomeService => ({ productCode, productName, mainImage: PICTURES + mainImage, price, category });

const CLEANING = 'service-clean.svg';

/** All that smart comfort offers. */
export const homeServices: readonly HomeService[] = [
  service('QS1001', '1104', '空调深度清洗', 129, CLEANING),
  service('QS1002', '1101', '洗衣机拆洗', 149, CLEANING),
  service('QS1003', '1104', '旧机拆除', 80),
  service('QS1101', '1104', '中央空调方案设计', 600),
  service('QS1102', '1104', '中央空调安装（含铜管 8 米）', 2880),
  service('QS1103', '1104', '空调移机', 260),
  service('QS1104', '1104', '外机支架加固', 180),
  service('QS1105', '1104', '全屋风管改造', null),
  service('QS1201', '1105', '热水器安装', 200),
  service('QS1202', '1105', '热水循环管路改造', 980),
  service('QS1301', '1307', '前置过滤器安装', 320),
  service('QS1302', '1307', '全屋净水方案设计', 500),
  service('QS1401', '1102', '嵌入式冰箱柜体改造', 680),
  service('QS1402', '1201', '厨房电路检测', 99),
  service('QS1501', '1304', '新风系统安装', 1980),
  service('QS1502', '1304', '新风管道清洗', 360, CLEANING),
];

export const homeServiceBy = (productCode: unknown): HomeService | undefined =>
  homeServices.find((one) => one.productCode === String(productCode));
