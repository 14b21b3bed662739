/*
 * Passes the named export `Invitation` on as the default one, unchanged.
 */
import { Invitation } from './Invitation';

export default Invitation;
