/** The sides from which a drawer comes, as the direction of the row that holds the dimmed rest and the panel. */
export const VexaDrawerLayout = { DrawerPosition: { left: 'row-reverse', right: 'row' } } as const;
