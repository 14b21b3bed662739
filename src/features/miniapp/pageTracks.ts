import { KivMa } from '#/shell/track';

/** The fields that name what was pressed or seen. */
const names = { click: ['cls', 'clp'], pv: ['page_id', 'ctp'] } as const;

/** Records what a mini-app's page tells of a press or a view. What else it tells goes along. */
export function recordPageTrack(
  type: keyof typeof names,
  { spm, json_param, ...fields }: Record<string, unknown>,
): void {
  const isName = (field: string) => (names[type] as readonly string[]).includes(field);
  const own = Object.fromEntries(names[type].map((name) => [name, fields[name]]));
  const extra = Object.fromEntries(Object.entries(fields).filter(([field]) => !isName(field)));
  const position = spm === undefined ? undefined : String(spm);
  KivMa.recordWithModel(type, { spm: position, ...own, json_param: json_param ?? JSON.stringify(extra), extra });
}
