#pragma once

#include "engine/content/Asset.h"

// A file of the content as it is: a text, a script, a binary table.
class TextAsset : public Asset {
 public:
  std::string text;

  static std::shared_ptr<TextAsset> Decode(std::string_view bytes) {
    const auto asset = std::make_shared<TextAsset>();
    asset->text = bytes;
    return asset;
  }
};
