/**
 * In the private windows that flows play in, each part that is written to a file goes through the
 * browser's own process, and SQLite writes many small ones. This runs in the store's thread before its
 * own script: files are read in memory, and what was written goes to them in one go, but always before
 * the thread answers. So whatever the page holds to be stored is in the file, as everywhere else.
 */
export const writeAtOnce = `{
  const { createSyncAccessHandle } = FileSystemFileHandle.prototype;
  const { postMessage } = self;
  const changed = new Set();
  const bytesOf = ({ buffer, byteOffset, byteLength }) =>
    new Uint8Array(buffer, byteOffset, byteLength);

  FileSystemFileHandle.prototype.createSyncAccessHandle = async function () {
    const file = await createSyncAccessHandle.call(this);
    let size = file.getSize();
    let content = new Uint8Array(2 * size + 65536);
    file.read(content.subarray(0, size), { at: 0 });
    /** From where to where the file lacks something, in the order in which it was written. */
    let parts = [];
    const store = () => {
      for (const [from, to] of parts) file.write(content.subarray(from, to), { at: from });
      parts = [];
      changed.delete(store);
    };
    return {
      getSize: () => size,
      read(target, { at }) {
        const found = content.subarray(at, Math.max(at, Math.min(size, at + target.byteLength)));
        bytesOf(target).set(found);
        return found.length;
      },
      write(source, { at }) {
        const end = at + source.byteLength;
        if (end > content.length) {
          const wider = new Uint8Array(2 * end);
          wider.set(content);
          content = wider;
        }
        content.set(bytesOf(source), at);
        size = Math.max(size, end);
        const last = parts.at(-1);
        if (last && last[0] <= at && at <= last[1]) last[1] = Math.max(last[1], end);
        else parts.push([at, end]);
        changed.add(store);
        return source.byteLength;
      },
      truncate(length) {
        store();
        file.truncate(length);
        content.fill(0, length);
        size = length;
      },
      // Comes with the answer.
      flush() {},
      close() {
        store();
        file.close();
      },
    };
  };

  self.postMessage = (answer) => {
    for (const store of changed) store();
    postMessage.call(self, answer);
  };
}
`;
