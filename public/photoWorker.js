// Unpacks and packs photos beside the page, which would stand still meanwhile. It answers nothing when it can't.

/** The pixels of a picture file, at most `longestSide` long, with their colours multiplied by alpha. */
async function unpack({ file, longestSide }) {
  const image = await createImageBitmap(file);
  const scale = Math.min(1, longestSide / Math.max(image.width, image.height));
  const [width, height] = [image.width, image.height].map((side) => Math.ceil(side * scale));
  const context = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true });
  context.imageSmoothingQuality = 'high';
  context.drawImage(image, 0, 0, width, height);
  image.close();
  const { data } = context.getImageData(0, 0, width, height);
  for (let at = 0; at < data.length; at += 4) {
    const alpha = data[at + 3] / 255;
    if (alpha < 1) for (let part = at; part < at + 3; part++) data[part] *= alpha;
  }
  return { width, height, pixels: new Uint8Array(data.buffer) };
}

/** A picture file of these pixels. */
async function pack({ pixels, width, height, type, quality }) {
  const canvas = new OffscreenCanvas(width, height);
  const context = canvas.getContext('2d', { willReadFrequently: true });
  context.putImageData(new ImageData(new Uint8ClampedArray(pixels.buffer), width, height), 0, 0);
  return canvas.convertToBlob({ type, quality });
}

onmessage = async ({ data }) => {
  const answer = await (data.file ? unpack(data) : pack(data)).catch(() => undefined);
  postMessage(answer, answer?.pixels ? [answer.pixels.buffer] : []);
};
