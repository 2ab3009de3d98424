import { getDocumentAsync } from 'expo-document-picker';

export async function pickImage(): Promise<string | undefined> {
  const { assets } = await getDocumentAsync({ type: 'image/*', base64: false });
  return assets?.[0]?.uri;
}
