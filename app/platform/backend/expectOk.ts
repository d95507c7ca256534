/** The body of an answer with an error status is an error page, never what was asked for. */
export function expectOk(response: Response): Response {
  if (!response.ok) throw new Error(`The server answered with status ${response.status}`);
  return response;
}
