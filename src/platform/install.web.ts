// Lets screens load when they are first opened.
import 'expo';

import { browserPhone } from './browser/browserPhone';
import { installPhone } from './phone';

installPhone(browserPhone);
