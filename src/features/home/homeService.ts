/*
 * Binds each request of the home screens to its function id and parameters, and gives the shapes
 * of the answers. Nothing here keeps state or handles a failure: callers such as the home models
 * check `success` and `data` themselves. `siteCode` is part of the page detail's answer and a
 * parameter of the banner and article queries.
 */
import { request } from '#/net/request';
import type { Commission } from './figures/commission';
import type { Figures } from './figures/figures';
import type { GoldenMonthEvent } from './newHome/boards/goldenMonth';
import type { PageComponent } from './newHome/templateConfig';

/**
 * One type serves all the home models; each takes the fields it keeps. A field can be missing as
 * well as null, which the models level with `?? null`.
 */
export interface HomeData {
  monthlyPerformance?: Figures | null;
  unreadMessageNotice?: boolean | null;
  /** Of a manager's store today. */
  storeMetrics?: Figures | null;
  goldenMonthEvent?: GoldenMonthEvent | null;
  commission?: Commission | null;
  /** Of the store today. */
  customerTraffic?: Figures | null;
}

export interface WeatherInfo {
  temperature?: number;
  weather?: string;
  /** Address of the icon. */
  weatherPic?: string;
}

/**
 * `positionCode` may be absent but not null, so a caller that holds null has to leave it out.
 */
export const getHomeData = (params: { accountType?: number; positionCode?: string }) =>
  request<HomeData>({ functionId: 'app.homepage.getHomeData', method: 'GET', params });

/**
 * The code in the answer may be null; the `HomeView/getHomeDataInfo` effect takes it as it is and
 * leaves it out of its request.
 */
export const getPersonPositionInfo = (params: { pin: string }) =>
  request<{ positionCode?: string | null }>({
    functionId: 'app.homepage.getPersonPosition',
    method: 'GET',
    params,
  });

export const getWeather = (params: { location: string }) =>
  request<WeatherInfo>({ functionId: 'app.homepage.getWeather', method: 'GET', params });

export const getPageDetail = (params: { homeTemplateCode: string; pageCode: string }) =>
  request<{ componentList?: PageComponent[]; siteCode?: string }>({
    functionId: 'app.homepage.getPageDetail',
    method: 'GET',
    params,
  });

/** A picture at the top of the home and what it opens. */
export interface Banner {
  id: string;
  imageUrl: string;
  title?: string;
  subTitle?: string;
  /** Of an activity. */
  activityType?: string;
  /** A `bannerLinkTypeEnum` value. */
  linkType?: string;
  linkUrl?: string;
}

/**
 * `Banner` declares `id` and `linkUrl` as strings, and `bigNumKeys` names the same two: a long id
 * read as a JavaScript number would lose digits above 2^53 - 1.
 */
export const queryAdvertisementList = (params: { siteCode: string; homeTemplateCode: string; pageCode: string }) =>
  request<{ list?: Banner[] }>({
    functionId: 'app.homepage.queryAdvertisementList',
    method: 'GET',
    bigNumKeys: ['id', 'linkUrl'],
    params,
  });

/** The figures of the home; each board reads its own part. */
export interface DataDashboard {
  homepageDataRes?: Figures | null;
  homepageDataDashboardRes?: Figures | null;
  goldenMonthEvent?: GoldenMonthEvent | null;
}

export const queryDataDashboard = (params: { homeTemplateCode: string; positionCode?: string }) =>
  request<DataDashboard>({ functionId: 'app.homepage.queryDataDashboard', method: 'GET', params });

export interface Article {
  code: string;
  title: string;
  beginTime?: string;
  /**
   * Both the list and the picture in a section are optional, so an article may come without any
   * picture.
   */
  siteSectionList?: Array<{ backgroundImage?: string }>;
}

/**
 * Keep `pageSize` the same while `pageIndex` moves on, or articles are skipped or come twice.
 */
export const queryArticleList = (params: {
  siteCode: string;
  sectionCode: string;
  pageIndex: number;
  pageSize: number;
}) => request<{ content?: Article[] }>({ functionId: 'app.homepage.queryArticleList', method: 'GET', params });
