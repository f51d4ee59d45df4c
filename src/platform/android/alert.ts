// Android has room for one dialog: a new one ends the one before without an answer, and one that comes while the app is away
// never shows. So the questions wait here.
import { AppState, Alert as SystemAlert } from 'react-native';

import type { Alert } from '../alert';

type Question = Parameters<Alert['show']>[0];

let open: Question[] = [];
let shown: Question | undefined;

function showNewest() {
  open = open.filter(({ withdrawal }) => !withdrawal?.aborted);
  const question = open.at(-1);
  if (!question || question === shown || AppState.currentState === 'background') return;
  shown = question;
  const buttons = question.buttons.map(({ text, onPress }) => ({
    text,
    onPress() {
      open = open.filter((other) => other !== question);
      onPress?.();
      showNewest();
    },
  }));
  SystemAlert.alert(question.title ?? '', question.message, buttons);
}

AppState.addEventListener('change', showNewest);

export const alert: Alert = {
  show(question) {
    open.push(question);
    showNewest();
  },
};
