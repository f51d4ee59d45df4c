import { useEffect, useState } from 'react';

import { BleManager } from '../bluetooth';
import { WindowEdges } from '../common/components/edges/WindowEdges';
import { Boundary } from '../common/components/placeholders/Boundary';
import { ThemeProvider } from '../common/components/theme';
import { AppContext } from '../common/context/AppContext';
import { AppContextProvider } from '../common/context/withAppContext';
import { OverlayHost } from '../platform/overlays';
import { phone } from '../platform/phone';
import { DeviceToolNavigator } from './DeviceToolNavigator';
import { TaskManager } from './TaskManager';
import { TASK_TYPES } from './taskTypes';

/** Shared screens ask for stores of an account, and get none. */
const withoutAccount = new AppContext(null);

function start() {
  const taskManager = new TaskManager(TASK_TYPES);
  void taskManager.load();
  return taskManager;
}

/** An app of its own for those who test toilets. It knows no accounts and no server, and keeps its tasks on the phone. */
export default function DeviceToolRoot() {
  const [taskManager] = useState(start);
  useEffect(() => {
    phone.splashScreen.hide();
    BleManager.start();
  }, []);
  return (
    <AppContextProvider value={withoutAccount}>
      <ThemeProvider>
        <WindowEdges>
          <DeviceToolNavigator taskManager={taskManager} />
          <OverlayHost frame={Boundary} />
        </WindowEdges>
      </ThemeProvider>
    </AppContextProvider>
  );
}
