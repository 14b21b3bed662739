/*
 * Lists short lessons with the progress made, opens each on its own page and links to further
 * reading. Which lessons are done is kept on the device side through the bridge as one
 * comma-separated text, and both pages read it afresh when they are drawn.
 */
import { ask, kept, tell } from '../kit/bridge';
import { button, card, h, meter, row } from '../kit/elements';
import { goBack, open, show } from '../kit/page';
import { lessons, text } from './texts';

const DONE = 'done';
const handbook = { type: 'pdf', url: '/selvo/manuals/3.15.0.pdf' };
const RECYCLING = '/gateway/pages/helpRecycle';

async function learned(): Promise<string[]> {
  // Splitting an empty text gives one empty entry, which the filter removes; otherwise unmarking
  // the last lesson would still count as one done.
  return (await kept.get(DONE))?.split(',').filter(Boolean) ?? [];
}

show(
  {
    '': async () => {
      const done = await learned();
      const list = lessons.map((id) =>
        row(text(id), done.includes(id) && h('span.done', text('learned')), () => open('lesson', { id })),
      );
      const progress = [h('p', text('progress', done.length, lessons.length)), meter(done.length / lessons.length)];
      const reading = card(
        text('reading'),
        row(text('handbook'), '', () => tell('jumpToPdfPreview', { params: { ...handbook, title: text('handbook') } })),
        row(text('recycling'), '', () =>
          ask('openCustomH5', { params: { targetUrl: RECYCLING, title: text('recycling') } }),
        ),
      );
      return { title: text('title'), body: [card('', progress), card('', list), reading] };
    },
    lesson: async ({ id }) => {
      // An unknown id falls back to the first lesson, so the page has something to show.
      const lesson = lessons.find((one) => one === id) ?? lessons[0];
      const done = await learned();
      const isDone = done.includes(lesson);
      const change = () => {
        // Taking the lesson out first keeps it from being listed twice: "greet,ask" becomes
        // "greet" when ask is learned again, and "greet,ask" once it is finished.
        const others = done.filter((one) => one !== lesson);
        kept.save(DONE, (isDone ? others : [...others, lesson]).join());
        goBack();
      };
      return {
        title: text('title'),
        body: card(text(lesson), h('p', text(`${lesson}Detail`))),
        foot: button(text(isDone ? 'again' : 'finish'), change, isDone ? '' : 'main'),
      };
    },
  },
  text('title'),
);
