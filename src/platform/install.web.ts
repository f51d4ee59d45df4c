import { browserPhone } from './browser/browserPhone';
import { installPhone } from './phone';

installPhone(browserPhone);
