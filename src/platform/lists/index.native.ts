// Phones draw the rows of a list while it moves.
export {};
