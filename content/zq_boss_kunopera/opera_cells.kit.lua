-- The multiple on each cell of the opera's board, clockwise. The one without a multiple ends the game.
return { 50, 100, 30, 200, 80, 30, 500, 50, 100, 0, 300, 30, 80, 50, 1000, 30, 100, 200 }
