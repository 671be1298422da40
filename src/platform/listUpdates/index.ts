// Nothing to configure on phones.
export {};
