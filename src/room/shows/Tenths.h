#pragma once

#include <vector>

// Cuts a multiple into so many points of whole tenths, the last the greatest. Fractions are dropped, so a multiple that
// is to be shown whole must itself be a multiple of ten.
std::vector<int> InTenths(int multiple, int parts);
