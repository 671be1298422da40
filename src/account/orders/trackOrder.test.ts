import { getTrackOrderJavascriptInjector } from './trackOrder';

class Field {
  text = '';
  reported: string[] = [];
  set value(text: string) {
    this.text = text;
  }
  dispatchEvent = () => this.reported.push(this.text);
}

/** A page that notices only what comes past the setter it has put on the field itself. */
const watchField = () => Object.defineProperty(new Field(), 'value', { set: () => undefined });

const runInPage = (script: string, elements: Record<string, object>) => {
  const document = { getElementById: (id: string) => elements[id] ?? null };
  new Function('document', 'Event', script)(document, class {});
};

test('number and email are typed as they are, whatever is in them', () => {
  const [order, email, click] = [watchField(), watchField(), jest.fn()];
  const [number, address] = ['A"\\1\n\u2028</script>', '"+alert(1)+"@shop.example'];
  const script = getTrackOrderJavascriptInjector(address, number);
  expect(script).not.toMatch(/<\/script>|\u2028/);

  runInPage(script, {
    'guest-order-form-order-id': order,
    'guest-order-form-email': email,
    'guest-order-form-submit-button': { click },
  });
  expect([order.reported, email.reported]).toEqual([[number], [address]]);
  expect(click).toHaveBeenCalledTimes(1);
});

test('a page without the form is left alone', () => {
  expect(() => runInPage(getTrackOrderJavascriptInjector('a', 'b'), {})).not.toThrow();
});
