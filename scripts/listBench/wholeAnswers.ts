import type { Page } from 'playwright-core';

const PAGE_SIZE = 20;

/**
 * Makes a list's first request return `count` rows, so that a fling never waits for the next page.
 * Call `page.unrouteAll()` before measuring: until then the browser caches no pictures.
 */
export function loadRowsAtOnce(page: Page, operation: RegExp, count: number) {
  return page.route('**/graphql', async (route) => {
    const request = route.request().postDataJSON();
    if (!operation.test(request?.operationName)) return route.fallback();

    const data: Record<string, unknown[]> = {};
    for (let offset = 0; offset < count; offset += PAGE_SIZE) {
      const variables = { ...request.variables, first: PAGE_SIZE, offset };
      const page = await (await route.fetch({ postData: { ...request, variables } })).json();
      for (const [field, rows] of Object.entries<unknown[]>(page.data)) (data[field] ??= []).push(...rows);
    }
    const lengths = Object.values(data).map((rows) => rows.length);
    if (Math.max(...lengths) < count)
      throw new Error(`${request.operationName} has only ${lengths.join()} rows`);
    await route.fulfill({ json: { data } });
  });
}

/**
 * The same for lists that are short for every seeded user: repeats the rows of the first page with new ids.
 */
export function repeatRows(page: Page, operation: RegExp, count: number) {
  return page.route('**/graphql', async (route) => {
    const name = route.request().postDataJSON()?.operationName;
    if (!operation.test(name)) return route.fallback();

    const { data } = await (await route.fetch()).json();
    for (const [field, rows] of Object.entries<{ id: string }[]>(data)) {
      if (rows.length === 0) throw new Error(`${name} has no rows`);
      data[field] = Array.from({ length: count }, (_, place) => {
        const row = rows[place % rows.length]!;
        return place < rows.length ? row : { ...row, id: `${row.id}-${place}` };
      });
    }
    await route.fulfill({ json: { data } });
  });
}
