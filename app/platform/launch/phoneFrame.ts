export interface PhoneFrame {
  /** On a wide window, loads the app again inside a phone-sized frame and answers true. */
  showIfWide(): boolean;
}

export const phoneFrame: PhoneFrame = { showIfWide: () => false };
