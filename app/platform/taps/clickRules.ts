/** What is known of a pointer's press when the browser makes a click of it. */
export interface Press {
  byMouse: boolean;
  /** It is the rest of a double tap whose first tap has put something else under the finger. */
  isRest: boolean;
  /** Its own doing has put something else under the pointer. */
  changedGround: boolean;
  /** It went further than a tap may. */
  moved: boolean;
  /** What lies under it moves along with a drag. */
  drags: boolean;
  /** Where the browser sends the click, seen from what was pressed. `gone`: that has left the page. */
  lands: 'within' | 'around' | 'beside' | 'gone';
}

/** `redirected`: it belongs to what was pressed, not to where the browser sends it. */
export type Verdict = 'counts' | 'dropped' | 'redirected';

export function judgeClick({ byMouse, isRest, changedGround, moved, drags, lands }: Press): Verdict {
  // A button that moves with the mouse is still under it at the end, and the browser calls that a click.
  if (isRest || (moved && drags)) return 'dropped';
  // A gesture acts when the finger lifts. Only then does the browser make the click, and gives it to whatever lies
  // there by now: the dialog that the gesture has opened.
  if (changedGround) return !byMouse && (lands === 'beside' || lands === 'gone') ? 'dropped' : 'counts';
  // A row of a rising sheet moves on under the finger, or a message comes over the button: the browser gives the
  // click to a neighbour then, or to nobody.
  return !moved && (lands === 'beside' || lands === 'around') ? 'redirected' : 'counts';
}
