// A page in a frame can't see the application's theme: it asks, and is told of every change.
const show = (theme) => {
  document.documentElement.dataset.theme = theme;
};
addEventListener('message', ({ source, data }) => {
  if (source === parent && data?.theme) show(data.theme);
});
if (parent === window) show(matchMedia('(prefers-color-scheme: dark)').matches ? 'dark' : 'light');
else parent.postMessage('selvo:theme', '*');
