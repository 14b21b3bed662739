/**
 * Lets the buttons of the store guide's cards try out what the application can do. A button's
 * data-ask names the function in `questions` to run, and the strings or elements that it answers
 * go into the output of the same card.
 */
const make = (tag, content) => Object.assign(document.createElement(tag), content);

/** What a card tells once its button has got an answer. */
const questions = {
  // Answers nothing, as the page itself is left. Without a customerPin the customer goes along as
  // an empty text.
  async customerAuth() {
    const { customerPin: customer = '' } = await askApplication('customerAuth', { extra: 'storeGuide' });
    const { token: code } = await askApplication('getLoginInfo');
    location.assign(`/gateway/pages/serviceForm/installations?${new URLSearchParams({ code, customer })}`);
  },
  async toScan() {
    // Two steps: the scanned text is the search term for the products. A failed search answers its
    // message, an empty one a line in three languages.
    const { data: scanParam } = await askApplication('toScan', {});
    const { success, resCodeToMessage, data } = await askApplication('queryProductList', { scanParam });
    if (!success) return [resCodeToMessage];
    if (data.list.length === 0)
      return [
        make('span', { lang: 'zh-CN', textContent: '没有找到这个码的商品' }),
        make('span', { lang: 'zh-HK', textContent: '找不到此條碼的貨品' }),
        make('span', { lang: 'en', textContent: 'No products for this code' }),
      ];
    return data.list.map(({ skuName, skuPrice }) => {
      const line = make('p', { textContent: skuName });
      line.append(make('b', { className: 'price', textContent: `${data.sign}${skuPrice}` }));
      return line;
    });
  },
  async openAlbum() {
    // Null, as an answer without photos, becomes an empty list.
    const photos = (await askApplication('openAlbum', { limit: 3 })) ?? [];
    // The pictures are read side by side, yet Promise.all keeps them in the order of the album.
    return Promise.all(
      photos.map(async ({ imagePath }, at) => {
        const { data } = await askApplication('imgPath2Base64', { imagePath });
        return make('img', { src: `data:image/jpeg;base64,${data}`, alt: at + 1 });
      }),
    );
  },
  async doThirdShare() {
    // biome-ignore lint/performance/useDomNodeTextContent: the text stands there in every language, and one is seen
    const text = document.getElementById('services').innerText;
    const shareParams = { scene: 'session', type: 'text', params: { text } };
    const { shareResult } = await askApplication('doThirdShare', { app: 'weiXin', shareParams });
    return [shareResult.resCodeToMessage];
  },
};

for (const button of document.querySelectorAll('[data-ask]')) {
  button.onclick = async () => {
    const parts = await questions[button.dataset.ask]();
    const place = button.closest('.card').querySelector('output');
    // An answer without parts leaves in place what the card showed before.
    if (parts?.length) place.replaceChildren(...parts);
  };
}
