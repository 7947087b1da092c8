#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/scene/GameObject.h"

class BasePanel;
class UILabel;
class UISprite;
struct FishPetPropInfoDef;

// What the aquarium's dialogs say and do again and again.
namespace pets {

void Tip(const std::string& text);
// Without the leaving tweens, but ready for the entering ones.
void HideAtOnce(BasePanel& panel);

// What a press or a release means for a panel that only cares about hovering: a finger hovers while it presses, and a
// mouse goes on hovering after its click.
bool HoversAfter(const GameObject& object, bool down);

// Which of those widgets the object is, if any.
template <class Widgets>
std::optional<int> PlaceAmong(const Widgets& widgets, const GameObject& object) {
  const auto found = std::ranges::find_if(widgets, [&](const auto& widget) { return object.Is(widget); });
  return found == widgets.end() ? std::nullopt : std::optional<int>(found - widgets.begin());
}
// Each tab has two looks, of which one shows.
void LightTab(int chosen, const std::vector<Ref<UISprite>>& plain, const std::vector<Ref<UISprite>>& lit);
// A picture and "x12" for each prop. Spare slots hide.
void ShowYield(const std::vector<FishPetPropInfoDef>& yield, const std::vector<Ref<UISprite>>& pictures,
               const std::vector<Ref<UILabel>>& counts);

// Of nothing, it is 0.
float Share(int part, int whole);
std::string OutOf(int part, int whole);
std::string ShortName(const std::string& nickname);

std::string PetSprite(int kind);
std::string PetName(int kind);
// Of a prop of the catalogue or of the aquarium; empty for any other.
std::string PropName(int propId);
std::string GoldHeapSprite(int64_t gold);
// Where the item of that index stands in a row of one, two or three.
float PlaceInRow(int index, int count);

// A prop's name, and a line for each kind of pet that yields it.
std::string SourcesText(int propId);
// Shows the text about `middle`, and fits its box to it.
void ShowBoxedTip(UILabel& label, UISprite& box, const std::string& text, Vec2 middle);

}  // namespace pets
