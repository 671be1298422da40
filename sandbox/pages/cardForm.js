/**
 * Runs in the hosted card page. The app talks to it through messages on this page's own window: it is told
 * when the form is valid and how high the page is, and asks for the card to be added.
 */
(() => {
  const form = document.querySelector('form');
  const problem = document.querySelector('[role=alert]');
  const { number, expiry, code, holder } = form.elements;
  let isSending = false;

  const tell = (operation, rest) =>
    window.postMessage({ source: 'payment-gateway', operation, ...rest }, '*');
  const digits = field => field.value.replace(/\D/g, '');

  const isLuhn = text =>
    [...text].reverse().reduce((sum, digit, index) => {
      const value = Number(digit) * (index % 2 ? 2 : 1);
      return sum + (value > 9 ? value - 9 : value);
    }, 0) %
      10 ===
    0;

  const expiryParts = () => {
    const [month, year] = [Number(digits(expiry).slice(0, 2)), digits(expiry).slice(2)];
    return { month, year: /^(20)?\d\d$/.test(year) ? 2000 + Number(year.slice(-2)) : 0 };
  };
  const lastDay = () => {
    const { month, year } = expiryParts();
    return month >= 1 && month <= 12 ? new Date(year, month) : new Date(0);
  };

  const checks = [
    [number, () => digits(number).length >= 13 && isLuhn(digits(number))],
    [expiry, () => lastDay() > new Date()],
    [code, () => digits(code).length === (/^3[47]/.test(digits(number)) ? 4 : 3)],
    [holder, () => holder.value.trim().length > 1],
  ];
  const isValid = () => checks.every(([, check]) => check());

  const format = field => {
    if (field === number) {
      const groups = /^3[47]/.test(digits(number)) ? /^(\d{1,4})(\d{1,6})?(\d{1,5})?/ : /(\d{1,4})/g;
      const parts = digits(number).slice(0, 19).match(groups) ?? [];
      number.value = (groups.global ? parts : parts.slice(1)).filter(Boolean).join(' ');
    }
    if (field === expiry) {
      // People and browsers also write "3/28" and "03/2028".
      expiry.value = expiry.value.replace(/^(\d)\D/, '0$1');
      expiry.value = digits(expiry).replace(/^(\d\d)(20\d{1,2}|\d{1,2}).*/, '$1 / $2');
    }
    if (field === code) code.value = digits(code).slice(0, 4);
  };

  form.addEventListener('input', event => {
    // A text is only put in order while it grows at its end; the caret would jump otherwise.
    if (event.target.selectionEnd === event.target.value.length && !event.inputType?.startsWith('delete')) {
      format(event.target);
    }
    event.target.removeAttribute('aria-invalid');
    problem.textContent = '';
    tell('validation', { isFormValid: isValid() });
  });

  form.addEventListener('focusout', event => {
    const check = checks.find(([field]) => field === event.target)?.[1];
    if (check && event.target.value) event.target.setAttribute('aria-invalid', String(!check()));
  });

  const addCard = async () => {
    if (isSending || !isValid()) return;
    isSending = true;
    problem.textContent = '';
    const answer = await fetch(location.pathname, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({
        paymentIntentId: new URLSearchParams(location.search).get('paymentIntentId'),
        cardNumber: digits(number),
        expiryMonth: expiryParts().month,
        expiryYear: expiryParts().year,
        cardCvv: digits(code),
        cardHolderName: holder.value.trim(),
      }),
    })
      .then(response => response.json())
      .catch(() => ({}));
    isSending = false;
    if (answer.createdAt) {
      tell('add-creditCard-instrument', {
        payload: { info: { status: 1 }, data: { paymentData: JSON.stringify(answer) } },
      });
      return;
    }
    problem.textContent = answer.errors?.[0]?.message ?? problem.dataset.failed;
    tell('add-creditCard-instrument', { payload: { info: { status: 0 } } });
  };

  window.addEventListener('message', event => {
    if (event.data?.action === 'add-creditCard-instrument') void addCard();
  });
  form.addEventListener('submit', event => {
    event.preventDefault();
    void addCard();
  });

  const tellHeight = () => {
    tell('resize', { payload: { data: { height: Math.ceil(document.querySelector('main').offsetHeight) } } });
  };
  new ResizeObserver(tellHeight).observe(document.querySelector('main'));
  // The app listens only when the page has loaded, and has missed what was told before.
  form.addEventListener('focusin', tellHeight);
  tell('validation', { isFormValid: false });
})();
