#pragma once

// Smooth noise over a plane, from 0 to 1. It is the same in every run, and 0.5 wherever both numbers are whole.
float PerlinNoise(float x, float y);
