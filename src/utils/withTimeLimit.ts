/** What the promise gives, or what `otherwise` does when that takes longer than so many ms. */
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
