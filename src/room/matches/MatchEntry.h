#pragma once

// Leaves the present room for that of a match, whose servers the room list has named.
void GoToPrizeMatch();
void GoToFreeMatch();
