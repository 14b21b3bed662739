/** `page.web.ts` with all that it imports, as one document. */
declare const document: string;
export default document;
