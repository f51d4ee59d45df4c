import { Hud } from '../../../common/components/dialogs/Hud';
import { observing } from '../../../common/context/observing';
import { makeUpButton } from '../../calendar/makeUpButton';
import { useActionChange } from '../../calendar/useActionChange';
import type { VisitedAction } from '../../calendar/VisitedAction';
import { ControlButton } from './ControlButton';
import type { JourneyActionLook } from './journeyActionLooks';

interface MakeUpProps {
  visited: VisitedAction;
  look: JourneyActionLook;
  onLeave: () => void;
}

/** Stands in place of an action's buttons on a page that was left open, when today has no such action. */
export const MakeUp = observing(function MakeUp({ visited: { action, calendarActions }, look, onLeave }: MakeUpProps) {
  const { hud, change } = useActionChange(calendarActions);
  const button = makeUpButton(calendarActions, action, { change, leave: onLeave });
  return (
    <>
      <Hud ref={hud} />
      <ControlButton key={button.title} look={look} {...button} />
    </>
  );
});
