import '#/kit/entry';
