#pragma once

#include <string>
#include <string_view>

// `path` on the web server, with the player's id and token as its query.
std::string PersonalUrl(std::string_view path);
