/** A pointer's press, at the time when the browser sends its click. */
export interface Press {
  byMouse: boolean;
  /**
   * The press is the second half of a double tap, and the first tap has put something else under the finger.
   */
  isSecondTap: boolean;
  /** The action of this press has put something else under the pointer. */
  targetChanged: boolean;
  /** The pointer moved too far for a tap. */
  moved: boolean;
  /** The view under the pointer moves with a drag. */
  drags: boolean;
  /** Where the browser sends the click, seen from the pressed element. `gone`: that has left the page. */
  lands: 'within' | 'around' | 'beside' | 'gone';
}

/** `redirected`: the click goes to the pressed element, not to the one that the browser picked. */
export type Verdict = 'counts' | 'dropped' | 'redirected';

export function judgeClick({ byMouse, isSecondTap, targetChanged, moved, drags, lands }: Press): Verdict {
  // A button that moves with the mouse is still under it at the end of a drag, so the browser sends a click.
  if (isSecondTap || (moved && drags)) return 'dropped';
  // A gesture acts when the finger lifts. The browser sends the click later, to whatever lies there now, such
  // as the dialog that the gesture has opened.
  if (targetChanged) return !byMouse && (lands === 'beside' || lands === 'gone') ? 'dropped' : 'counts';
  // A row of an opening sheet may move away under the finger, or a toast may cover the button. Then the
  // browser sends the click to a neighbour or to a parent.
  return !moved && (lands === 'beside' || lands === 'around') ? 'redirected' : 'counts';
}
