import { resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';
import { chartPage } from './web/server/chartPage.ts';
import { keptScripts } from './web/server/keptScripts.ts';
import { laterFiles } from './web/server/laterFiles.ts';
import { localServices } from './web/server/localServices.ts';
import { startFiles, startModule } from './web/server/startFiles.ts';
import { typeface } from './web/server/typeface.ts';

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url));

/** The settings of a deployment: hosts, ids, environment. Another file is named by SELVO_DEPLOYMENT. */
const deployment = resolve(process.env.SELVO_DEPLOYMENT ?? at('./deployment.json'));

const webFirst = ['.web.tsx', '.web.ts', '.web.js', '.mjs', '.js', '.mts', '.ts', '.jsx', '.tsx', '.json'];

export default defineConfig(({ mode }) => ({
  root: at('./web'),
  // In tests too, files are named from the top of the project.
  publicDir: at('./web/public'),
  plugins: [react(), localServices(), typeface(), chartPage(), startFiles(), laterFiles(), keptScripts()],
  resolve: {
    alias: [
      { find: /^#\//, replacement: `${at('./src')}/` },
      { find: '#deployment', replacement: deployment },
      { find: /^react-native$/, replacement: at('./web/react-native.ts') },
      { find: /^react-native-svg$/, replacement: at('./web/svg.ts') },
    ],
    extensions: webFirst,
    mainFields: ['browser', 'module', 'jsnext:main', 'jsnext', 'main'],
    dedupe: ['react', 'react-dom', 'react-native-web'],
  },
  define: {
    __DEV__: JSON.stringify(mode !== 'production'),
    global: 'globalThis',
    'process.env.NODE_ENV': JSON.stringify(mode === 'production' ? 'production' : mode),
  },
  optimizeDeps: {
    // Found only while the page runs; without these lines it would reload in the middle of its first start.
    include: [
      'react-native-web',
      'react-native-web/dist/exports/Text/TextAncestorContext.js',
      'zxing-wasm/reader',
      'uqr',
      'sql.js',
      'fflate',
      'pdfjs-dist/legacy/build/pdf.mjs',
    ],
    rolldownOptions: {
      resolve: { extensions: webFirst },
      // Packages that the dev server bundles must share the page's own module, not get a copy of it with a state of its own.
      plugins: [
        {
          name: 'selvo-one-react-native',
          resolveId: (id: string) => (id === 'react-native' ? { id: '/react-native.ts', external: true } : null),
        },
      ],
    },
  },
  build: {
    outDir: at('./dist/web'),
    emptyOutDir: true,
    chunkSizeWarningLimit: 2000,
    license: { fileName: 'licenses.md' },
    rolldownOptions: {
      // A picture loads with the screen that shows it, although the start knows the map that names them all.
      treeshake: { moduleSideEffects: [{ test: /\/src\/components\/images\//, sideEffects: false }] },
      output: {
        codeSplitting: {
          groups: [
            // The page runs this before it knows whether it shows the application or its frame.
            {
              name: 'preload',
              test: /vite\/preload-helper|web\/(keptScripts|outlastDrops|givenOnce|frame\/devices|host\/server)|shell\/(once|clock)|rolldown\/runtime/,
              priority: 2,
            },
            // What the start needs is one file, not one for each part that some screen needs too.
            { name: 'application', test: startModule, priority: 1 },
            // What follows the login is another one.
            { name: 'features', test: /src\/(app\/laterFeatures|features\/session\/login\/loginSteps)\.ts$/ },
            { name: 'icons', test: /lucide-react-native.*[\\/]icons[\\/]/, minShareCount: 2 },
          ],
        },
      },
    },
  },
}));
