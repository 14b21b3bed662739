/*
 * Builds the start page of the practice mini-app, with one tab for practices and one for tests.
 * Each tab loads its entries from the gateway, asks the application how the video uploads stand,
 * and joins the two by session key or item code. `chosen` decides which tab is built; it lives
 * outside the page function, so it survives the redraw that a change of tab sets off.
 */
import { button, type Content, card, empty, h, row, toast } from '../kit/elements';
import { call } from '../kit/gateway';
import { open, refresh, type View } from '../kit/page';
import { dayOf, locale } from '../kit/texts';
import type { Scenario } from './scenario';
import { demand, simulate } from './simulate';
import { text } from './texts';
import { lookAgain, type Standing, standingOf, type Upload } from './uploads';

type IsOpen = () => boolean;

/** The application names where one lands. */
let chosen: 'practices' | 'tests' = /[?&]jumpTo=PxaminationPaper\b/.test(location.hash) ? 'tests' : 'practices';

const tabs = (): HTMLElement =>
  h(
    'div.tabs.wide',
    (['practices', 'tests'] as const).map((name) => {
      const tab = button(text(name), () => {
        chosen = name;
        return refresh();
      });
      // Set once, because a change of tab redraws the page and makes both buttons anew.
      tab.ariaPressed = String(name === chosen);
      return tab;
    }),
  );

interface Practice {
  sessionKey: string;
  scenarioCode: string;
  scenarioName: string;
  begunAt: number;
  status: Standing;
  videoDuration: number;
}

/**
 * Day and 24-hour time in the user's language, such as "Dec 3 14:05".
 */
const timeOf = (at: number) => {
  const time = new Date(at).toLocaleTimeString(locale, { hour: '2-digit', minute: '2-digit', hour12: false });
  return `${dayOf(at)} ${time}`;
};

/** A line that tells how its video stands. */
const line = (name: string, note: string, standing: Content) =>
  h('div.row', h('div', h('div', name), h('small', note)), standing);

/**
 * The application takes a list and answers item by item. One goes in, so the first result is the
 * one that counts; a missing result is treated like a refusal.
 */
async function retry({ sessionKey, scenarioCode, videoDuration }: Practice): Promise<void> {
  const items = [{ sessionKey, scenarioCode, durationSec: videoDuration }];
  const answer = await demand<{ items: { success: boolean }[] }>('retryPracticeUpload', { items });
  if (!answer.items[0]?.success) toast(text('elsewhere'));
}

/** What can be practised, and what was. */
async function practices(isOpen: IsOpen): Promise<View> {
  const lists = await call<{ scenarios: Scenario[]; practices: Practice[] }>('app.simulation.session.list');
  // Uploads are asked about only for practices of status 1; the others are shown by their status
  // alone.
  const sessionKeys = lists.practices.filter(({ status }) => status === 1).map(({ sessionKey }) => sessionKey);
  // Without keys the application isn't asked at all. The default gives an empty list then, and
  // also when an answer has no items.
  const { items: uploads = [] } = sessionKeys.length
    ? await simulate<{ items: (Upload & { sessionKey: string })[] }>('queryPracticeUploadStatus', { sessionKeys })
    : {};
  lookAgain(uploads, isOpen);
  const own = lists.practices.map((one) => {
    // Stays undefined for a practice the application named no upload for, and `standingOf` has to
    // cope with that.
    const upload = uploads.find(({ sessionKey }) => sessionKey === one.sessionKey);
    return line(
      one.scenarioName,
      timeOf(one.begunAt),
      standingOf(one.status, upload, () => retry(one)),
    );
  });
  return {
    title: text('title'),
    body: [
      tabs(),
      card(
        text('scenarios'),
        lists.scenarios.map(({ scenarioCode: code, scenarioName, sceneType }) =>
          row(scenarioName, h('small', text(sceneType === 2 ? 'recording' : 'talking')), () =>
            open('scenario', { code }),
          ),
        ),
      ),
      card(text('own'), own.length ? own : empty(text('none'))),
    ],
  };
}

interface Item {
  itemCode: string;
  scenarioCode: string;
  scenarioName: string;
  sceneType: number;
  status: Standing;
}

interface Paper {
  paperCode: string;
  paperName: string;
  deadline: string;
  isClosed: boolean;
  assessPaperItemList: Item[];
}

/** Opens an item in the application, which says how it went. Nothing waits for it: one that is left never answers. */
function answerItem(paperCode: string, { itemCode, scenarioCode }: Item): void {
  // Taken from the clock, so that opening the same item again gets a new code.
  const recordCode = `R${Date.now()}`;
  const item = { paperCode, itemCode, scenarioCode, recordCode };
  // The answer itself isn't looked at: the redraw loads the item's status from the gateway.
  void simulate('jumpToAssessItem', item).then(refresh);
}

async function paperCard({ paperCode, paperName, ...paper }: Paper, isOpen: IsOpen): Promise<HTMLElement> {
  const { items: uploads = [] } = await simulate<{ items: (Upload & { itemCode: string })[] }>(
    'queryAssessUploadStatus',
    { paperCode },
  );
  lookAgain(uploads, isOpen);
  const items = paper.assessPaperItemList.map((item) => {
    const { itemCode, scenarioName, sceneType, status } = item;
    const kind = text(sceneType === 2 ? 'recording' : 'talking');
    // Status 0 is an item not done yet, and 3 one whose result is shown as lost. Both can be
    // opened, but only while the paper isn't closed; otherwise they become plain lines below.
    const isToDo = status === 0 || status === 3;
    if (isToDo && !paper.isClosed) {
      const state = h(status ? 'small.attention' : 'small', text(status ? 'lost' : 'open'));
      return row([h('div', scenarioName), h('small', kind)], state, () => answerItem(paperCode, item));
    }
    const upload = uploads.find((one) => one.itemCode === itemCode);
    // Only an upload the application knows of can be tried again; otherwise the user just gets a
    // message.
    const again = async () =>
      upload ? demand('retryAssessUpload', { paperCode, itemCodes: [itemCode] }) : toast(text('elsewhere'));
    // Status 0 gets here only in a closed paper and has no upload to tell about, so it keeps the
    // word for an open item.
    return line(scenarioName, kind, status ? standingOf(status, upload, again) : h('small', text('open')));
  });
  const until = paper.isClosed ? text('closed') : text('until', dayOf(paper.deadline));
  return card(paperName, h('p.quiet', until), items);
}

/** The tests with their items. */
async function tests(isOpen: IsOpen): Promise<View> {
  const papers = await call<Paper[]>('app.simulation.assess.paper.list');
  // The papers are asked about side by side and keep their order. If one of them fails, the whole
  // tab fails and the page shows the error.
  const cards = await Promise.all(papers.map((paper) => paperCard(paper, isOpen)));
  return { title: text('title'), body: [tabs(), cards] };
}

/**
 * `chosen` is read at each call, which is why setting it and redrawing is enough to change the
 * tab.
 */
export const lists = (_: unknown, isOpen: IsOpen): Promise<View> => (chosen === 'tests' ? tests : practices)(isOpen);
