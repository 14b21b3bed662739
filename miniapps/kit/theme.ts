const showAs = (theme: string) => {
  document.documentElement.dataset.theme = theme;
};
const preference = matchMedia('(prefers-color-scheme: dark)');
const followSystem = () => showAs(preference.matches ? 'dark' : 'light');
followSystem();
if (parent === window) preference.addEventListener('change', followSystem);
else {
  // A page in a frame can't see the application's theme: it asks, and is told of every change.
  addEventListener('message', ({ source, data }) => {
    if (source === parent && data?.theme) showAs(data.theme);
  });
  parent.postMessage('selvo:theme', '*');
}
