/** What a file holds, as text or as an address that holds it. `Blob.text` is missing on some host engines. */
export const readBlob = (blob: Blob, as: 'readAsText' | 'readAsDataURL'): Promise<string> =>
  new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader[as](blob);
  });
