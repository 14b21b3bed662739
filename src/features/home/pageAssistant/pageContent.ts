import type { PageComponent } from '#/features/assistant/pageAssistantModel';
import { isRecord, parseRecord } from '#/shell/utils/records';

/** The kinds of components that the application draws. */
export const componentType = { Carousel: '1000' } as const;
/** The page's ground, which is never drawn. */
export const CompsBgType = '7000';

const isEmpty = (value: unknown): boolean =>
  !value || (typeof value === 'object' && Object.keys(value as object).length === 0);

/** A component's configuration, as people have put it together; undefined for a damaged one. */
export function configOf({ dataConfig }: PageComponent): Record<string, unknown> | undefined {
  const config = parseRecord(dataConfig ?? '');
  return config && { ...config, elements: Array.isArray(config.elements) ? config.elements.filter(isRecord) : [] };
}

function hasContent(component: PageComponent): boolean {
  const config = configOf(component);
  if (!config) return false;
  if (component.type === componentType.Carousel) return !isEmpty(config.elements);
  return component.type === CompsBgType && !isEmpty(config.style);
}

/** Whether a page has nothing to show. */
export const isComponentListNull = (componentList?: readonly PageComponent[] | null): boolean =>
  !componentList?.some(hasContent);
