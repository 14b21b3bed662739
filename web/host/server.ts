/** Asks the page's own server for what only it may know. */
export async function askServer<T>(service: string, params: object = {}): Promise<T> {
  const url = new URL(`/host/${service}`, location.href);
  const response = await fetch(url, { method: 'POST', body: JSON.stringify(params) });
  if (!response.ok) throw new Error(`host/${service}: ${response.status}`);
  return response.json();
}
