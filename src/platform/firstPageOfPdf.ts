/** A picture of the first page of a PDF; both as Base64 text. */
export async function firstPageOfPdf(_pdf: string): Promise<string> {
  throw new Error('This phone cannot draw the pages of a PDF');
}
