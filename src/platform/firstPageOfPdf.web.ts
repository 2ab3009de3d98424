import { Asset } from 'expo-asset';

const PIXELS_PER_POINT = 2;

/** The engine is large and rarely needed, so it comes only now. */
async function openEngine() {
  const [{ PDFiumLibrary }, engine] = await Promise.all([
    import('@hyzyla/pdfium'),
    import('@hyzyla/pdfium/pdfium.wasm'),
  ]);
  return PDFiumLibrary.init({ wasmUrl: Asset.fromModule(engine.default).uri });
}

/** A picture of the first page of a PDF; both as Base64 text. */
export async function firstPageOfPdf(pdf: string): Promise<string> {
  const engine = await openEngine();
  try {
    const bytes = Uint8Array.from(atob(pdf), (character) => character.charCodeAt(0));
    const document = await engine.loadDocument(bytes);
    const { width, height, data } = await document.getPage(0).render({ scale: PIXELS_PER_POINT });

    const canvas = window.document.createElement('canvas');
    Object.assign(canvas, { width, height });
    const pixels = new ImageData(new Uint8ClampedArray(data), width, height);
    canvas.getContext('2d')?.putImageData(pixels, 0, 0);
    return canvas.toDataURL('image/png').split(',')[1] ?? '';
  } finally {
    engine.destroy();
  }
}
