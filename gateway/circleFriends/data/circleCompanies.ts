/** A company that a circle friend may work for. */
interface Company {
  enterpriseId: string;
  enterpriseCode: string;
  enterpriseName: string;
}

const names = ['安居', '和光', '万家', '青瓦', '木匠世家', '邻里', '云上', '知筑', '半山'];
const trades = ['装饰工程', '室内设计', '家具建材', '房产经纪', '物业服务'];

/** The young store of the industrial tenant has no partners yet. */
const WITHOUT = 1101;

/** The companies that work with a store. */
export function companiesOf(shopId: number | undefined): Company[] {
  if (!shopId || shopId === WITHOUT) return [];
  return trades.flatMap((trade, line) =>
    names.map((name, at) => {
      const number = `${shopId}${String(line * names.length + at + 1).padStart(3, '0')}`;
      return { enterpriseId: number, enterpriseCode: `QY${number}`, enterpriseName: `${name}${trade}有限公司` };
    }),
  );
}
