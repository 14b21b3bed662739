/*
 * Builds the looks of the app from a small table of colours, with every picture drawn as an SVG
 * data address at the time of the call. A code leads to a row of the table, and the row to a full
 * set of backgrounds, menu icons and tab pictures; any other code ends at the usual look. The list
 * of skins goes through the same lookup for its previews, so a preview can't differ from the
 * background that is later in use.
 */
import dayjs from 'dayjs';
import type { Skin, SkinInUse } from '#/features/settings/skins/themeService';
import en_US from '#/i18n/packs/en_US/early.json';
import zh_CN from '#/i18n/packs/zh_CN/early.json';
import zh_HK from '#/i18n/packs/zh_HK/early.json';
import { menuGlyphs, menuIcon, svg, tabPicture } from './skinIcons';

interface Look {
  code: string;
  name: string;
  /**
   * Counted from the day of the request. The usual look has no such field, and skinsFor goes by
   * its presence when it gives an end date.
   */
  daysLeft: number;
  /** Ground of the head, of the page, and what is drawn on the head. */
  dark: string;
  page: string;
  accent: string;
}

const looks: readonly Look[] = [
  { code: 'spring', name: '新春红', daysLeft: 60, dark: '#8E1B1B', page: '#FBEDE6', accent: '#C9362B' },
  { code: 'forest', name: '林间绿', daysLeft: 180, dark: '#1F4D3F', page: '#EAF2EC', accent: '#2F7D62' },
];

/**
 * All positions are shares of the size, so one drawing serves both formats: at 366 by 122 the
 * circle sits at about 300, 49 with a radius of 29. T mirrors the control point before it, which
 * makes the second hill a dip.
 */
const hills = (width: number, height: number, ground: string, accent: string) =>
  svg(
    width,
    height,
    `<rect width="100%" height="100%" fill="${ground}"/><circle cx="${width * 0.82}" cy="${height * 0.4}" r="${height * 0.24}" fill="#fff" opacity=".12"/><path d="M0 ${height * 0.8}Q${width * 0.3} ${height * 0.4} ${width * 0.6} ${height * 0.8}T${width} ${height * 0.7}V${height}H0z" fill="${accent}" opacity=".6"/>`,
  );

const usual: SkinInUse = { themeBgImage: hills(366, 122, '#302E2E', '#555353'), moduleIconList: [], extData: {} };

/**
 * Chinese is absent because skinOf lays these texts over it: a text that a pack lacks, or a
 * language without a pack, stays Chinese.
 */
const packs: Readonly<Partial<Record<string, Partial<typeof zh_CN>>>> = { en_US, zh_HK };

/**
 * The labels are part of the tab pictures, so the language has to be known here. Each tab is drawn
 * twice, grey and in the accent colour.
 */
function skinOf({ dark, page, accent }: Look, language: string): SkinInUse {
  const grey = '#666666';
  const texts = { ...zh_CN, ...packs[language] };
  return {
    themeBgImage: hills(366, 122, dark, accent),
    moduleIconList: Object.entries(menuGlyphs).map(([moduleCode, glyph]) => ({
      moduleCode,
      moduleIcon: menuIcon(glyph, accent),
    })),
    extData: {
      homepageBgColor: page,
      topBgImage: hills(390, 200, dark, accent),
      moreModulesIcon: menuIcon('more', accent),
      homepageIcon: tabPicture('home', texts.newHomeFooterHome, grey),
      selectedHomepageIcon: tabPicture('home', texts.newHomeFooterHome, accent),
      msgIcon: tabPicture('message', texts.footerMessages, grey),
      selectedMsgIcon: tabPicture('message', texts.footerMessages, accent),
      mineIcon: tabPicture('person', texts.newHomeFooterMine, grey),
      selectedMineIcon: tabPicture('person', texts.newHomeFooterMine, accent),
    },
  };
}

/** A skin by its code; without one, the usual look. */
export function skinInUse(code?: string, language = 'zh_CN'): SkinInUse {
  // No code, "usual" and an unknown code all find nothing and get the one shared object, which
  // callers therefore mustn't change.
  const look = looks.find((one) => one.code === code);
  return look ? skinOf(look, language) : usual;
}

export const skinCodes: readonly string[] = ['usual', ...looks.map(({ code }) => code)];

const dayIn = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD');

/** All skins, one of them marked as in use. */
export const skinsFor = (chosen = 'usual'): Skin[] =>
  [{ code: 'usual', name: '经典' }, ...looks].map((look) => ({
    code: look.code,
    name: look.name,
    endTime: 'daysLeft' in look ? dayIn(look.daysLeft) : '',
    defaultFlag: look.code === 'usual',
    themeBgImage: skinInUse(look.code).themeBgImage ?? '',
    selectedFlag: look.code === chosen,
  }));
