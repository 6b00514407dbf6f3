// Beside the framed app: the people to sign in as, and each one-time code as it is sent.
const element = (id) => document.getElementById(id);

/** A line that copies its text when it is pressed. */
function copyable(text, detail, className) {
  const button = document.createElement('button');
  const strong = document.createElement('b');
  const span = document.createElement('span');
  strong.textContent = text;
  span.textContent = detail;
  button.append(strong, span);
  button.onclick = async () => {
    await navigator.clipboard.writeText(text);
    span.textContent = 'Copied';
    setTimeout(() => (span.textContent = detail), 1200);
  };
  const item = document.createElement('li');
  item.className = className;
  item.append(button);
  return item;
}

async function showPeople() {
  const people = await (await fetch('/_sandbox/people')).json();
  element('people').replaceChildren(
    ...people.map(({ msisdn, about }) => copyable(msisdn, about, 'person')),
  );
}

function showCodes() {
  new EventSource('/_sandbox/events').addEventListener('code', ({ data }) => {
    const { msisdn, code } = JSON.parse(data);
    element('waiting').hidden = true;
    element('codes').prepend(copyable(code, `sent to ${msisdn}`, 'code'));
  });
}

/** The page to frame, named after the "#"; only one of the app's own, since an address can run script. */
function framedPage() {
  const page = URL.parse(location.hash.slice(1), location.origin);
  return page?.origin === location.origin ? page.href : '/';
}

document.querySelector('iframe').src = framedPage();
void showPeople();
showCodes();
