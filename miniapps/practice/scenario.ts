import { button, card, empty, h, row, toast } from '../kit/elements';
import { call } from '../kit/gateway';
import { open, type View } from '../kit/page';
import { demand, simulate } from './simulate';
import { text } from './texts';

export interface Scenario {
  scenarioCode: string;
  scenarioName: string;
  /** 1: a talk before the camera, 2: steps on the phone. */
  sceneType: number;
  background: string;
  personas: { personaCode: string; personaName: string; description: string }[];
}

export const loadScenario = (scenarioCode = ''): Promise<Scenario> =>
  call('app.simulation.session.scenarioDetail', { scenarioCode });

/** Opens the application's own page. Nothing waits for it here: a practice that is left never answers. */
function practise(scenarioCode: string): void {
  void simulate('jumpToPractice', { scenarioCode }).then(({ success, reason, message }) => {
    if (success) void simulate('jumpToPracticeList');
    // The application has said so itself.
    else if (reason !== 'permission_denied') toast(message || text('notOpened'));
  });
}

/** Records the screen at once. The application comes back here afterwards. */
async function recordScreen(scenarioCode: string): Promise<void> {
  const { sessionKey } = await call<{ sessionKey: string }>('app.simulation.session.create', { scenarioCode });
  await demand('screen.startFlow', { sessionKey, scenarioCode });
}

/** One scenario, and the ways to practise it. */
export async function scenario({ code = '' }: Readonly<Record<string, string>>): Promise<View> {
  const { scenarioName, sceneType, background, personas } = await loadScenario(code);
  if (!scenarioName) return { title: text('title'), body: empty(text('gone')) };
  const isTalk = sceneType !== 2;
  return {
    title: scenarioName,
    body: [
      card(text('background'), h('p', background)),
      personas.length > 0 &&
        card(
          text('personas'),
          personas.map(({ personaName, description }) => row([h('div', personaName), h('small', description)], '')),
        ),
    ],
    foot: [
      button(text(isTalk ? 'quickTalk' : 'quickScreen'), () => (isTalk ? open('talk', { code }) : recordScreen(code))),
      button(text('start'), () => practise(code), 'main'),
    ],
  };
}
