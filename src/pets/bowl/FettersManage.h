#pragma once

#include <array>

#include "data/Records.h"
#include "pets/kit/PagedPart.h"
#include "pets/kit/PanelPet.h"

class UISprite;
struct AquariumBuffAttri;

// A member of a bond, and the way to get it into the bowl.
class FettersPetInfo : public PanelPiece {
 public:
  static constexpr int kNoPet = -1;

  Ref<UIButton> feed_btn;  // takes it out of the warehouse
  Ref<UIButton> buy_btn;
  Ref<UIButton> exchange_btn;
  Ref<UISprite> unknown_spr;
  Ref<UISprite> plus_spr;  // a template may do without
  Ref<UISprite> pet_bg_spr;
  Ref<UILabel> unlock_lab;
  PanelPet pet;
  int m_iPetId = kNoPet;

  void Init(GameObject& obj);
  // `bBuff`: the bond is complete.
  void SetFettersPetInfo(int iPetId, bool bBuff);
  void PlaySwimAni(bool bFast) { pet.PlaySwimAni(bFast); }
  void OpenAquariumPart();

  Clickables GetColiderObj() const override;
  bool CheckClick(GameObject& go) override;

 private:
  void ShowWayToGet(bool inBowl);
  void Raise();
};

// One bond: its name, its effect and its members.
class FettersInfo : public PanelPiece {
 public:
  static constexpr int kMostMembers = 4;

  std::shared_ptr<AquariumBuffAttri> m_aquariumBuffAttri;
  Ref<UISprite> collect_bg_spr;
  Ref<UISprite> finish_bg_spr;
  Ref<UILabel> name_lab;
  Ref<UILabel> effect_lab;
  std::array<FettersPetInfo, kMostMembers> fettersPetInfos;

  void Init(GameObject& obj);
  // Without a bond it hides.
  void SetFettersInfo(std::shared_ptr<AquariumBuffAttri> aquariumBuffAttri);
};

// All the bonds, three to a page.
class FettersManage : public PagedPart {
 public:
  static constexpr int kCards = 3;

  std::array<FettersInfo, kCards> fettersInfos;
  Records<AquariumBuffAttri> m_lisAquariumBuffAttri;

  void Init(GameObject& Obj);
  void RefreshData() { ShowFettersInfo(); }
  void RefreshShow();
  void ShowFettersInfo() { ShowPage(); }
  // Turns to the last bond of that kind of pet.
  void ShowFetters(int iPetId);

 private:
  int EntryCount() const override { return m_lisAquariumBuffAttri.size(); }
  void ShowCard(int card, int entry) override;
};
