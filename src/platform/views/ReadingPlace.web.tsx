import { useEffect, useRef } from 'react';

import { stopsFrom } from './stopsFrom.web';
import { useIsInFront } from './useIsInFront';

/** By then a sheet that has led here is gone, and a title that comes with the content is there. */
const SECOND_TRY_MS = 600;
/** By then the answer to a dialog has led elsewhere, if it does. */
const ANSWER_MS = 100;

/** Lets a screen reader begin a new screen with its title, and go on where it was on one that people come back to. */
export function ReadingPlace() {
  const isInFront = useIsInFront();
  const places = useRef<(HTMLElement | null)[]>([]);

  useEffect(() => {
    if (!isInFront) return;
    const goOn = () => isNowhere() && (places.current.some(goTo) || goTo(title()));
    const tries = [0, SECOND_TRY_MS].map((millis) => setTimeout(goOn, millis));
    function remember({ target }: FocusEvent) {
      if (!(target instanceof HTMLElement) || target.closest('[aria-modal]')) return;
      const dialog = target.closest('dialog');
      // It gives the focus back, but what had it can have gone meanwhile.
      if (dialog) dialog.onclose = () => tries.push(setTimeout(goOn, ANSWER_MS));
      else places.current = stopsFrom(target);
    }
    document.addEventListener('focusin', remember);
    return () => {
      tries.forEach(clearTimeout);
      document.removeEventListener('focusin', remember);
    };
  }, [isInFront]);

  return null;
}

/** Whoever moves with the Tab key looks for a frame. A browser also draws one for those who have only typed. */
let isTabbing = false;
document.addEventListener('keydown', ({ key }) => void (isTabbing ||= key === 'Tab'), true);
document.addEventListener('pointerdown', () => void (isTabbing = false), true);

const HIDDEN = '[aria-hidden=true]';

/** What had the focus went with its screen, or lies under this one. */
const isNowhere = () => document.activeElement === document.body || Boolean(document.activeElement?.closest(HIDDEN));

const title = () =>
  [...document.querySelectorAll<HTMLElement>('[role=heading]')].find(
    (heading) => heading.textContent && !heading.closest(`${HIDDEN}, [aria-modal]`),
  );

function goTo(element?: HTMLElement | null) {
  // A field would bring up the keyboard. What it stands in is near enough.
  const spot = element?.matches('input, textarea') ? element.parentElement : element;
  if (!spot) return false;
  if (spot.tabIndex < 0) {
    spot.tabIndex = -1;
    spot.style.outline = 'none';
  } else if (!isTabbing) {
    spot.style.outline = 'none';
    spot.addEventListener('blur', () => (spot.style.outline = ''), { once: true });
  }
  spot.focus({ preventScroll: true });
  // Else a dialog that closes would bring a finger that has scrolled on back here.
  document.addEventListener('pointerdown', () => spot.blur(), { capture: true, once: true });
  return document.activeElement === spot;
}
