import type { ComponentType, ReactNode } from 'react';
import type { EventPage } from '#/features/assistant/pageAssistantModel';
import { Carousel, type CarouselElement } from './Carousel';
import { CompsBgType, componentType, configOf, isComponentListNull } from './pageContent';

interface PartProps {
  data: Record<string, unknown>;
  onClick: (element: CarouselElement) => void;
}

const cpmEnum: Readonly<Partial<Record<string, ComponentType<PartProps>>>> = { [componentType.Carousel]: Carousel };

interface Props {
  pageData: EventPage;
  /** Stands in place of a page without content. */
  emptyView?: ReactNode;
  /** By type: another component than the usual one, and further properties. */
  pageConfig?: Readonly<Partial<Record<string, { component?: ComponentType<PartProps>; props?: object }>>>;
  onClick: (type: string, element: CarouselElement) => void;
}

/** An event page, as far as the application knows its parts. */
export function PageAssistant({ pageData, emptyView, pageConfig = {}, onClick }: Props) {
  const { componentList } = pageData;
  if (isComponentListNull(componentList)) return emptyView;
  return componentList?.map((component, place) => {
    const { type = '' } = component;
    const data = configOf(component);
    const Part = pageConfig[type]?.component ?? cpmEnum[type];
    if (!data || type === CompsBgType || !Part) return null;
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: a page may hold two components that are alike
      <Part key={place} {...pageConfig[type]?.props} data={data} onClick={(element) => onClick(type, element)} />
    );
  });
}
