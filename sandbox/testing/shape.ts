import assert from 'node:assert/strict';

type Kind = 'text' | 'number' | 'boolean' | 'list' | 'record' | 'date';

/** What a record must hold: each field with its kind, a record of its own or a list of one form. */
export type Shape = Kind | { [field: string]: Shape } | [Shape];

const KINDS: Record<Kind, (value: unknown) => boolean> = {
  text: value => typeof value === 'string',
  number: value => typeof value === 'number' && Number.isFinite(value),
  boolean: value => typeof value === 'boolean',
  list: value => Array.isArray(value),
  record: value => typeof value === 'object' && value !== null && !Array.isArray(value),
  date: value => typeof value === 'string' && !Number.isNaN(Date.parse(value)),
};

/** Lists of a form must have an entry, or nothing would be tested. */
export const assertShape = (value: unknown, shape: Shape, place = 'answer'): void => {
  if (typeof shape === 'string') {
    assert.ok(KINDS[shape](value), `${place} must be a ${shape}, not ${JSON.stringify(value)}`);
  } else if (Array.isArray(shape)) {
    assert.ok(Array.isArray(value) && value.length > 0, `${place} must be a list with entries`);
    value.forEach((entry, index) => assertShape(entry, shape[0], `${place}[${index}]`));
  } else {
    assert.ok(KINDS.record(value), `${place} must be a record, not ${JSON.stringify(value)}`);
    for (const [field, inner] of Object.entries(shape)) {
      assertShape((value as Record<string, unknown>)[field], inner, `${place}.${field}`);
    }
  }
};
