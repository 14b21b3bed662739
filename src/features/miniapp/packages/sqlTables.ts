/** The columns of each table, in the order in which the tables are made. */
export const sqlColumns: Readonly<Record<string, readonly string[]>> = {
  ma_local_value: ['ma_uuid varchar', 'key varchar', 'value varchar', 'PRIMARY KEY (ma_uuid,key)'],
  ostra_version: [
    'uid varchar UNIQUE',
    'version varchar',
    'resource_url varchar',
    'resource_status integer',
    'application_type integer',
  ],
};

const quoted = (text: string) => `'${text.replaceAll("'", "''")}'`;

function literal(value: unknown): string {
  if (value === undefined || value === null) return "''";
  if (typeof value === 'number') return String(value);
  if (typeof value === 'boolean') return value ? '1' : '0';
  return quoted(value instanceof Date ? value.toISOString() : String(value));
}

/** A statement for each record that writes these fields of it into those columns, in place of an earlier row. */
export const getSqlParamList = <T extends object>(
  records: readonly T[],
  fields: ReadonlyArray<keyof T>,
  columns: readonly string[],
  table: string,
): { sql: string }[] =>
  records.map((record) => ({
    sql: `INSERT OR REPLACE INTO ${table} (${columns.join(',')}) VALUES (${fields
      .map((field) => literal(record[field]))
      .join(',')})`,
  }));
