/*
 * Runs the project's checks and reports their faults, then a summary. Each check comes down to a
 * promise of text, where an empty one means that nothing was found; the loop at the end turns any
 * other into a failed exit code.
 */
import { spawn } from 'node:child_process';
import { checkExports } from './checkExports.ts';
import { checkFloors } from './checkFloors.ts';
import { checkImports } from './checkImports.ts';
import { checkLists } from './checkLists.ts';
import { checkTexts } from './checkTexts.ts';

/** Runs a command of the installed packages; gives what it printed when it found something. */
function run(command: string): Promise<string> {
  return new Promise((done) => {
    const child = spawn(command, { shell: true, stdio: ['ignore', 'pipe', 'pipe'] });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) {
      stream.setEncoding('utf8').on('data', (text: string) => {
        output += text;
      });
    }
    // `close` comes after both streams have ended, so no output is cut off. Whatever a successful
    // command printed is dropped, and one that fails in silence still gives a text, as an empty
    // one would pass.
    child.on('close', (code) => done(code === 0 ? '' : output.trim() || `${command} ended with code ${code}`));
  });
}

/** Where a name is unknown, the compiler only lists the known ones. */
const explained = (faults: string): string =>
  /not assignable to .* more \.\.\. /.test(faults)
    ? `${faults}\n\nWhere a name isn't assignable to a long list of others, a text is missing in the packs (docs/add-a-text.md), or a screen in its feature.ts (docs/add-a-screen.md).`
    : faults;

/** Faults with the way out of them. */
const withHelp = (faults: string, help: string): string => faults && `${faults}\n\n${help}`;

/**
 * The commands write into a pipe and can't see the terminal themselves, so they are told whether
 * to use colors.
 */
const colors = process.stdout.isTTY ? 'force' : 'off';
/**
 * Commands start while this object is built and run side by side.
 */
const checks: Record<string, Promise<string>> = {
  types: run(`tsc --pretty ${colors === 'force'}`).then(explained),
  'the engine of devices': run(`tsc -p native/engine --pretty ${colors === 'force'}`),
  'lint, format': run(`biome check --error-on-warnings --colors=${colors}`).then((faults) =>
    withHelp(faults, '"npx biome check --write" mends the format and some of the rest.'),
  ),
  'folders and rooms': Promise.resolve([...checkFloors(), ...checkLists()].join('\n')),
  'import circles': Promise.resolve(
    withHelp(
      checkImports().join('\n'),
      'Files must not need each other, be it for a type. Move what two of them need into a file below both, named for its topic.',
    ),
  ),
  'dead exports': Promise.resolve(
    withHelp(
      checkExports().join('\n'),
      'What mini-apps, the host or other pages of the company call by name, or what completes a service\'s list of codes, may stay without a user here: end the comment above it with @public (docs/words.md, "Kept for others").',
    ),
  ),
  texts: Promise.resolve(checkTexts().join('\n')),
};

const summary: string[] = [];
// Awaited in the order of the list, so the report reads the same whichever ends first.
for (const [name, check] of Object.entries(checks)) {
  const faults = await check;
  if (faults) {
    console.error(`\n${name}:\n${faults}`);
    // Sets the code without leaving, so that the remaining checks are still reported.
    process.exitCode = 1;
  }
  summary.push(`${faults ? 'FAILED' : 'ok    '}  ${name}`);
}
// Comes last, to stand below even long lists of faults.
console.log(`\n${summary.join('\n')}`);
