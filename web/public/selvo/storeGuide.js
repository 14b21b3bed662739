const show = (id, parts) => {
  const place = document.getElementById(id);
  if (!place) return;
  place.hidden = false;
  place.replaceChildren(...parts);
};
const inLanguages = (texts) =>
  Object.entries(texts).map(([lang, text]) =>
    Object.assign(document.createElement('span'), { lang, textContent: text }),
  );

const questions = {
  customerAuth: { params: () => ({ extra: 'storeGuide' }), tell: ({ customerPin }) => customerPin },
  toScan: { params: () => ({}), tell: ({ data }) => data },
  openAlbum: {
    params: () => ({ limit: 3 }),
    tell: (photos) =>
      Promise.all(
        (photos ?? []).map(async ({ imagePath }, at) => {
          const { data } = await askApplication('imgPath2Base64', { imagePath });
          return Object.assign(new Image(), { src: `data:image/jpeg;base64,${data}`, alt: at + 1 });
        }),
      ),
  },
  doThirdShare: {
    params: () => {
      // biome-ignore lint/performance/useDomNodeTextContent: the text stands there in every language, and one is seen
      const text = document.getElementById('services').innerText;
      return { app: 'weiXin', shareParams: { scene: 'session', type: 'text', params: { text } } };
    },
    tell: ({ shareResult }) => shareResult.resCodeToMessage,
  },
};

for (const button of document.querySelectorAll('[data-ask]')) {
  button.onclick = async () => {
    const { params, tell } = questions[button.dataset.ask];
    const parts = [(await tell(await askApplication(button.dataset.ask, params()))) ?? ''].flat();
    if (parts.length > 0) show('answer', parts);
  };
}
askApplication('getLoginInfo').then(({ token }) => {
  if (token) show('login', inLanguages({ 'zh-CN': '已登录', 'zh-HK': '已登入', en: 'Signed in' }));
});
