import { GlobalWorkerOptions, getDocument, type PDFDocumentProxy } from 'pdfjs-dist/legacy/build/pdf.mjs';
import workerAddress from 'pdfjs-dist/legacy/build/pdf.worker.min.mjs?url';

GlobalWorkerOptions.workerSrc = workerAddress;

/** What documents may count on instead of bringing it: character sets of Chinese, plain fonts, decoders of scans. */
const parts: Readonly<Record<string, string>> = {
  ...import.meta.glob<string>('../../../../node_modules/pdfjs-dist/cmaps/*.bcmap', {
    query: '?url&no-inline',
    import: 'default',
    eager: true,
  }),
  ...import.meta.glob<string>('../../../../node_modules/pdfjs-dist/standard_fonts/*.{pfb,ttf}', {
    query: '?url&no-inline',
    import: 'default',
    eager: true,
  }),
  ...import.meta.glob<string>('../../../../node_modules/pdfjs-dist/wasm/*.wasm', {
    query: '?url&no-inline',
    import: 'default',
    eager: true,
  }),
};
const addresses = new Map(Object.entries(parts).map(([path, address]) => [path.replace(/^.*\//, ''), address]));

class PartsLoader {
  async fetch({ filename }: { filename: string }): Promise<Uint8Array> {
    const address = addresses.get(filename);
    const answer = address ? await fetch(address) : undefined;
    if (!answer?.ok) throw new Error(`No "${filename}" for the document`);
    return new Uint8Array(await answer.arrayBuffer());
  }
}

export interface OpenPdf {
  pdf: PDFDocumentProxy;
  /** Of the first page, its height for each unit of width. */
  ratio: number;
}

/** In bytes. A short document comes at once: each part costs a way to the server and back. */
const PART = 1 << 20;

/** Opens a document; of a long one only what its shown pages need is loaded. */
export function openPdf(uri: string): { opened: Promise<OpenPdf>; close: () => void } {
  const address = uri.replace(/^file:\/\//, '');
  if (!URL.canParse(address, location.href)) {
    return { opened: Promise.reject(new Error(`No address: ${uri}`)), close() {} };
  }
  const task = getDocument({
    url: new URL(address, location.href).href,
    disableAutoFetch: true,
    disableStream: true,
    rangeChunkSize: PART,
    BinaryDataFactory: PartsLoader,
    useWorkerFetch: false,
  });
  const opened = task.promise.then(async (pdf) => {
    const { width, height } = (await pdf.getPage(1)).getViewport({ scale: 1 });
    return { pdf, ratio: height / width };
  });
  return { opened, close: () => void task.destroy() };
}
