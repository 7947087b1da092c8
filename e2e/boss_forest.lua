-- The goblin on his bomb and the medusa, whose ends take other fish along.
require "hunt" ({ { 13, { 629, 627 } } }, 2000)
