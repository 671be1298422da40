/** Puts a timeout on a promise: after `limit` ms the result is that of `otherwise`. */
export async function withTimeLimit<Value, Otherwise>(
  promise: Promise<Value>,
  limit: number,
  otherwise: () => Otherwise,
): Promise<Value | Otherwise> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<Otherwise>(resolve => {
    timer = setTimeout(() => resolve(otherwise()), limit);
  });
  try {
    return await Promise.race([promise, end]);
  } finally {
    clearTimeout(timer);
  }
}
