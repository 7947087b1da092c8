-- How many pearls the mussel throws in its game, into how many shells, and how many of them a shell holds.
return { THROWN = 5, SHELLS = 3, ROOM = 2 }
