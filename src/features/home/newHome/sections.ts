import type { ComponentType } from 'react';
import { HomeBanner } from './banner/HomeBanner';
import { GuideDataBoard } from './boards/GuideDataBoard';
import { ManagerDataBoard } from './boards/ManagerDataBoard';
import { StoreSalesBoard } from './boards/StoreSalesBoard';
import { MenuGrid } from './menus/MenuGrid';
import { DynamicNewsConnected } from './news/DynamicNews';
import { ProductListArea } from './products/ProductListArea';
import type { SectionProps } from './sectionProps';
import { ManagerTaskDashboard } from './tasks/ManagerTaskDashboard';
import type { SectionName } from './templateConfig';

/** The components of the home's sections. Each loads itself. */
export const sectionComponents: Readonly<Record<SectionName, ComponentType<SectionProps>>> = {
  menuGrid: MenuGrid,
  guideBoard: GuideDataBoard,
  storeBoard: StoreSalesBoard,
  managerBoard: ManagerDataBoard,
  tasks: ManagerTaskDashboard,
  banner: HomeBanner,
  news: DynamicNewsConnected,
  products: ProductListArea,
};
