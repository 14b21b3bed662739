import { join } from 'node:path';
import { sourceFiles } from './sourceFiles.ts';

/** From the ground to the roof: each floor of `src/` knows only those before it. */
const floors = ['shell', 'kit', 'i18n', 'host', 'components', 'net', 'features', 'app'];

const IMPORT = /(?:^(import|export)\s(type\s)?(?:[^;'"]*?\sfrom\s)?\s*|\bimport\()['"]([#.][^'"]+)['"]/gm;

interface Import {
  file: string;
  target: string;
  isType: boolean;
}

/** As imports name a file, whatever platform it is for. */
export const withoutEnd = (path: string): string =>
  path.replace(/(\/index)?(\.(web|native|android|ios))?(\.tsx?)?$/, '');

/** The file that an import leads to, without its end. */
export const targetOf = (file: string, name: string): string =>
  withoutEnd(name.startsWith('#/') ? join('src', name.slice(2)) : join(file, '..', name));

/** Who names which file; targets are written without their ends. */
export const importsOf = (files: ReadonlyMap<string, string>): Import[] =>
  [...files].flatMap(([file, text]) =>
    [...text.matchAll(IMPORT)].map(([, , type, name = '']) => ({
      file,
      target: targetOf(file, name),
      isType: Boolean(type),
    })),
  );

const roomOf = (path: string) => /^src\/features\/(\w+)\//.exec(path)?.[1];

const floorOf = (path: string) => path.split('/')[1] ?? '';

function leadsUp({ file, target }: Import): string | undefined {
  const [from, to] = [floorOf(file), floorOf(target)];
  if (from === 'kit' && to === 'shell' && target !== 'src/shell/hostModule') {
    return `${file} imports ${target}: the kit is a script of its own, which knows only itself and shell/hostModule`;
  }
  if (!target.startsWith('src/') || floors.indexOf(to) <= floors.indexOf(from)) return undefined;
  return `${file} imports ${target}: src/${from} lies below src/${to}. Take it as a property, dispatch an action, or move what both need down`;
}

/** Two rooms of `src/features` that need each other, with the files that do. */
function roomCircles(imports: readonly Import[]): string[] {
  const needs = new Map<string, Map<string, string>>();
  for (const { file, target, isType } of imports) {
    const [from, to] = [roomOf(file), roomOf(target)];
    if (isType || !from || !to || from === to) continue;
    const others = needs.get(from) ?? new Map<string, string>();
    needs.set(from, others.set(to, `${file} -> ${target}`));
  }
  const circles: string[] = [];
  const done = new Set<string>();
  const visit = (room: string, trail: readonly string[]) => {
    const start = trail.indexOf(room);
    if (start >= 0) {
      const rooms = [...trail.slice(start), room];
      const files = rooms.slice(1).map((next, i) => needs.get(rooms[i] ?? '')?.get(next));
      circles.push(`${rooms.join(' -> ')}: rooms meet through actions and routes\n    ${files.join('\n    ')}`);
    }
    if (done.has(room)) return;
    done.add(room);
    for (const next of needs.get(room)?.keys() ?? []) visit(next, [...trail, room]);
  };
  for (const room of needs.keys()) visit(room, []);
  return circles;
}

/** Imports that lead up, and features that need each other. Features may know each other's types. */
export function floorFaults(files: ReadonlyMap<string, string>): string[] {
  const imports = importsOf(files);
  return [...imports.flatMap((one) => leadsUp(one) ?? []), ...roomCircles(imports)];
}

export const checkFloors = (): string[] => floorFaults(sourceFiles('src'));
