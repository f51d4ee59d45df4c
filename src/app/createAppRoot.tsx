// It measures the window, which a keyboard can make smaller later.
import '../common/components/edges/deviceSize';

import { autorun, configure, makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';

import { WindowEdges } from '../common/components/edges/WindowEdges';
import { Boundary } from '../common/components/placeholders/Boundary';
import { LoadFailedView } from '../common/components/placeholders/LoadFailedView';
import { ActionSheetProvider } from '../common/components/sheets/ActionSheetProvider';
import { ThemeProvider } from '../common/components/theme';
import { AppContext } from '../common/context/AppContext';
import { AppContextProvider } from '../common/context/withAppContext';
import { EventsAgent } from '../features/analytics/EventsAgent';
import { keepScriptUpToDate } from '../features/updates/keepScriptUpToDate';
import { UpdateCheckDialog } from '../features/updates/UpdateCheckDialog';
import { stopwatch } from '../ground/clock';
import { initializeError } from '../ground/errors';
import { reasonOf } from '../ground/requests';
import { Hooks } from '../navigation/Hooks';
import { OverlayHost } from '../platform/overlays';
import { phone } from '../platform/phone';
import { AppSpace } from './AppSpace';
import { loadFeatures, RootView } from './RootView';

const SPLASH_MS = 200;

/** Whether the app space stands, and why not. */
class StartUp {
  ended = false;
  sinceEnd = () => 0;
  context: AppContext | null = null;

  constructor() {
    makeAutoObservable<this, 'run'>(this, { run: false, sinceEnd: false });
    void this.run();
  }

  private async run() {
    try {
      silenceConsole();
      initializeError();
      configure({ enforceActions: 'observed' });
      const appSpace = await AppSpace.create({ hooks: new Hooks(loadFeatures) });
      keepScriptUpToDate(appSpace.updateChecker);
      this.end(AppContext.create(appSpace));
    } catch (error) {
      EventsAgent.onJSError(error);
      console.error(error);
      phone.alert.show({
        title: `App初始化错误: ${reasonOf(error, '请重新打开应用')}`,
        buttons: [{ text: '确认' }],
      });
      this.end(null);
    }
  }

  private end(context: AppContext | null) {
    this.context = context;
    this.ended = true;
    this.sinceEnd = stopwatch();
  }
}

/** The way on begins with fresh screens: what a link or a message has opened is closed. */
const AppFailed = ({ onRetry }: { onRetry: () => void }) => (
  <LoadFailedView titleTop="应用出错了" titleBottom="已保存的数据不受影响" buttonText="回到首页" onRetry={onRetry} />
);

function silenceConsole() {
  const silent = () => {};
  Object.assign(console, { debug: silent, info: silent, log: silent, warn: silent, error: silent });
}

/** Starts the app, and returns the provider of its root component. */
export function createAppRoot() {
  const startUp = new StartUp();

  const AppRoot = observer(function AppRoot() {
    useEffect(() => autorun(() => startUp.ended && phone.splashScreen.hide(), { delay: SPLASH_MS }), []);
    // A drawing that took longer than that need not wait for the timer's turn.
    const { context } = startUp;
    useEffect(() => {
      if (context && startUp.sinceEnd() >= SPLASH_MS) phone.splashScreen.hide();
    }, [context]);

    // Until the start has ended the splash screen shows; after a failure, only the alert.
    if (!startUp.context) return null;
    return (
      <AppContextProvider value={startUp.context}>
        <Boundary instead={(retry) => <AppFailed onRetry={retry} />}>
          <ThemeProvider>
            <WindowEdges>
              <ActionSheetProvider>
                <RootView />
              </ActionSheetProvider>
              <Boundary>
                <UpdateCheckDialog />
              </Boundary>
              <OverlayHost frame={Boundary} />
            </WindowEdges>
          </ThemeProvider>
        </Boundary>
      </AppContextProvider>
    );
  });

  return () => AppRoot;
}
