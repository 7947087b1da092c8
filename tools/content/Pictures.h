#pragma once

#include <map>
#include <string>
#include <string_view>

#include "Store.h"

// SVG to PNG, and many pictures on one sheet.
namespace pictures {

// What the results depend on besides the drawings.
std::string Version();

std::string Render(const std::string& svg);

struct Sheet {
  std::string png;
  Json sprites;  // by name: the place, counted from the top left, and the nine-slice border
};
Sheet Pack(const std::map<std::string, std::string>& drawings);

}  // namespace pictures
