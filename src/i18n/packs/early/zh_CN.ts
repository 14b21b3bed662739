/*
 * Merges two Simplified Chinese text files; session wins on a shared key.
 */
import early from '../zh_CN/early.json';
import session from '../zh_CN/session.json';

export default { ...early, ...session };
