/*
 * Puts the text inputs side by side in their variants: three validated fields, three plain ones
 * and a search field. Just the username field is wired to the page: its info callback switches the
 * caption on and off, and what it reports on change goes into a short log shown by Outcome. The
 * other fields get fixed starting values and no handlers.
 */
import { useState } from 'react';

import {
  EmailIconFill,
  EyeOffIconFill,
  EyeOnIconFill,
  Input,
  PersonIconFill,
  SearchField,
  ValidationInput,
} from '../../app/ui';
import { Outcome, Story } from '../Story';

/**
 * The length is bound first, so the field receives a plain text-to-boolean check. The bound is
 * inclusive: atLeast(3) accepts "abc" and rejects "ab". The password field starts with "short",
 * five characters, which atLeast(6) rejects.
 */
const atLeast = (length: number) => (text: string) => text.length >= length;

export function FieldsPage() {
  // Undefined until the first change. After that it holds the last five reports, oldest first,
  // with a missing text kept as null.
  const [reports, setReports] = useState<(string | null)[]>();
  const [showHint, setShowHint] = useState(false);
  return (
    <>
      <Story title="ValidationInput">
        <ValidationInput
          placeholder="Username"
          icon={PersonIconFill}
          validator={atLeast(3)}
          caption={showHint ? 'At least three letters' : undefined}
          onShowInfo={setShowHint}
          onChangeText={(text) => setReports((before = []) => [...before, text ?? null].slice(-5))}
        />
        <ValidationInput
          placeholder="Email"
          keyboardType="email-address"
          icon={EmailIconFill}
          validator={(text) => text.includes('@')}
          value="coach@kovira.example"
        />
        <ValidationInput
          placeholder="Password"
          secureTextEntry
          icon={EyeOffIconFill}
          insecureIcon={EyeOnIconFill}
          validator={atLeast(6)}
          value="short"
        />
        <Outcome value={reports} />
      </Story>
      <Story title="Input">
        <Input label="Squad name" defaultValue="Sunday XI" caption="Others see it on your profile" />
        <Input label="About you" placeholder="A few words" multiline textStyle={{ minHeight: 96 }} />
        <Input label="Member since" value="March 2024" disabled />
      </Story>
      <Story title="SearchField">
        <SearchField />
      </Story>
    </>
  );
}
