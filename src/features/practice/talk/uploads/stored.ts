/** Where the videos stand that haven't arrived yet, with those of the last weeks. */
export const STORED_UPLOADS = 'aisim_uploads';
