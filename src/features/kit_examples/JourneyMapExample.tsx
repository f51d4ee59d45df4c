/*
 * Opens the journey map on one of three prepared days, chosen by the route's `day` parameter. The
 * session and feedback of the app's own manager go into a `MapJourneys`, whose getters answer from
 * the prepared day. The home screen gets that manager along with the day's journey id, so both
 * must come from the same entry.
 */
import dayjs from 'dayjs';
import { useState } from 'react';

import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';
import { clock } from '../../ground/clock';
import type { ScreenProps } from '../../navigation/routeTypes';
import { JourneyManager } from '../journeys/JourneyManager';
import { JourneyV4Home } from '../journeys/map/shared/JourneyV4Home';

/**
 * Turns a map of types to titles into a list with one common state: 'done' with drink_water gives
 * { type: 'drink_water', title: '喝水', state: 'done' }.
 */
const actionsOf = (state: string, titles: Record<string, string>) =>
  Object.entries(titles).map(([type, title]) => ({ type, title, state }));

const done = actionsOf('done', { drink_water: '喝水', morning_urine: '晨尿检测' });
const manyActions = [
  ...actionsOf('planned', { evening_blood_pressure: '晚间血压' }),
  ...actionsOf('expired', { morning_blood_pressure: '晨间血压' }),
  ...actionsOf('active', { meditation: '冥想', aerobic_exercise: '有氧运动', sunbathe: '晒太阳' }),
  ...actionsOf('done', { supply_vc: '补充维生素C', take_medicine: '吃药', supply_calcium: '喝牛奶' }),
  ...done,
];

const days = {
  done: { id: 'scientificTestPlanning', title: '科学检测之旅', isJoined: true, actions: done },
  busy: { id: 'preciseNutrition', title: '精准营养之旅', isJoined: true, actions: manyActions },
  notJoined: { id: 'emotionRelieve', title: '情绪舒缓之旅', isJoined: false, actions: [] },
};

/**
 * Looks at own keys only, so a missing parameter (read as 'undefined') or a word like 'toString'
 * is refused and the screen falls back to 'done'.
 */
const isDay = (value: unknown): value is keyof typeof days => Object.keys(days).includes(String(value));

const kinds = { active: { type: 'progress' }, done: { type: 'punch_the_clock' }, expired: { type: 'punch_the_clock' } };

/** The server has no journey with a map. */
class MapJourneys extends JourneyManager {
  constructor(
    { session, feedBack }: JourneyManager,
    private readonly day: (typeof days)[keyof typeof days],
  ) {
    super(session, feedBack);
  }

  override get journeyPlans() {
    const { id: journey, actions } = this.day;
    const planned = actions.map(({ type, state }) => {
      // A finished action has its full 4 of 4, an active one 3; planned and expired ones find no
      // entry and get undefined.
      const progress = { done: 4, active: 3 }[state];
      return { type, state, progress, target: 4, journeys: [journey] };
    });
    // Today and tomorrow carry the same actions. Each detail takes the action's type as its id,
    // which is how a planned action finds its title.
    return {
      plan: [0, 1].map((later) => ({ date: dayjs(clock.today).add(later, 'day').format('YYYY-MM-DD'), actions: planned })),
      details: actions.map(({ type: id, title }) => ({ id, title, scale: 'time', actions: kinds })),
    };
  }

  override get journeyList() {
    const { id, title } = this.day;
    return [{ id, title, period: 21 }];
  }

  /**
   * Empty for the day that is not joined, though `journeyList` still offers its journey.
   */
  override get joinedJourneyList() {
    return this.day.isJoined ? [{ id: this.day.id, state: 'running' }] : [];
  }
}

type Props = ScreenProps<'JourneyV4Home'> & FromAppContext<'journeyManager'>;

function JourneyMapExample({ navigation, route: { params }, journeyManager: own }: Props) {
  // Chosen when the screen mounts. A later change of the parameter does not reach a mounted
  // screen, which keeps day and manager in step.
  const [day] = useState(() => days[isDay(params?.day) ? params.day : 'done']);
  const [journeyManager] = useState(() => new MapJourneys(own, day));
  return <JourneyV4Home id={day.id} navigation={navigation} journeyManager={journeyManager} />;
}

export default withAppContext(['journeyManager'])(JourneyMapExample);
