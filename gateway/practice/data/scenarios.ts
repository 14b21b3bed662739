/** Whom the AI plays. */
interface PlayedPersona {
  personaCode: string;
  name: string;
  description: string;
  /** 1: a customer, 2: a trainer. */
  category: 1 | 2;
}

/** What the AI wants to know, and the words of an answer that satisfies it. */
type Question = readonly [asks: string, about: string];

/**
 * The script of one talk. Questions are asked in their order, one for each turn, and the farewell
 * follows the answer to the last.
 */
export interface PlayedScenario {
  scenarioCode: string;
  scenarioName: string;
  /** 1: a talk before the camera, 2: steps on the phone. */
  sceneType: 1 | 2;
  background: string;
  /**
   * May be empty. When there is exactly one, an exam item names it as the persona to use.
   */
  personas: readonly PlayedPersona[];
  /**
   * The second text of each pair becomes a regular expression, so '|' separates alternatives and
   * any one of them is enough: '升|容量|大' accepts an answer with 容量 in it.
   */
  questions: readonly Question[];
  farewell: string;
  /** Only for those who lead a store. */
  isForLeaders?: boolean;
}

const thrifty: PlayedPersona = {
  personaCode: 'P101',
  name: '精打细算的王阿姨',
  description: '退休教师，货比三家，最在意价格和耗电',
  category: 1,
};
/**
 * Shared by SC1001 and SC1002, so a change here shows in both.
 */
const hurried: PlayedPersona = {
  personaCode: 'P102',
  name: '赶时间的陈先生',
  description: '新房刚装修好，想今天就定下来，讨厌绕弯子',
  category: 1,
};
const trainer: PlayedPersona = {
  personaCode: 'P201',
  name: '培训师沈老师',
  description: '逐条提问，检查卖点是否讲清楚',
  category: 2,
};

/**
 * Sessions and exam papers refer to these by `scenarioCode`; a renamed code leaves them without a
 * scenario.
 */
export const scenarios: readonly PlayedScenario[] = [
  {
    scenarioCode: 'SC1001',
    scenarioName: '为三口之家挑选冰箱',
    sceneType: 1,
    background: '周末下午，顾客在十字门冰箱前停了下来。请了解需求，推荐合适的容量，并说明优惠。',
    personas: [thrifty, hurried],
    questions: [
      ['你好，我想看看冰箱，家里三口人，多大的合适？', '升|容量|大'],
      ['一天要用多少电？我听说大冰箱很费电。', '度|电|一级|变频'],
      ['能再便宜一点吗？', '优惠|减|补贴|会员|券'],
    ],
    farewell: '讲得很清楚，那就定这一款吧，谢谢！',
  },
  {
    scenarioCode: 'SC1002',
    scenarioName: '推荐空调并约好安装',
    sceneType: 1,
    background: '顾客要为 20 平方米的客厅买空调，下周入住。请确认匹数，并约好送货和安装时间。',
    personas: [hurried],
    questions: [
      ['客厅二十平，买几匹的空调？', '匹'],
      ['下周三以前能装好吗？', '装|送|天|周'],
      ['安装还要另外收钱吗？', '免费|收费|元|材料'],
    ],
    farewell: '可以，就按你说的时间来装。',
  },
  {
    scenarioCode: 'SC1003',
    scenarioName: '介绍洗衣机以旧换新',
    sceneType: 1,
    background: '顾客的旧洗衣机用了十二年。请说明旧机怎么估价、怎么上门回收。',
    personas: [],
    questions: [
      ['我家旧洗衣机还能用，能抵多少钱？', '估价|抵|元|补贴'],
      ['旧的谁来搬走？', '上门|回收|搬|师傅'],
      ['新洗衣机洗羽绒服行吗？', '羽绒|公斤|程序|可以'],
    ],
    farewell: '好的，那帮我登记以旧换新吧。',
  },
  {
    scenarioCode: 'SC1004',
    scenarioName: '在 Selvo 中查找商品并分享',
    sceneType: 2,
    background: '请在手机上搜索一款冰箱，打开商品详情，再把它分享给顾客。整个过程会录屏。',
    personas: [],
    questions: [],
    farewell: '',
  },
  {
    scenarioCode: 'SC1005',
    scenarioName: '安抚等了很久的顾客',
    sceneType: 1,
    background: '送货晚了两天，顾客到店里来讨说法。请先安抚情绪，再给出解决办法。',
    personas: [trainer],
    questions: [
      ['说好周一送到，今天都周三了，你们怎么回事？', '抱歉|对不起|不好意思'],
      ['那到底什么时候能送到？', '今天|明天|点|马上'],
    ],
    farewell: '行，这次我就再等一等。',
    isForLeaders: true,
  },
];

/**
 * Gives undefined for an unknown code, which callers have to handle.
 */
export const scenarioOf = (code: unknown): PlayedScenario | undefined =>
  scenarios.find(({ scenarioCode }) => scenarioCode === code);

/** What the AI thinks of an answer. */
export const reactions = { satisfied: '好的，我明白了。', doubtful: '嗯，我还是不太放心。' } as const;
/**
 * Sent once no question is left, even if some answers were met with doubt.
 */
export const allAnswered = '顾客的问题都得到了答复';
