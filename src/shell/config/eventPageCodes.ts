/*
 * Picks, for the environment of the build, the code of an edition's event page; each exported
 * getter closes over its own table of three codes.
 */
import { type ByEnvironment, env } from './environment';

/**
 * Returns a function, not the text itself, so that edition.ts can keep the getters by edition and
 * call one on demand.
 */
const pageCode = (codes: ByEnvironment<string>) => (): string => codes[env];

/** Event pages of the page assistant, by edition. */
export const getSelvoEventPageCode = pageCode({
  test: '202412031321033524',
  pre: '202411251350225970',
  prd: '202412251133013109',
});
export const getUlvarEventPageCode = pageCode({
  test: '',
  pre: '202501031340269026',
  prd: '202501031344483379',
});
export const getShopKeeperEventPageCode = pageCode({
  test: '',
  pre: '202503101755493672',
  prd: '202503101919536426',
});
export const getIndustrialEventPageCode = pageCode({
  test: '202508061150223963',
  pre: '202508141441494937',
  prd: '202508262109478021',
});
export const getSelvoHKEventPageCode = pageCode({
  test: '202512081124177706',
  pre: '202512251349443903',
  prd: '202601152046449213',
});
