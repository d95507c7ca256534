/**
 * Wraps the settings of a gesture inside a list. Otherwise, in a browser, a finger on the gesture's view
 * can't scroll the list. The `touchAction` of the `GestureDetector` doesn't help, because it gets lost when
 * the gesture's settings change.
 */
export const letListScroll = <Settings>(settings: Settings): Settings => ({
  ...settings,
  touchAction: 'pan-y',
});
