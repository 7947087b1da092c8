#pragma once

#include <memory>
#include <vector>

#include "pets/kit/PanelPet.h"

class UIAtlas;
class UILabel;
class UISprite;
struct AquariumExchangeInfo;

// An offer of the exchange counter: a pet, gold or a prop, for up to three materials.
class ExchangeItem : public Object {
 public:
  Ref<GameObject> m_obj;
  Ref<UISprite> reward_spr;
  Ref<UISprite> reward_money_spr;
  Ref<UILabel> name_lab;
  Ref<UISprite> arrow_spr;
  PanelPet pet;
  std::vector<Ref<UISprite>> lisMaterialSpr;
  std::vector<Ref<UILabel>> lisMaterialLab;
  std::shared_ptr<AquariumExchangeInfo> m_exchangeInfo;

  void Init(GameObject& obj);
  // Without an offer it hides.
  void SetExchangeInfo(std::shared_ptr<AquariumExchangeInfo> exchangeInfo);
  // Shows the materials, and tells whether the player has enough of each.
  bool CheckCanExchange();
  // Whether the request was sent. If not, it says why.
  bool OnTryExchange();

 private:
  void ShowPet(int kind);
  void ShowGold(int gold);
  void ShowProp(int propId, int count);

  std::shared_ptr<UIAtlas> aquariumProps_;
};
