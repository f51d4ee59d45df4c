import { Suspense, useRef, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import type { AppSpace } from '../../app/AppSpace';
import { withAppContext } from '../../common/context/withAppContext';
import { lazyScreen } from '../../common/lazyScreen';
import { stopwatch } from '../../ground/clock';

const EndpointScreen = lazyScreen(() => import('./EndpointScreen'));

/** Its side. Screens keep what people need out of that corner, also while they scroll. */
export const CORNER = 50;
const PRESSES = 6;
const LONGEST_PAUSE_MS = 300;

interface EndpointScreenTriggerProps {
  appSpace: AppSpace;
  /** The first questions: they belong to an account, which another server would get to know. So that one has to leave. */
  isInAccount?: boolean;
}

/**
 * An unseen spot in the bottom left corner. Six quick presses let a tester choose another server, but not while the phone
 * holds accounts: their tokens would go there.
 */
export const EndpointScreenTrigger = withAppContext(['appSpace'])(function EndpointScreenTrigger({
  appSpace,
  isInAccount = false,
}: EndpointScreenTriggerProps) {
  const [isOpen, setOpen] = useState(false);
  const presses = useRef({ count: 0, pause: stopwatch() });

  function press() {
    const { count, pause } = presses.current;
    presses.current = { count: pause() < LONGEST_PAUSE_MS ? count + 1 : 1, pause: stopwatch() };
    const isAllowed = appSpace.userSpaces.length <= Number(isInAccount);
    if (presses.current.count === PRESSES && isAllowed) setOpen(!isOpen);
  }

  return (
    <>
      <Pressable accessible={false} tabIndex={-1} style={styles.spot} onPress={press} />
      {isOpen && (
        <Suspense>
          <EndpointScreen appSpace={appSpace} onClose={() => setOpen(false)} />
        </Suspense>
      )}
    </>
  );
});

const styles = StyleSheet.create({ spot: { position: 'absolute', left: 0, bottom: 0, width: CORNER, height: CORNER } });
