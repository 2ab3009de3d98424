/**
 * Puts a one-page PDF together by hand while the module loads: the lines become drawing commands,
 * these fill the page's content stream, and `write` numbers the objects and adds the table of
 * their offsets.
 */
const LINES = [
  'Fitting your Tarvo tracker',
  '',
  '1. Connect red to plus and black to minus of the battery.',
  '2. Four wires: a mechanic connects yellow and blue to the engine lock.',
  '3. Fix the tracker with cable ties, its label facing up.',
  '4. Connect it with your phone and follow the steps in the application.',
];

const drawn = LINES.map((line) => `(${line}) Tj T*`).join('\n');
const text = `BT /F1 14 Tf 24 TL 56 770 Td\n${drawn}\nET`;
/**
 * An object's number is its place in this list plus one, so references such as `4 0 R` depend on
 * the order.
 */
const OBJECTS = [
  '<< /Type /Catalog /Pages 2 0 R >>',
  '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
  '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
  `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
  '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
];

/** A page for the mechanic, as PDF: the objects, and where each begins. */
function write(): Buffer {
  // Lengths in characters serve as byte offsets, which holds while everything is ASCII. The first
  // object begins at 9, right after this line.
  let file = '%PDF-1.4\n';
  const places = OBJECTS.map((object, i) => {
    const place = file.length;
    file += `${i + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const start = file.length;
  const count = OBJECTS.length + 1;
  return Buffer.from(
    `${file}xref\n0 ${count}\n0000000000 65535 f \n${places.join('')}trailer\n<< /Size ${count} /Root 1 0 R >>\nstartxref\n${start}\n%%EOF`,
  );
}

export const INSTALLATION_MANUAL = write();
