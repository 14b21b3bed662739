import '#/app/entry';
