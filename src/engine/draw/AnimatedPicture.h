#pragma once

#include <memory>
#include <string_view>
#include <vector>

class Texture;

// Every frame of a GIF, or the one frame of a PNG or JPEG. Throws on anything else.
std::vector<std::shared_ptr<Texture>> DecodeFrames(std::string_view bytes);
