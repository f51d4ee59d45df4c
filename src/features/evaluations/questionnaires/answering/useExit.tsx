import { useLayoutEffect, useRef } from 'react';

import { Dialog } from '../../../../common/components/dialogs/Dialog';
import { IconNames } from '../../../../common/components/icons/Icon';
import { closeScreen } from '../../../../navigation/closeScreen';
import { NavigationIconButton } from '../../../../navigation/headerButtons';
import type { ScreenProps } from '../../../../navigation/routeTypes';

/** Puts a cross into the header, and returns what it does. Whoever would lose answers is asked first. */
export function useExit({ navigation, route }: ScreenProps<'EvaluationQuestions'>, hasAnswers: boolean) {
  const isAsking = useRef(false);

  async function exit() {
    if (isAsking.current) return;
    isAsking.current = true;
    const wants = hasAnswers ? await Dialog.confirm({ title: '测评未完成，确定退出？', confirmText: '确定' }) : 'confirm';
    isAsking.current = false;
    if (wants === 'confirm') closeScreen(navigation, route.key);
  }

  useLayoutEffect(() => {
    const cross = () => (
      <NavigationIconButton left icon={IconNames.CLOSE} accessibilityLabel="关闭" onPress={() => void exit()} />
    );
    navigation.setOptions({ headerLeft: cross });
    // eslint-disable-next-line react-hooks/exhaustive-deps -- what it does differs only there
  }, [navigation, hasAnswers]);

  return exit;
}
