/*
 * Joins the camera to a code reader: each code goes to `onBarCodeRead`, whose handlers get the
 * stores, the moves from this screen, and two helpers made here, `isOpen` and `waitFor`. A refused
 * camera leads straight back.
 */
import { useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { Hud } from '../../common/components/dialogs/Hud';
import { useHasLeft } from '../../common/components/hooks/useHasLeft';
import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';
import { movesFrom } from '../../navigation/movesFrom';
import type { ScreenProps } from '../../navigation/routeTypes';
import { CodeCamera } from './CodeCamera';
import { createCodeReader } from './createCodeReader';

type ScannerProps = FromAppContext<'orderManager' | 'userProfile'> & ScreenProps<'Scan'>;

const HALF_HUD = 26;

/** The camera over the whole screen. It takes the person on to what the code before it stands for. */
const Scanner = withAppContext(['orderManager', 'userProfile'])(function Scanner({
  orderManager,
  userProfile,
  navigation,
  route,
}: ScannerProps) {
  const { height } = useWindowDimensions();
  const hasLeft = useHasLeft();
  const hud = useRef<Hud>(null);

  const here = movesFrom(navigation, route.key);
  const isOpen = () => !hasLeft() && navigation.isFocused();
  // The spinner goes whether the work succeeds or fails, and the outcome is passed on, so a
  // failure still reaches the caller.
  async function waitFor<Result>(work: Promise<Result>) {
    // Without a mask, so that the person can still go back.
    hud.current?.show({ loading: true, mask: false, delay: Hud.DELAY_NETWORK, offset: height / 2 - HALF_HUD });
    return work.finally(() => hud.current?.dismiss());
  }
  // Anything but an array becomes `undefined`, which lets the reader's default list apply.
  const handlers = Array.isArray(route.params?.handlers) ? route.params.handlers : undefined;
  // Made once, in the state initializer, because the reader remembers whether it is busy. One made
  // at each render would start out idle and take the same code again while the first is handled.
  // It also means that the reader keeps the `handlers` of the first render.
  const [onBarCodeRead] = useState(() => createCodeReader({ handlers, here, orderManager, userProfile, isOpen, waitFor }));

  return (
    <>
      <Hud ref={hud} />
      <CodeCamera onCode={onBarCodeRead} onRefused={() => here.goBack()} />
    </>
  );
});

export default Scanner;
