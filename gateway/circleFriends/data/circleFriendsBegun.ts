import { demoStart } from '../../core/demoStart';
import { hongKong } from '../../core/words/hongKong';
import { customers } from '../../customer/data/customers';
import { dice } from '../../product/data/goods';
import { staff } from '../../session/data/staff';

/** Somebody who sends customers to a store. */
export interface CircleFriend {
  qyId: string;
  qyPin: string;
  name: string;
  /** The first letter of the name as it is spoken; none where it begins otherwise. */
  letter: string;
  phone: string;
  /** Of `industries`, and the company: known since the upgrade. */
  industry?: string;
  company?: string;
  tenant: string;
  shopId: number;
  /** Pins of the staff who look after the friend, and who have won the friend for the circle. */
  servicer: string;
  recommender: string;
  /** "YYYY-MM-DD HH:mm:ss", as all times. */
  registeredAt: string;
  upgradedAt?: string;
  lastLoginAt?: string;
  /** -1 has never begun, 0 rests, 1 is about. */
  activity: -1 | 0 | 1;
  /** Customers whom the friend has sent; nobody else in the care of the same staff has sent them. */
  customerPins: readonly string[];
}

/** What friends do for a living. */
export const industries = [
  { id: '1', industryName: '装修公司' },
  { id: '2', industryName: '室内设计' },
  { id: '3', industryName: '家具建材' },
  { id: '4', industryName: '房产中介' },
  { id: '5', industryName: '物业服务' },
  { id: '6', industryName: '社区团购' },
] as const;

/** Family names behind their first letter. */
const surnames = [
  ...'A安艾 B白包毕 C陈程曹 D邓丁董 E鄂 F方冯范 G高郭顾 H何韩黄 J江蒋金 K孔康 L林刘李 M马孟毛'.split(' '),
  ...'N宁倪 O欧 P潘彭 Q秦钱邱 R任阮 S孙宋沈 T唐陶田 W王吴汪 X徐许谢 Y杨叶于 Z张赵周'.split(' '),
];
const families = surnames.flatMap(([letter = '', ...names]) => names.map((name) => ({ letter, name })));
const given = [
  ...'晓彤 静怡 磊 敏 思远 婷 俊杰 倩 浩然 雪梅 伟 丽华 强 燕 子墨 嘉宁 志明 春燕 海涛 秀英 建国'.split(' '),
  ...'小满 雨桐 立新 佳琪 国栋 晨曦 文博 玉兰 少华 一鸣 月华 青松 若溪 长庚 云帆 知夏 北辰 南星 景行 向阳'.split(' '),
];

/** Family names that stay as they are in Hong Kong, though the same characters are written otherwise in words. */
const unchanged = '范于';

function nameIn(tenant: string, family: string, first: string): string {
  if (tenant !== 'T4') return family + first;
  return (unchanged.includes(family) ? family : hongKong(family)) + hongKong(first);
}

/** Shops that go by a number or a Latin name stand at the end. */
const withoutLetter = '365 家装工作室';
const companies = ['安居装饰', '木匠世家', '和光设计', '万家置业', '邻里优选', '青瓦物业'];

const USUAL = 50;
const MANY = 2000;
/** Has been winning friends for many years. */
const BUSY = 'zhou_yuan';
const TIME = 'YYYY-MM-DD HH:mm:ss';

/** How many customers the first friends have sent. All others have sent none so far. */
const sent = [5, 3, 2, 1];

function customersOf(at: number, tenant: string): string[] {
  const here = customers.filter(({ areaCode }) => (areaCode === '0852') === (tenant === 'T4'));
  const first = sent.slice(0, at).reduce((sum, count) => sum + count, 0);
  return here.slice(first, first + (sent[at] ?? 0)).map(({ pin }) => pin);
}

/** For everybody in a store: those whom they have won. Colleagues look after every fifth. */
export function begunFriends(): Map<string, CircleFriend> {
  const all = staff.flatMap(({ pin, posts }, person) =>
    posts.flatMap(({ tenantId: tenant, shopId }) => {
      if (!shopId) return [];
      const colleagues = staff.filter((one) => one.pin !== pin && one.posts.some((post) => post.shopId === shopId));
      return Array.from({ length: pin === BUSY ? MANY : USUAL }, (_, at): CircleFriend => {
        const place = at + person * 7;
        const family = families[place % families.length];
        const turn = Math.floor(place / families.length);
        const name = nameIn(tenant, family?.name ?? '', given[(turn * 7 + place * 3) % given.length] ?? '');
        const hasLetter = at !== USUAL - 1;
        const number = `${shopId}${String(person).padStart(2, '0')}${String(at).padStart(4, '0')}`;
        const isOld = at % 3 > 0;
        const activity = at < sent.length || at % 7 === 3 ? 1 : at % 4 ? 0 : -1;
        const registered = demoStart()
          .startOf('day')
          .subtract(40 + (at % 700), 'day')
          .add(9 * 60 + dice(600, at, person), 'minute');
        return {
          qyId: number,
          qyPin: `qy_${number}`,
          tenant,
          shopId,
          activity,
          recommender: pin,
          name: hasLetter ? name : withoutLetter,
          letter: hasLetter ? (family?.letter ?? '') : '',
          phone:
            tenant === 'T4'
              ? `6123${String(4000 + at)}`
              : `137${String(person).padStart(4, '0')}${String(at).padStart(4, '0')}`,
          servicer: (at % 5 === 4 && colleagues[at % colleagues.length]?.pin) || pin,
          registeredAt: registered.format(TIME),
          ...(isOld && {
            industry: industries[(at + turn) % industries.length]?.industryName,
            company: companies[(at + turn) % companies.length],
            upgradedAt: registered.add(12, 'day').format(TIME),
          }),
          ...(activity >= 0 && {
            lastLoginAt: demoStart()
              .subtract(activity ? 1 : 31 + (at % 60), 'day')
              .format(TIME),
          }),
          customerPins: customersOf(at, tenant),
        };
      });
    }),
  );
  return new Map(all.map((friend) => [friend.qyId, friend]));
}
