/*
 * Halves and shifts glm's signed noise, and clamps what still overshoots.
 */
#include "engine/motion/Noise.h"

#include <glm/gtc/noise.hpp>

#include "engine/core/Maths.h"

float PerlinNoise(float x, float y) { return Clamp01(0.5f + 0.5f * glm::perlin(Vec2(x, y))); }
