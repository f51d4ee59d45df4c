/*
 * Importing this is enough to make the Android phone the installed one.
 */
import { androidPhone } from './android/androidPhone';
import { installPhone } from './phone';

installPhone(androidPhone);
