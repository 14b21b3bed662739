import type { HomeTemplate } from '#/shell/Global';

/** What a configured page may show; `sections.ts` has their components. */
export type SectionName =
  'menuGrid' | 'guideBoard' | 'storeBoard' | 'managerBoard' | 'tasks' | 'banner' | 'news' | 'products';

/** A part of the page as the server keeps it. */
export interface PageComponent {
  type?: string;
  /** Of the news. */
  sectionCode?: string;
}

const typeOf: Readonly<Record<string, SectionName>> = {
  banner: 'banner',
  task: 'tasks',
  news: 'news',
  product: 'products',
};

/** The sections that the page names, and the codes of its news. */
export function adaptComponentList(componentList: readonly PageComponent[] | null | undefined): {
  apiSections: SectionName[];
  sectionCodes: string;
} {
  const components = componentList ?? [];
  const apiSections = components.flatMap(({ type = '' }) => typeOf[type] ?? []);
  const codes = components.flatMap(({ type, sectionCode }) => (type === 'news' && sectionCode) || []);
  return { apiSections: [...new Set(apiSections)], sectionCodes: codes.join(',') };
}

/** Tools and figures always stand, and come first; what follows may be left out by the page. */
const templates: Readonly<Record<HomeTemplate, readonly SectionName[]>> = {
  guide: ['menuGrid', 'guideBoard', 'tasks', 'banner', 'news', 'products'],
  manager: ['menuGrid', 'managerBoard', 'tasks', 'banner', 'news', 'products'],
  shopkeeper: ['menuGrid', 'storeBoard', 'tasks', 'banner', 'news', 'products'],
  operate: ['menuGrid', 'storeBoard', 'tasks', 'banner', 'news'],
  nonOperate: ['menuGrid', 'storeBoard', 'tasks', 'banner', 'news', 'products'],
};
const always: readonly SectionName[] = ['menuGrid', 'guideBoard', 'storeBoard', 'managerBoard'];

/**
 * What a home shows, top down. The order is the template's, so that nothing changes its place when the page's own
 * answer arrives; what that doesn't name goes away then.
 */
export function getTemplateConfig(
  templateType: HomeTemplate | '',
  apiSections: readonly SectionName[],
): { sections: readonly SectionName[] } {
  const own = templates[templateType || 'guide'];
  const isShown = (name: SectionName) => always.includes(name) || !apiSections.length || apiSections.includes(name);
  return { sections: own.filter(isShown) };
}

export interface HeaderProps {
  /** "double" names the department, and below it the store. */
  layout?: 'single' | 'double';
  showSearch?: boolean;
  showStoreSwitcher?: boolean;
  fixedTitle?: string;
}

/** Templates without an entry have the guide's head. */
export const headerPropsMap: Readonly<Partial<Record<HomeTemplate, HeaderProps>> & { guide: HeaderProps }> = {
  guide: { layout: 'single' },
  operate: { layout: 'double', showSearch: false },
  nonOperate: { layout: 'double', showStoreSwitcher: true },
};
