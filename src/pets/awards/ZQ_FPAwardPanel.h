#pragma once

#include <string>
#include <vector>

#include "pets/protocol/PetRecords.h"
#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/BasePanel.h"

class UILabel;
class UISprite;

// Shows for a few seconds what the player has just received. The aquarium's own props then fly from here to their
// counters, and reach the player model only by that flight.
class ZQ_FPAwardPanel : public BasePanel {
 public:
  Ref<UISprite> mask;
  Ref<UILabel> tips_lab;

  // Of the three slots.
  std::vector<Ref<GameObject>> m_listPropObj;
  std::vector<Ref<UILabel>> m_listNameLab;
  std::vector<Ref<UISprite>> m_listPropSpr;
  std::vector<Ref<UISprite>> m_listFishSpr;
  std::vector<Ref<UISprite>> m_listPetPropSpr;
  std::vector<Ref<UISprite>> m_listMoneySpr;

  MessageCallBack m_CloseFunc;
  std::vector<FishPetPropInfoDef> m_listFishPetPropInfo;  // yet to fly

  void Start() override;
  // `bLight`: the pet is the first of its kind; `bStore`: it went to the warehouse. With a `closeFunc` nothing flies.
  void Display(bool bFish, int id, int num, bool bLight, MessageCallBack closeFunc, bool bStore);
  void Display(const std::vector<FishPetPropInfoDef>& listFishPetPropInfo);
  void Close();
  void AwardFly();

  void OnClick(GameObject& pressed) override;

 private:
  void UseSlots(int count);
  void Fill(int slot, UISprite& picture, const std::string& spriteName, const std::string& caption);
  void FillWithPetProp(int slot, const FishPetPropInfoDef& prop);
  void ShowFor(double seconds);
};
