/*
 * Reads an atlas from JSON and answers for its sprites by name. Decoding only notes the key of the
 * texture, which is loaded on the first `GetTexture`.
 */
#include "engine/widgets/UIAtlas.h"

#include <nlohmann/json.hpp>

#include "engine/draw/Texture.h"

namespace {

// The name without its last number, then that number as its length and digits.
auto NumberedOrder(std::string_view name) {
  // For a name of digits only, the search gives `npos`, and adding 1 wraps to 0: an empty stem.
  const size_t stem = name.find_last_not_of("0123456789") + 1;
  return std::tuple(name.substr(0, stem), name.size(), name.substr(stem));
}

}  // namespace

// Throws on malformed JSON and when a required field is missing; only the border may be left out.
std::shared_ptr<UIAtlas> UIAtlas::Decode(std::string_view bytes) {
  const auto json = nlohmann::json::parse(bytes);
  auto atlas = std::make_shared<UIAtlas>();
  atlas->textureKey_ = json.at("texture");
  for (const auto& item : json.at("sprites").items()) {
    const nlohmann::json& sprite = item.value();
    const auto border = sprite.value("border", std::array<float, 4>{});
    atlas->sprites_[item.key()] = {item.key(),          sprite.at("x"),
                                   sprite.at("y"),      sprite.at("width"),
                                   sprite.at("height"), {border[0], border[1], border[2], border[3]}};
  }
  return atlas;
}

// The pointer goes into the map and lasts as long as the atlas keeps that entry.
const UISpriteData* UIAtlas::GetSprite(std::string_view spriteName) const {
  const auto found = sprites_.find(spriteName);
  return found == sprites_.end() ? nullptr : &found->second;
}

std::vector<std::string> UIAtlas::SpriteNames(std::string_view prefix) const {
  std::vector<std::string> names;
  // The map is sorted, so names with the prefix lie side by side. Its order has "run_10" before
  // "run_2", hence the sort afterwards.
  for (auto at = sprites_.lower_bound(prefix); at != sprites_.end() && at->first.starts_with(prefix); ++at) {
    names.push_back(at->first);
  }
  std::ranges::sort(names, {}, NumberedOrder);
  return names;
}

const std::shared_ptr<Texture>& UIAtlas::GetTexture() {
  // The key is used up, so that a missing sheet is reported once.
  if (!textureKey_.empty()) texture_ = LoadAsset<Texture>(std::exchange(textureKey_, ""));
  return texture_;
}
