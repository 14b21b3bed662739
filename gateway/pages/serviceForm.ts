import { backButton, say, type WebPage } from './page';

/** A message leads here: what is missing before an engineer can come. */
export const serviceFormPages = {
  serviceForm: () => `
    <header>${backButton("askApplication('close')")}<h1>${say('服务单', '服務單', 'Service request')}</h1></header>
    <p id="login" class="visitor" hidden></p>
    <p class="note">${say(
      '冰箱不制冷，等待补充资料',
      '雪櫃不製冷，等待補充資料',
      "The fridge doesn't cool. Details are missing.",
    )}</p>
    <h2>${say('请顾客提供', '請顧客提供', 'Ask the customer for')}</h2>
    <ol>
      <li>${say('冰箱内侧的铭牌照片', '雪櫃內側的銘牌相片', 'a photo of the label inside the fridge')}
      <li>${say('购买凭证', '購買單據', 'the receipt')}
      <li>${say('方便上门的时间', '方便上門的時間', 'a time when someone is at home')}
    </ol>
    <script src="/selvo/storeGuide.js"></script>
    <script>onAndroidPhysicalBack = () => askApplication('close')</script>`,
} satisfies Record<string, WebPage>;
