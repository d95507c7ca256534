/**
 * Wraps the settings of a gesture inside a list, or in a browser no finger could scroll the list over it.
 * The detector takes a `touchAction` too, but loses it whenever the gesture is drawn with new settings.
 */
export const letListScroll = <Settings>(settings: Settings): Settings => ({
  ...settings,
  touchAction: 'pan-y',
});
