// A page in a frame can't see the application's theme and language: it asks, and is told of every change.
const showAs = (theme, lang = navigator.language) => {
  document.documentElement.dataset.theme = theme;
  document.documentElement.lang = lang;
};
addEventListener('message', ({ source, data }) => {
  if (source === parent && data?.theme) showAs(data.theme, data.lang);
});
if (parent === window) showAs(matchMedia('(prefers-color-scheme: dark)').matches ? 'dark' : 'light');
else parent.postMessage('selvo:theme', '*');
