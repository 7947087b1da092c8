#pragma once

// The sounds of a number that rolls up to a prize: one lasts as long as it rolls, one says that it has arrived.
void BeginRollSound();
void EndRollSound();
void StopRollSound();  // without the second one
