/*
 * Offers short lessons: the first page lists their names, and the second shows the one chosen.
 * Both read the same array, and the id in a link is the position in it, so reordering the lessons
 * changes what an existing link opens.
 */
import { say, type WebPage } from './page';

const lessons = [
  {
    name: say('洗烘套装怎么选', '洗烘套裝怎樣選', 'Choosing a washer and dryer'),
    text: say(
      '先量阳台，再问每周洗几次、有没有羊毛和羽绒，最后看能否叠放。',
      '先量度空間，再問每星期洗多少次、有沒有羊毛和羽絨，最後看可否疊放。',
      'Measure the place first. Then ask how often they wash, and whether there is wool or down. Last, see whether the two can be stacked.',
    ),
  },
  {
    name: say('冰箱预留尺寸', '雪櫃預留尺寸', 'Room for a fridge'),
    text: say(
      '两侧各留 2 厘米，背后留 5 厘米，门能开到 90 度以上。',
      '兩側各留 2 厘米，背後留 5 厘米，門可打開 90 度以上。',
      'Leave 2 cm at both sides and 5 cm behind. The door must open by more than 90 degrees.',
    ),
  },
];

/** Teaches staff. It talks with the application by addresses that no browser knows. */
export const learningPages = {
  'growth/secondHome': () => `
    <section class="card">
      <h2>${say('今天学什么', '今日學甚麼', 'For today')}</h2>
      <p id="learner" class="note"></p>
      ${lessons.map(({ name }, at) => `<a href="/gateway/pages/growth/lesson?id=${at}">${name}</a>`).join('')}
      <button id="leave">${say('完成学习', '完成學習', 'Done for today')}</button>
    </section>
    <script src="/selvo/learning.js"></script>`,
  'growth/lesson'({ query }) {
    // A missing id reads as 0 and opens the first lesson. An id beyond the list, such as 2, or one
    // that isn't a number finds nothing, and the answer is 404.
    const lesson = lessons[Number(query.get('id'))];
    return lesson && `<section class="card"><h1>${lesson.name}</h1><p>${lesson.text}</p></section>`;
  },
} satisfies Record<string, WebPage>;
