import { button, h } from './elements';
import { common } from './texts';

let asked: HTMLDialogElement | undefined;

/** Takes back a question that is open. */
export function dropQuestion(): boolean {
  const isOpen = asked?.open ?? false;
  asked?.close();
  return isOpen;
}

/** Asks before something is lost, with a sentence or a field to fill in. Whoever doesn't confirm keeps it. */
export function askFirst(title: string, content: string | Element, confirm: string): Promise<boolean> {
  return new Promise((resolve) => {
    const dialog = h('dialog') as HTMLDialogElement;
    const answer = (isConfirmed: boolean) => {
      resolve(isConfirmed);
      dialog.close();
    };
    dialog.append(
      h('h2', title),
      typeof content === 'string' ? h('p.quiet', content) : content,
      h(
        'div.answers',
        button(common('cancel'), () => answer(false)),
        button(confirm, () => answer(true), 'main'),
      ),
    );
    dialog.ariaLabel = title;
    // It only closes the question: nobody else takes it for the way back.
    dialog.onkeydown = (event) => event.stopPropagation();
    dialog.onclose = () => {
      resolve(false);
      dialog.remove();
      if (asked === dialog) asked = undefined;
    };
    asked = dialog;
    document.body.append(dialog);
    dialog.showModal();
  });
}
