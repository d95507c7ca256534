/*
 * Asks for a price range in a dialog with two numeric fields. Both numbers live in the selector's
 * state. Each `PriceField` shows its number formatted and reports the number parsed from the new
 * text. The first field's return key moves the focus to the second, and submitting the second does
 * the same as OK.
 */
import { useRef, useState } from 'react';

import { formatPrice, priceFormat } from '../../i18n/numbers';
import { tr } from '../../i18n/tr';
import { Dialog, Input, type InputProps, type TextInputHandle } from '../../ui';

interface Props {
  visible: boolean;
  /** The numbers of the two fields, 0 for an empty one. */
  onSelected(first: number, second: number): void;
  onCancel(): void;
}

/** Keeps the typed prices while it is closed. */
export function PriceSelector({ visible, onSelected, onCancel }: Props) {
  const firstField = useRef<TextInputHandle>(null);
  const secondField = useRef<TextInputHandle>(null);
  const [first, setFirst] = useState(0);
  const [second, setSecond] = useState(0);
  // Returning after the hooks keeps their order the same in each render, as React requires.
  if (!visible) return null;

  // The numbers go out as typed, not sorted: 5000 and then 2000 arrive as (5000, 2000).
  const confirm = () => onSelected(first, second);
  return (
    <Dialog
      title={
        first && second ? `${formatPrice(first)}-${formatPrice(second)}` : tr('screens.squads.sort.price')
      }
      onOk={confirm}
      onCancel={onCancel}
      field={firstField}
    >
      <PriceField
        ref={firstField}
        placeholder={tr('fantasySquad.minPrice')}
        price={first}
        onPrice={setFirst}
        returnKeyType="next"
        onSubmitEditing={() => secondField.current?.focus()}
        blurOnSubmit={false}
      />
      <PriceField
        ref={secondField}
        placeholder={tr('fantasySquad.maxPrice')}
        price={second}
        onPrice={setSecond}
        onSubmitEditing={confirm}
      />
    </Dialog>
  );
}

function PriceField({
  price,
  onPrice,
  ...input
}: InputProps & { price: number; onPrice(price: number): void }) {
  // The text is derived from the number, so whatever non-digits the formatting adds must be
  // stripped before parsing. "1a5" becomes 15, and a text without digits becomes `Number('')`,
  // which is 0 and shows as an empty field.
  return (
    <Input
      {...input}
      inputMode="numeric"
      autoCorrect={false}
      maxLength={10}
      value={price ? priceFormat(price) : ''}
      onChangeText={(text) => onPrice(Number(text.replace(/\D/g, '')))}
    />
  );
}
