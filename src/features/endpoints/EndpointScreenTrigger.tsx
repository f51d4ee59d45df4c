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

/** An unseen spot in the bottom left corner. Six quick presses let a tester choose another server. */
export const EndpointScreenTrigger = withAppContext(['appSpace'])(function EndpointScreenTrigger({
  appSpace,
}: {
  appSpace: AppSpace;
}) {
  const [isOpen, setOpen] = useState(false);
  const presses = useRef({ count: 0, pause: stopwatch() });

  function press() {
    const { count, pause } = presses.current;
    presses.current = { count: pause() < LONGEST_PAUSE_MS ? count + 1 : 1, pause: stopwatch() };
    if (presses.current.count === PRESSES) setOpen(!isOpen);
  }

  return (
    <>
      <Pressable accessible={false} tabIndex={-1} style={styles.spot} onPress={press} />
      {isOpen && (
        <Suspense>
          <EndpointScreen endpointManager={appSpace.endpointManager} onClose={() => setOpen(false)} />
        </Suspense>
      )}
    </>
  );
});

const styles = StyleSheet.create({ spot: { position: 'absolute', left: 0, bottom: 0, width: CORNER, height: CORNER } });
