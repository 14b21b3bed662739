/*
 * Shows price labels and demo cards on one page, under a header with a button that prints them.
 * The language is set first, and the page is filled once all pictures are drawn.
 */
import { drawDemoCards } from '../host/demoCards';
import { element } from '../host/element';
import { drawLabels } from '../host/priceTags';
import { hostText } from '../host/texts';
import '../fonts';
import './page.css';

document.documentElement.lang = new URLSearchParams(location.search).get('language') ?? navigator.language;
document.title = hostText('priceTags');
/**
 * drawLabels gives lists within a list, hence flat(). The name becomes the label that a screen
 * reader says.
 */
const labels = [...(await drawLabels()).flat(), ...(await drawDemoCards())].map(({ name, picture }) => {
  picture.role = 'img';
  picture.ariaLabel = name;
  return picture;
});
document.body.replaceChildren(
  element(
    'header',
    {},
    element('h1', {}, hostText('priceTags')),
    element('p', {}, hostText('priceTagsHint')),
    element('button', { type: 'button', onclick: () => print() }, hostText('printTags')),
  ),
  element('main', {}, ...labels),
);
