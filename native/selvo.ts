import '#/shell/app/entry';
