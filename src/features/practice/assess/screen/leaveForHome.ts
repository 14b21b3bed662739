import { resetToHomePage } from '#/features/home/homeNavigation';
import { closeSale } from '#/features/session/common/comfortSale';

/** Leaves for the home page, where the task begins. What is sold there in practice goes to no customer of before. */
export function leaveForHome(): void {
  closeSale();
  resetToHomePage();
}
