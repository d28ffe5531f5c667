// Runs in every hosted page: what the page says to the app, and the app to the page.

const unsent = [];

/**
 * The app's handler comes some time after the page. A tap before that must not overtake what the page says about itself,
 * and the app needs a moment to take that in.
 */
function deliver() {
  if (window.h5Handler) window.h5Handler.action(...unsent.shift());
  if (unsent.length > 0) setTimeout(deliver, 50);
}

/** Sends a message to the app. */
function send(name, data) {
  unsent.push([name, data]);
  if (unsent.length === 1) deliver();
}

let address = location.href;

/** Somebody has typed or ticked something, and hasn't sent it yet. */
let isTyped = false;
document.addEventListener('input', () => {
  isTyped = true;
});

/** Posts to the page's own address; answers the data, or nothing after it has said why not. */
async function act(body) {
  const noAnswer = { msg: '网络异常，请稍后重试' };
  document.body.classList.add('sending');
  const reply = await fetch(address, { method: 'POST', body: JSON.stringify(body) })
    .then((response) => response.json())
    .catch(() => noAnswer);
  document.body.classList.remove('sending');
  const { code, msg, data } = reply;
  if (code === 200) return data ?? {};
  alert(msg);
  // What is refused may come from figures that have changed since. What was typed stays.
  if (reply !== noAnswer && document.forms.length === 0) window.refresh();
  return undefined;
}

/** The page itself, and the box that scrolls in its place where buttons stand below. */
const findScrolled = () => [document.scrollingElement, ...document.querySelectorAll('.order')];

/** Draws the page anew, with the login that the app may have sent along. What somebody is typing stays. */
window.refresh = async ({ accessToken } = {}) => {
  if (accessToken) {
    const next = new URL(address);
    next.searchParams.set('accessToken', accessToken);
    address = next.href;
  }
  if (isTyped) return;
  const response = await fetch(address);
  if (!response.ok) return;
  const drawn = new DOMParser().parseFromString(await response.text(), 'text/html');
  const places = findScrolled().map(({ scrollTop }) => scrollTop);
  document.querySelector('main').replaceWith(drawn.querySelector('main'));
  findScrolled().forEach((box, index) => {
    box.scrollTop = places[index];
  });
};

/** The app's header has the button that sends the page's form. */
window.handleSubmit = () => document.querySelector('form').requestSubmit();

async function follow({ ask, send: name, with: data, act: action, redraw, then }, fields = {}) {
  const isSending = document.body.classList.contains('sending');
  if (isSending || (ask && !confirm(ask))) return;
  const isDone = action === undefined || (await act({ ...JSON.parse(action || '{}'), ...fields }));
  if (!isDone) return;
  isTyped = false;
  if (name) send(name, data && JSON.parse(data));
  if (redraw !== undefined || (!name && action !== undefined)) window.refresh();
  if (then) send(then);
}

document.addEventListener('click', (event) => {
  const element = event.target.closest('[data-send], [data-act]');
  if (element && element.tagName !== 'FORM') follow(element.dataset);
});

document.addEventListener('submit', (event) => {
  event.preventDefault();
  follow(event.target.dataset, Object.fromEntries(new FormData(event.target)));
});

// iOS hands texts of the app to the window, Android to the document. Pages listen to "posted".
for (const place of [window, document]) {
  place.addEventListener('message', ({ data }) => {
    if (typeof data === 'string') document.dispatchEvent(new CustomEvent('posted', { detail: data }));
  });
}
