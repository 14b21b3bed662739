/*
 * Lists the tenant's news and opens an article on a page of its own. The list is loaded from its
 * beginning each time, as long as `count` says. As `count` lives outside the page function, a
 * longer list is still long when the user comes back from an article.
 */
import { baseInfo } from '../kit/bridge';
import { button, empty, h, row } from '../kit/elements';
import { call } from '../kit/gateway';
import { open, refresh, show } from '../kit/page';
import { dayOf, wording } from '../kit/texts';

const text = wording({
  title: ['资讯', '資訊', 'News'],
  none: ['暂无资讯', '暫無資訊', 'No news yet'],
  more: ['查看更多', '查看更多', 'Show more'],
});

interface Article {
  code: string;
  title: string;
  beginTime: string;
}

const SIZE = 10;
let count = SIZE;

show(
  {
    '': async () => {
      const { tenantId } = await baseInfo;
      // One more than shown is asked for: with a count of 10, an eleventh article in the answer
      // means the button is needed, and `slice` keeps it off the list.
      const query = { sectionCode: `${tenantId}-news`, pageIndex: 1, pageSize: count + 1 };
      const { content } = await call<{ content: readonly Article[] }>('app.homepage.queryArticleList', query);
      const list = content
        .slice(0, count)
        .map(({ code, title, beginTime }) =>
          row([h('div', title), h('small', dayOf(beginTime))], '', () => open('noticeDetail', { code })),
        );
      // Runs the page function again without placeholders, now with 20 to show and 21 to ask for.
      const showMore = () => {
        count += SIZE;
        return refresh();
      };
      return {
        title: text('title'),
        body: list.length
          ? [h('section.card.wide', list), content.length > count && button(text('more'), showMore)]
          : empty(text('none')),
      };
    },
    noticeDetail: async ({ code }) => {
      const article = await call<Article & { paragraphs: readonly string[] }>('app.news.article', { code });
      const { title, beginTime, paragraphs } = article;
      return {
        title: text('title'),
        body: h(
          'article.card.wide',
          h('h2', title),
          h('p.quiet', dayOf(beginTime)),
          paragraphs.map((one) => h('p', one)),
        ),
      };
    },
  },
  text('title'),
  { isHome: true },
);
