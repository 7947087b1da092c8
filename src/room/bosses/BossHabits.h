#pragma once

#include <string>
#include <vector>

#include "engine/core/Maths.h"

class ZQ_FishBase;

// What several bosses do in the same way.

// Legs of its own, to and fro across a flat room, with a heading for each.
void GiveWayAcross(ZQ_FishBase& fish, std::vector<Vec3> headings, float stepsOfLeg);

// Puts it on its first leg. Tells whether the rest of its stay holds a whole one.
bool BeginWay(ZQ_FishBase& fish, float speed, float beganAt = 0);

// Unless its template names aims: the nodes of its model with that path, plain and with "_0", "_1" and so on.
void AimAlong(ZQ_FishBase& fish, const std::string& path);

// To be asked at each hit: whether the boss cries out. It may after so many of them, which `hits` counts.
bool CriesOut(ZQ_FishBase& fish, int& hits, int hitsToADraw = 300);
