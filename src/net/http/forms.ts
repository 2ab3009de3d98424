/** A file as the platform's form data takes it; pickers and cameras supply it. */
export type FormFile = Blob | { uri: string; name: string; type: string };

export type Fields = Readonly<Record<string, unknown>>;
export type FilesByName = Readonly<Record<string, FormFile | readonly FormFile[]>>;
type Part = readonly [name: string, content: string | FormFile];

const textOf = (value: unknown): string =>
  typeof value === 'string' ? value : JSON.stringify(value);

const fieldParts = (fields: Fields): Part[] =>
  Object.entries(fields)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => [name, textOf(value)]);

/** Like `fieldParts`, with a part of its own for each element of a list. */
const elementParts = (fields: Fields): Part[] =>
  Object.entries(fields).flatMap(([name, value]) =>
    Array.isArray(value)
      ? value.map((element): Part => [name, textOf(element)])
      : fieldParts({ [name]: value }),
  );

const fileParts = (files: FilesByName): Part[] =>
  Object.entries(files).flatMap(([name, file]) =>
    [file].flat().map((one): Part => [name, one as FormFile]),
  );

function formOf(parts: readonly Part[]): FormData {
  const form = new FormData();
  // The platform's own file records are no blobs, yet it takes them.
  for (const [name, content] of parts) form.append(name, content as string | Blob);
  return form;
}

const withMessage = (fields: Fields): Fields => ({ ...fields, msg: fields.msg || '' });

/** All fields in one part, then the files. */
export const dataForm = (data: Fields, files: readonly FormFile[]): FormData =>
  formOf([['data', JSON.stringify(withMessage(data))], ...fileParts({ files })]);

/** A message with pictures: a part for each field, then the files. */
export const messageForm = (fields: Fields, files?: readonly FormFile[] | null): FormData =>
  formOf([...fieldParts(withMessage(fields)), ...fileParts({ files: files ?? [] })]);

/** A part for each field and each file, the files under names of their own. */
export const fieldsForm = (fields: Fields, files: FilesByName = {}): FormData =>
  formOf([...fieldParts(fields), ...fileParts(files)]);

export const elementsForm = (fields: Fields, files: FilesByName = {}): FormData =>
  formOf([...elementParts(fields), ...fileParts(files)]);
