import { demand, simulate } from './simulate';

const { classList } = document.documentElement;

/** The session that has the camera. */
let filmed = '';
let ending: Promise<unknown> = Promise.resolve();

/** Ends whatever goes on for a session. One that is left late takes nothing from the next. */
export function endFilm(sessionKey: string): void {
  if (!filmed || filmed !== sessionKey) return;
  filmed = '';
  classList.remove('filmed', 'overCamera');
  void simulate('chat.cancelStream', { sessionKey });
  void simulate('tts.stop', { sessionKey });
  ending = simulate('camera.detach', { sessionKey });
}

/** Films and hears the staff member behind the page. A refusal is heard of before the camera gives up. */
export async function film(sessionKey: string, refusal: Promise<never>, isOpen: () => boolean): Promise<void> {
  const goOn = () => {
    if (!isOpen()) throw new Error();
  };
  endFilm(filmed);
  await ending;
  goOn();
  filmed = sessionKey;
  await Promise.race([demand('camera.attach', { sessionKey }), refusal]);
  goOn();
  classList.add('filmed', 'overCamera');
  await demand('camera.startRecord', { sessionKey });
  await demand('asr.start', { sessionKey });
  goOn();
}
