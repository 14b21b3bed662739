import { KivList } from '#/components/list/KivList';
import type { KivListProps } from '#/components/list/listParts';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';

/** Rows across the page; on a wide one they stand in its middle, no longer than the eye follows. */
export function RowList<T>(props: KivListProps<T>) {
  const s = useStyles();
  const isWide = useColumns() > 1;
  return <KivList {...props} contentContainerStyle={[s.rows, isWide && s.pv16]} />;
}

const useStyles = makeStyles(() => ({ rows: { width: '100%', maxWidth: 720, alignSelf: 'center' } }));
