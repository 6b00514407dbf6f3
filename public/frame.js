// Beside the framed app: the people to sign in as, and what reaches them outside of it.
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

/** What the person sees in the government's app. Left alone, it runs out after three minutes. */
function approval({ idNumber, numberToPick }) {
  const item = document.createElement('li');
  item.className = 'approval';
  const text = document.createElement('p');
  text.textContent = `Nafath asks the holder of ID ${idNumber} to approve number ${numberToPick}`;
  const answers = Object.entries({ Approve: true, Refuse: false }).map(([label, isGiven]) => {
    const button = document.createElement('button');
    button.textContent = label;
    button.onclick = async () => {
      const body = JSON.stringify({ idNumber, isGiven });
      const { ok } = await fetch('/_sandbox/approvals', { method: 'POST', body });
      text.textContent = ok ? `${idNumber}: ${label.toLowerCase()}d` : 'Too late to answer';
      for (const answer of answers) answer.remove();
    };
    return button;
  });
  item.append(text, ...answers);
  return item;
}

function showMessages() {
  const events = new EventSource('/_sandbox/events');
  const show = (event, draw) =>
    events.addEventListener(event, ({ data }) => {
      element('waiting').hidden = true;
      element('messages').prepend(draw(JSON.parse(data)));
    });
  show('code', ({ msisdn, code }) => copyable(code, `sent to ${msisdn}`, 'code'));
  show('approval', approval);
}

/** The page to frame, named after the "#"; only one of the app's own, since an address can run script. */
function framedPage() {
  const page = URL.parse(location.hash.slice(1), location.origin);
  return page?.origin === location.origin ? page.href : '/';
}

document.querySelector('iframe').src = framedPage();
void showPeople();
showMessages();
