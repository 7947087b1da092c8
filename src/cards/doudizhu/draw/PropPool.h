#pragma once

#include <string>

#include "engine/scene/Component.h"

class UILabel;
class UISprite;

namespace KXDDZ {

// One prize of the draw: in the list of a tier, or on one of the cards.
class PropPool : public Object {
 public:
  // What it shows.
  struct Prize {
    std::string picture;
    std::string amount;

    bool operator==(const Prize&) const = default;
    static Prize Of(int kind, float amount);
  };

  int prop_index = 0;
  Ref<UISprite> head;
  Ref<UISprite> propSpr;
  Ref<UILabel> propLab;
  Ref<GameObject> propGo;
  Ref<GameObject> eff_choujiang_glow;  // only a card has these two: while it can be picked, and once it has won
  Ref<GameObject> eff_choujiang_shan;

  PropPool(GameObject& object, int slot);
  void EventClick(GameObject& go);

  Prize Shown() const;
  void Show(const Prize& prize);
  void ShowHeading(int kind);

  // For a card.
  void PrepareAsCard();
  void SetPickable(bool pickable);
  // A quarter turn out, and back with its prize showing.
  void TurnOver();

 private:
  void OnEdge();
};

}  // namespace KXDDZ

// On each card of the draw, for its animation to call.
class KXDDZ_RewardAnimEvent : public Component {
 public:
  void Start() override;
  // Face down.
  void ChangeSprite();

 private:
  Ref<UISprite> card_;
};
