/*
 * Serves the company news in pages, with dates counted back from today so that they stay recent.
 */
import dayjs from 'dayjs';
import { pageFrom1 } from '../core/pageFrom';
import type { GatewayFunctions } from '../core/types';
import { news } from './data/news';

interface ArticleQuery {
  sectionCode: string;
  pageIndex: number;
  pageSize: number;
}

/** The news of the configurable home. */
export const homeNewsFunctions: GatewayFunctions = {
  'app.homepage.queryArticleList'({ sectionCode, pageIndex, pageSize }: ArticleQuery, { tenant }) {
    // The section has to belong to the caller's tenant, `F0-news` for `F0`. Any other gets an
    // empty page instead of an error.
    const own = sectionCode === `${tenant}-news` ? news : [];
    // The icon and the age are taken out and sent on only as picture and date.
    const content = pageFrom1(own, pageIndex, pageSize).content.map(({ icon, daysAgo, ...article }) => ({
      ...article,
      beginTime: dayjs().subtract(daysAgo, 'day').format('YYYY-MM-DD 09:00:00'),
      siteSectionList: [{ backgroundImage: `/selvo/news/${icon}.svg` }],
    }));
    return { data: { content } };
  },
};
