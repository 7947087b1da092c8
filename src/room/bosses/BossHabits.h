#pragma once

#include <vector>

#include "engine/core/Maths.h"

class ZQ_FishBase;

// What several bosses do in the same way.

// Legs of its own, to and fro across a flat room, with a heading for each.
void GiveWayAcross(ZQ_FishBase& fish, std::vector<Vec3> headings, float stepsOfLeg);

// To be asked at each hit: whether the boss cries out. It may after so many of them, which `hits` counts.
bool CriesOut(ZQ_FishBase& fish, int& hits, int hitsToADraw = 300);
