/*
 * Reads the options, builds the application unless `--dev` is given, and serves it from this same
 * process. It all runs on import, which `start.mjs` does once TypeScript can be loaded. Failures
 * with a known cause end in one sentence and exit code 1.
 */
import { parseArgs } from 'node:util';
import { build, createServer, preview } from 'vite';
import { FOLDER_TAKEN } from '../web/server/dataFolder.ts';

const USAGE = `npm start -- [options]     builds Selvo and serves it; "npm run dev" serves it with every change at once
  --port 8081   another port than 8080
  --host        for other devices in the network too
  --fresh       begins with untouched demo data`;

function readArguments() {
  try {
    const { values } = parseArgs({
      options: {
        dev: { type: 'boolean', default: false },
        port: { type: 'string', default: '8080' },
        host: { type: 'boolean', default: false },
        fresh: { type: 'boolean', default: false },
        help: { type: 'boolean', short: 'h', default: false },
      },
    });
    // `parseArgs` gives the port as text and itself throws on unknown options. "80a" and "70000"
    // are refused here, with the usage below the message.
    if (!/^\d+$/.test(values.port) || Number(values.port) > 65_535) throw new Error(`"${values.port}" is no port.`);
    return values;
  } catch (error) {
    console.error(`${(error as Error).message}\n\n${USAGE}`);
    return process.exit(1);
  }
}

const values = readArguments();
if (values.help) {
  console.log(USAGE);
  process.exit();
}

if (values.fresh) process.env.SELVO_FRESH = '1';
const port = Number(values.port);
/**
 * With `strictPort` Vite fails on a taken port instead of moving to the next one, which the advice
 * below relies on.
 */
const address = { port, strictPort: true, host: values.host || 'localhost' };

try {
  // `preview` serves what has been built, so the build must be finished first.
  if (!values.dev) await build({ logLevel: 'warn' });
  const server = values.dev
    ? await (await createServer({ server: address })).listen()
    : await preview({ preview: address });
  server.printUrls();
} catch (error) {
  const { message, code, path } = error as NodeJS.ErrnoException;
  const portTaken = /already in use/.test(message);
  const isLocked = path && /^(EACCES|EPERM|EROFS)$/.test(code ?? '');
  // Anything else is thrown on, with its stack.
  if (!portTaken && !isLocked && code !== FOLDER_TAKEN) throw error;
  const advice = `Port ${port} is taken. Stop what runs there, or choose another: npm start -- --port ${port + 1}`;
  const permission = `Selvo may not write to ${path}. Start it in a folder where you may.`;
  console.error(portTaken ? advice : isLocked ? permission : message);
  process.exit(1);
}
