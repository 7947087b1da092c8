#pragma once

#include <cstdint>
#include <string>
#include <vector>

class GameObject;
class UILabel;
class UISprite;

// How a prop and its count are shown. The templates' side is `propSlot` and `propRow` of content/kit/widgets.lua.

// "prop_<id>", or the picture of their own that some props have in the bag.
std::string BagPicture(int propId);
// Of a prop that drops, which may also be a skill book or bound.
std::string DropPicture(int propId);
// Points the sprite at a picture of the props' atlas, or of its downloaded twin. The sprite keeps its size.
void ShowPropPicture(UISprite& icon, const std::string& spriteName);
// The prop's picture in the bag, and its count as players read it: gold in 万, guns and wings in days.
void ShowProp(UISprite& icon, UILabel& countLabel, int propId, int64_t count);
void ShowProp(GameObject& propSlot, int propId, int64_t count);
// How long a prop is still good for that expires at `lastTime`, in Unix seconds.
std::string ValidityText(int lastTime);
// Gives each prop a slot of the row: it copies the first slot when there are too few, and hides the spare ones.
void ShowProps(GameObject& propRow, const std::vector<int>& propIds, const std::vector<int>& counts);
