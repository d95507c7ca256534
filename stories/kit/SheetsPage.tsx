/*
 * Opens two bottom sheets from buttons that lie outside them, through refs and not through props.
 * The first sheet has no snap points and holds a list of rows that can grow, while the second has
 * two snap points around a scrolling list. Only the first reports back, when it closes.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';

import { Button, glyph, ListItem } from '../../app/ui';
import { BottomSheet, BottomSheetFlatList, type BottomSheetHandle } from '../../app/ui/sheets/BottomSheet';
import { Outcome, Story } from '../Story';

/**
 * Counts from one: index 0 becomes "Club 1" and the last is "Club 30".
 */
const clubs = Array.from({ length: 30 }, (_, index) => `Club ${index + 1}`);

export function SheetsPage() {
  // Both handles are null until the sheets have mounted, hence the optional calls in the press
  // handlers. On the clubs sheet, index 0 is the snap point of 200.
  const options = useRef<BottomSheetHandle>(null);
  const list = useRef<BottomSheetHandle>(null);
  // Titles are also the React keys. Rows are only ever added, so naming one after the new length
  // keeps them unique: two rows are followed by "Row 3", then "Row 4". Adding one while the sheet
  // is open changes the height of its content.
  const [rows, setRows] = useState(['Share', 'Save as JPG']);
  const [last, setLast] = useState<string>();
  return (
    <View style={{ flex: 1 }}>
      <Story title="BottomSheet" row>
        <Button status="basic" onPress={() => options.current?.expand()}>
          As high as its content
        </Button>
        <Button status="basic" onPress={() => list.current?.snapToIndex(0)}>
          Low
        </Button>
        <Button status="basic" onPress={() => list.current?.expand()}>
          High
        </Button>
        <Outcome value={last} />
      </Story>
      <BottomSheet
        ref={options}
        accessibilityLabel="Options"
        backdrop
        safeBottom
        onClose={() => setLast('closed')}
      >
        {rows.map((title) => (
          <ListItem
            key={title}
            title={title}
            icon={glyph('image-outline')}
            onPress={() => options.current?.close()}
          />
        ))}
        <ListItem
          title="Add a row"
          icon={glyph('plus-outline')}
          onPress={() => setRows([...rows, `Row ${rows.length + 1}`])}
        />
      </BottomSheet>
      <BottomSheet ref={list} accessibilityLabel="Clubs" snapPoints={[200, '75%']}>
        <BottomSheetFlatList data={clubs} renderItem={({ item }) => <ListItem title={item} />} />
      </BottomSheet>
    </View>
  );
}
