/** A page with lines of text. */
export const pdf = (lines: readonly string[], {width = 595, height = 842, size = 20} = {}) => {
  // Brackets and backslashes have a meaning in PDF strings: `(a)` becomes `\(a\)`. Other
  // characters outside ASCII turn into "-", which keeps `content.length` equal to the bytes.
  const escape = (text: string) => text.replace(/[^ -~]/g, '-').replace(/[\\()]/g, '\\$&');
  const text = lines.map(line => `(${escape(line)}) Tj T*`).join('\n');
  // By default lines are 30 apart, the first at 842 - 82 = 760 from the bottom.
  const content = `BT /F1 ${size} Tf ${size * 1.5} TL 60 ${height - 82} Td ${text} ET`;
  return `%PDF-1.4
1 0 obj <</Type /Catalog /Pages 2 0 R>> endobj
2 0 obj <</Type /Pages /Kids [3 0 R] /Count 1>> endobj
3 0 obj <</Type /Page /Parent 2 0 R /MediaBox [0 0 ${width} ${height}] /Contents 4 0 R /Resources <</Font <</F1 5 0 R>>>>>> endobj
4 0 obj <</Length ${content.length}>> stream
${content}
endstream endobj
5 0 obj <</Type /Font /Subtype /Type1 /BaseFont /Helvetica>> endobj
trailer <</Root 1 0 R>>
%%EOF`;
};
