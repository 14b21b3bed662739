/*
 * Starts the practice mini-app with its pages and redraws it on return, except while a page with a
 * `leave` is showing. The first page is the recording or the lists, depending on `jumpTo`.
 */
import { onReturn, refresh, show } from '../kit/page';
import { lists } from './lists';
import { recorded } from './recorded';
import { scenario } from './scenario';
import { talk } from './talk';
import { text } from './texts';
// Its colours come after those of the kit.
import './style.css';

onReturn(refresh);
show(
  {
    '': (params, isOpen) => (params.jumpTo === 'ScreenRecord' ? recorded(params, isOpen) : lists(params, isOpen)),
    Practice: lists,
    ScreenRecord: recorded,
    scenario,
    talk,
  },
  text('title'),
);
