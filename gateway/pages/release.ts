import deployment from '#deployment';
import { say, type WebPage } from './page';

const row = (name: string, value: string) => `<tr><th>${name}</th><td>${value}</td></tr>`;

/** The editions that can be had, with the device that a browser plays for each. */
const editions: Record<string, { name: string; client: string }> = {
  app: { name: say('手机版', '手機版', 'phones'), client: 'APP' },
  pad: { name: say('平板版', '平板版', 'tablets'), client: 'PAD' },
  largeScreen: { name: say('大屏版', '大螢幕版', 'large screens'), client: 'LARGE_SCREEN' },
};

export const releasePages = {
  /** Plays the public register in which the application is filed. */
  filing: () => `
    <script>parent.postMessage({ title: 'Selvo' }, '*')</script>
    <h1>${say('备案查询', '備案查詢', 'Public filing record')}</h1>
    <table>
      ${row(say('备案号', '備案號', 'Filing number'), deployment.icpCode)}
      ${row(say('主办单位', '主辦單位', 'Company'), say('杉禾电器有限公司', '杉禾電器有限公司', 'Shanhe Appliances Ltd.'))}
      ${row(say('服务名称', '服務名稱', 'Service'), 'Selvo')}
      ${row(say('审核日期', '審核日期', 'Approved on'), '2026-03-02')}
    </table>`,

  /** Behind the codes of the editions. Here they run in a browser. */
  download({ query }) {
    const type = query.get('type') ?? '';
    const edition = Object.hasOwn(editions, type) ? editions[type] : undefined;
    if (!edition) return undefined;
    return `
      <h1>Selvo · ${edition.name}</h1>
      <p>${say('无需安装，直接在浏览器中使用。', '無須安裝，直接在瀏覽器使用。', 'Nothing to install: it runs in your browser.')}</p>
      <a href="/?client=${edition.client}" target="_blank">${say('打开 Selvo', '開啟 Selvo', 'Open Selvo')}</a>`;
  },
} satisfies Record<string, WebPage>;
