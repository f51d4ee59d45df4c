import { ToiletTestTask } from './toilet_test/ToiletTestTask';
import { ToiletTestTaskCover } from './toilet_test/ToiletTestTaskCover';
import { ToiletTestTaskScreen, toiletTestTaskHeader } from './toilet_test/ToiletTestTaskScreen';

/** What makes up each type of task: its class, its card in the list, and its screen with its route. */
export const TASK_TYPES = {
  [ToiletTestTask.TYPE]: {
    clazz: ToiletTestTask,
    cover: ToiletTestTaskCover,
    screen: ToiletTestTaskScreen,
    options: toiletTestTaskHeader,
    route: 'TestingToiletTask',
  },
} as const;
