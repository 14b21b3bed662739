import { parseArgs } from 'node:util';
import { build, createServer, preview } from 'vite';
import { FOLDER_TAKEN } from '../web/server/dataFolder.ts';

const { values } = parseArgs({
  options: {
    dev: { type: 'boolean', default: false },
    port: { type: 'string', default: '8080' },
    host: { type: 'boolean', default: false },
    fresh: { type: 'boolean', default: false },
  },
});

if (values.fresh) process.env.SELVO_FRESH = '1';
const port = Number(values.port);
const address = { port, strictPort: true, host: values.host || 'localhost' };

try {
  if (values.dev) {
    const server = await createServer({ server: address });
    await server.listen();
  } else {
    await build({ logLevel: 'warn' });
    await preview({ preview: address });
  }
  console.log(`\n  Selvo is running: http://localhost:${port}/\n`);
} catch (error) {
  const { message, code } = error as NodeJS.ErrnoException;
  const portTaken = /already in use/.test(message);
  if (!portTaken && code !== FOLDER_TAKEN) throw error;
  const advice = `Port ${port} is taken. Stop what runs there, or choose another: npm start -- --port ${port + 1}`;
  console.error(portTaken ? advice : message);
  process.exit(1);
}
