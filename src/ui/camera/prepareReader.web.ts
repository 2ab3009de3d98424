import { Asset } from 'expo-asset';

let preparing: Promise<void> | undefined;

/** The reader's engine comes with the application, and only when a code is to be read. */
async function prepare(): Promise<void> {
  const [{ prepareZXingModule }, engine] = await Promise.all([
    import('barcode-detector'),
    import('zxing-wasm/reader/zxing_reader.wasm'),
  ]);
  const { uri } = Asset.fromModule(engine.default);
  prepareZXingModule({ overrides: { locateFile: () => uri } });
}

export function prepareReader(): Promise<void> {
  preparing ??= prepare().catch((error) => {
    preparing = undefined;
    throw error;
  });
  return preparing;
}
