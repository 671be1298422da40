// A phone's lists render what is scrolled to as soon as they can.
export {};
