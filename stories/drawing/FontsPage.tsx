import { Paragraph, Skia } from '@shopify/react-native-skia';
import { useMemo } from 'react';

import { FontItem } from '../../app/editor/model/fonts/FontItem';
import { allFonts } from '../../app/editor/model/fonts/fontTable';
import { buildParagraph } from '../../app/editor/model/text/textLayout';
import { useFace } from '../../app/editor/layers/text/useFace';
import { StillDrawing } from '../../app/platform/drawing/StillDrawing';
import { useLoaded } from '../../app/platform/drawing/useLoaded';
import { Text } from '../../app/ui';
import { Story } from '../Story';

const SAMPLE = 'Goal 90 Żółć Гол ⚽🔥🇵🇱';
const WIDTH = 320;
const fonts = allFonts.map((entry) => new FontItem(entry));
for (const font of fonts) font.deserialize({ size: 20, alignment: 'left', useItalic: true });

function Sample({ font }: { font: FontItem }) {
  const provider = useLoaded(font.fontFamily, () => font.getSkiaFont(SAMPLE));
  const paragraph = useMemo(() => {
    const foreground = Skia.Paint();
    foreground.setColor(Skia.Color('#9277FF'));
    return provider ? buildParagraph(SAMPLE, font, provider, { foreground }) : null;
  }, [font, provider]);
  return <Paragraph paragraph={paragraph} x={0} y={0} width={WIDTH} />;
}

/** A font in a React Native text, and in Skia with its fallback fonts. */
function FontStory({ font }: { font: FontItem }) {
  return (
    <Story title={font.fontFamily}>
      <Text style={{ fontFamily: useFace(font.fontFamily), fontSize: 24, lineHeight: 38 }}>{font.title}</Text>
      <StillDrawing name={font.title} width={WIDTH} height={44}>
        <Sample font={font} />
      </StillDrawing>
    </Story>
  );
}

export const FontsPage = () => fonts.map((font) => <FontStory key={font.id} font={font} />);
