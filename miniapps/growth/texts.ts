/*
 * Holds the ids of the lessons and the learning pages' wordings in simplified Chinese, traditional
 * Chinese and English. The ids tie the two together: the list uses an id as the key of a lesson's
 * title, and the lesson page adds "Detail" to it for the text below.
 */
import { wording } from '../kit/texts';

/**
 * The order here is the order on the page, and the first one is shown for an unknown id. A new
 * lesson needs both a title and a "Detail" wording. The ids are also what is kept as done, so a
 * renamed lesson no longer matches its saved mark, while the old id still counts towards the
 * progress. None may contain a comma, which separates them when saved.
 */
export const lessons = ['greet', 'ask', 'measure', 'install', 'follow'] as const;

export const text = wording({
  title: ['成长中心', '成長中心', 'Learning'],
  progress: ['已学 {0} / {1} 节', '已學 {0} / {1} 節', '{0} of {1} lessons done'],
  learned: ['已学', '已學', 'Done'],
  finish: ['学完了', '已學完', 'Mark as done'],
  again: ['重新学习', '重新學習', 'Learn again'],
  reading: ['资料', '資料', 'To read'],
  handbook: ['Selvo 使用手册', 'Selvo 使用手冊', 'Selvo handbook'],
  recycling: ['旧机回收', '舊機回收', 'Old appliance pickup'],
  greet: ['开场：三句话认识顾客', '開場：三句說話認識顧客', 'Opening: know the customer in three sentences'],
  ask: ['问需求：家里几口人、多大面积', '了解需要：家中人數、單位面積', 'Needs: how many people, how large a home'],
  measure: [
    '量尺寸：冰箱与洗衣机的进门尺寸',
    '度尺寸：雪櫃與洗衣機能否入門',
    'Measuring: will the fridge pass the door?',
  ],
  install: [
    '讲安装：空调打孔与外机位置',
    '講安裝：冷氣機開孔與室外機位置',
    'Installation: wall holes and outdoor units',
  ],
  follow: ['回访：送货后第三天的电话', '跟進：送貨後第三日致電', 'Follow-up: the call on the third day'],
  greetDetail: [
    '先问候，再问今天想看什么，最后问家里现在用的是哪一台。三句话之后，再开始介绍。',
    '先打招呼，再問今日想看甚麼，最後問家中現時用哪一部。三句說話之後才開始介紹。',
    'Greet, ask what they came to see, then ask what they use at home. Only then start to present.',
  ],
  askDetail: [
    '人数决定容量，面积决定匹数，作息决定噪音要求。把答案记在顾客的意向里。',
    '人數決定容量，面積決定匹數，作息決定噪音要求。把答案記在顧客的心水清單。',
    'People decide capacity, space decides power, habits decide how quiet it must be. Note the answers.',
  ],
  measureDetail: [
    '量三处：入户门、电梯、摆放位置。机身两侧各留 2 厘米，背后留 5 厘米。',
    '度三處：大門、升降機、擺放位置。機身兩側各留 2 厘米，背後留 5 厘米。',
    'Measure three places: front door, lift, final spot. Leave 2 cm at each side and 5 cm behind.',
  ],
  installDetail: [
    '先看墙体能不能打孔，再看外机有没有支架位置。高空作业要提前预约。',
    '先看牆身能否開孔，再看室外機有沒有支架位置。高空工作須提早預約。',
    'Check whether the wall can be drilled and where the outdoor unit goes. Work at height needs booking.',
  ],
  followDetail: [
    '问三件事：安装顺利吗、会用了吗、还有什么需要。有问题当天转给售后。',
    '問三件事：安裝順利嗎、懂得使用嗎、還有甚麼需要。有問題即日轉交售後。',
    'Ask three things: installation, use, further needs. Pass problems to service the same day.',
  ],
});
