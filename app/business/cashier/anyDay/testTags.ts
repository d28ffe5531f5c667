// What the backend's pages say, without a browser.

interface Tag {
  attributes: Readonly<Record<string, string>>;
  content: string;
}

const signs: Readonly<Record<string, string>> = { quot: '"', '#39': "'", lt: '<', gt: '>', amp: '&' };
const readText = (source: string) => source.replace(/&([#\w]+);/g, (text, name) => signs[name] ?? text);

/** Such as `name="amount" value="5"`. */
export const readAttributes = (source: string) =>
  Object.fromEntries(
    [...source.matchAll(/([\w-]+)=(["'])(.*?)\2/g)].map(([, name, , value]) => [name, readText(value)]),
  );

/** The elements of one kind. None of them holds another of its kind. */
export const readTags = (html: string, name: string): Tag[] =>
  [...html.matchAll(new RegExp(`<${name}\\b([^>]*)>(.*?)</${name}>`, 'gs'))].map(
    ([, attributes, content]) => ({ attributes: readAttributes(attributes), content }),
  );
