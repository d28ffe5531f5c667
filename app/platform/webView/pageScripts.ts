/** What stands before the messages of own pages, and of foreign ones. */
export interface Marks {
  own: string;
  foreign: string;
}

/** A page could have replaced any function that the test would call, but neither `location` nor a comparison. */
const isFrom = (origins: readonly string[] | undefined) =>
  origins
    ? origins.map((origin) => `location.origin === ${JSON.stringify(origin)}`).join(' || ') || 'false'
    : 'true';

/**
 * Gives the page its way to the app. Old Android versions take a message for one of the page that is on show when it
 * arrives. But a frame within a page learns no mark, and a foreign page not that of own ones.
 */
export const handlerScript = ({ own, foreign }: Marks, ownOrigins?: readonly string[]) => `(function () {
  var mark = ${isFrom(ownOrigins)} ? '${own}' : '${foreign}';
  window.h5Handler = {
    action: function (name, data) {
      window.ReactNativeWebView.postMessage(mark + JSON.stringify({ name: name, data: data }));
    }
  };
})();
true;`;

// Old engines end a script's text at these two, which JSON allows.
const escapeLineEnds = (json: string) => json.replace(/\u2028/g, '\\u2028').replace(/\u2029/g, '\\u2029');

/** The line that calls a function of the page, if it has one. */
export const callScript = (name: string, argument = '', origins?: readonly string[]) =>
  `if (${isFrom(origins)}) window.${name} && window.${name}(${escapeLineEnds(argument)}); true;`;

/** The line that hands a text to the page, as an event of `target`. */
export const postScript = (target: 'window' | 'document', text: string, origins: readonly string[]) => {
  const event = `new MessageEvent('message', { data: ${escapeLineEnds(JSON.stringify(text))} })`;
  return `if (${isFrom(origins)}) ${target}.dispatchEvent(${event}); true;`;
};
