/**
 * Gives the page its way to the app. `mark` stands before each of its messages: old Android versions take a message from
 * a frame within the page for one of the page, but the frame doesn't know the mark.
 */
export const handlerScript = (mark: string) => `window.h5Handler = {
  action: function (name, data) {
    window.ReactNativeWebView.postMessage('${mark}' + JSON.stringify({ name: name, data: data }));
  }
};
true;`;

// Old engines end a script's text at these two, which JSON allows.
const escapeLineEnds = (json: string) => json.replace(/\u2028/g, '\\u2028').replace(/\u2029/g, '\\u2029');

/**
 * The line that calls a function of the page, if it has one. The page could have replaced any function that the test
 * of its origin would call, but neither `location` nor a comparison.
 */
export function callScript(name: string, argument = '', origins?: readonly string[]): string {
  const isMeant = origins?.map((origin) => `location.origin === ${JSON.stringify(origin)}`).join(' || ');
  const call = `window.${name} && window.${name}(${escapeLineEnds(argument)});`;
  return `${isMeant === undefined ? '' : `if (${isMeant || 'false'}) `}${call} true;`;
}
