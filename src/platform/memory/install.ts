import { installPhone } from '../phone';
import { createMemoryPhone } from './memoryPhone';

// Every test file starts with a phone; a test that looks into one installs its own.
installPhone(createMemoryPhone().phone);
