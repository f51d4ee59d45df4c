/*
 * Fixes the toilet as the device of a Moment, so that each picture differs by its sign alone.
 */
import { smartToilet } from '../smartToilet';
import { Moment } from './Moment';

export const ToiletAdding = () => <Moment picture={smartToilet} sign="plus" />;
export const ToiletAdded = () => <Moment picture={smartToilet} sign="tick" />;
export const WifiJoined = () => <Moment picture={smartToilet} sign="wifi" />;
export const ToiletKnown = () => <Moment picture={smartToilet} sign="home" />;
