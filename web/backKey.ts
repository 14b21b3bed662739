type Handler = () => boolean | null | undefined;

const handlers: Handler[] = [];

/** The platform's back key in a browser. The handler added last is asked first; the first that says true has it. */
export const BackHandler = {
  addEventListener(_name: 'hardwareBackPress', handler: Handler) {
    handlers.push(handler);
    return {
      remove() {
        const at = handlers.indexOf(handler);
        if (at >= 0) handlers.splice(at, 1);
      },
    };
  },
  exitApp() {},
};

export function pressBack(): void {
  handlers.toReversed().some((handler) => handler());
}

/** Makes the browser's own back button and the Escape key press it. */
export function listenToBrowser(): void {
  // A page of its own history to go back from: the browser would leave the application otherwise.
  const stay = () => history.pushState('selvo', '');
  if (history.state !== 'selvo') stay();
  addEventListener('popstate', () => {
    stay();
    pressBack();
  });
  addEventListener('keydown', (event) => {
    if (event.key !== 'Escape' || event.defaultPrevented || event.isComposing) return;
    // The same press would close what it has just opened of the host.
    event.preventDefault();
    pressBack();
  });
}
