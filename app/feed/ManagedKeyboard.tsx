/** The place of the app's one comment bar, which `KeyboardStore` drives. No screen opens it yet. */
export function ManagedKeyboard() {
  return null;
}
