import { loadFeatures } from '#/app/features';
import { Actions, getCurrentRouteName, isRoute } from '#/shell/Actions';
import { dispatch } from '#/shell/store';
import { allGiven } from './givenOnce';

/** Opens the screen that the address asks for (`?route=ProductCart&props={"shopId":"1"}`) once the start is over. */
export function openRoute(query: URLSearchParams): void {
  const route = query.get('route');
  if (!route) return;
  let signsIn = 'as' in allGiven();
  const starting = ['Loading', ...(signsIn ? ['Login'] : [])];
  const timer = setInterval(async () => {
    const top = getCurrentRouteName().at(-1);
    if (!top || starting.includes(top)) return;
    // Large screens start without a sign-in, which leads on to the home.
    if (top === 'ScenarizationH5' && signsIn) {
      signsIn = false;
      starting.push(top);
      void dispatch({ type: 'login/initApp' });
      return;
    }
    clearInterval(timer);
    if (top === route) return;
    await loadFeatures();
    if (isRoute(route)) Actions.push({ routeName: route, props: JSON.parse(query.get('props') ?? '{}') });
    else console.error(`No screen is named "${route}".`);
  }, 50);
}
