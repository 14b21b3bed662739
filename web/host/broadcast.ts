import css from './broadcast.css?inline';
import { element } from './element';
import { addStyles } from './styles';
import { hostText } from './texts';

/** The system's own control of a broadcast, at the top edge: nothing else ends one. Answers how to take it away. */
export function showBroadcast(stop: () => void): () => void {
  addStyles(css);
  const button = element(
    'button',
    { type: 'button', className: 'host-broadcast', onclick: stop },
    hostText('stopBroadcast'),
  );
  document.body.append(button);
  return () => button.remove();
}
