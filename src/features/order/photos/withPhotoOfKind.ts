import type { PhotoBinding } from './photoRecords';

/** Photos that wait to be bound together, with this one in place of an earlier one of its kind for the same order. */
export const withPhotoOfKind = (waiting: readonly PhotoBinding[], photo: PhotoBinding): readonly PhotoBinding[] => [
  ...waiting.filter((one) => one.imageType !== photo.imageType || one.businessOrderNum !== photo.businessOrderNum),
  photo,
];
