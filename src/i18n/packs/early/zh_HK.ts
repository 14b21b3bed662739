/*
 * Merges two Hong Kong text files; session wins on a shared key.
 */
import early from '../zh_HK/early.json';
import session from '../zh_HK/session.json';

export default { ...early, ...session };
