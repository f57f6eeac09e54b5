import {SharedObject} from '../expo';
import type {Native} from '../native';

export const createFiles = ({system, address, show, memory: {files}}: Native) => {
  const filesIn = (folder: string) => [...files.keys()].filter(file => file.startsWith(folder));

  class FileSystemFile extends SharedObject {
    constructor(readonly uri: string) {
      super();
    }
    get exists() {
      return files.has(this.uri);
    }
    get size() {
      return files.get(this.uri)?.length ?? 0;
    }
    validatePath() {}
    write(content: string | Uint8Array) {
      files.set(this.uri, content);
    }
    delete() {
      files.delete(this.uri);
    }
  }
  class FileSystemDirectory extends SharedObject {
    constructor(readonly uri: string) {
      super();
    }
    get exists() {
      return filesIn(this.uri).length > 0;
    }
    validatePath() {}
    create() {}
    delete() {
      filesIn(this.uri).forEach(file => files.delete(file));
    }
    listAsRecords() {
      return [];
    }
  }
  return {
    /** iPhones draw a PDF in their web view. */
    PdfPages:
      system === 'android'
        ? {
            draw: async (uri: string) => {
              show(uri);
              return [{uri: `${uri}.png`, aspectRatio: 1.4}];
            },
          }
        : undefined,
    FileSystem: {
      cacheDirectory: 'file:///data/cache/',
      FileSystemFile,
      FileSystemDirectory,
      downloadFileAsync: async (url: string, {uri}: FileSystemFile) => {
        const reply = await fetch(address(url));
        if (!reply.ok) throw new Error(`The status is ${reply.status}`);
        files.set(uri, new Uint8Array(await reply.arrayBuffer()));
        return uri;
      },
    },
  };
};
