#pragma once

#include <array>
#include <vector>

#include "data/Records.h"
#include "pets/kit/PanelPet.h"
#include "ui/framework/PopUpPanel.h"

class UIButton;
class UILabel;
class UISprite;
class UITexture;
struct FishPetAttri;

// A kind of pet in the book: alive once the player has owned one, and until then a silhouette.
class FishTypeInfo : public Object {
 public:
  Ref<GameObject> m_objFishInfo;
  Ref<UILabel> source_lab;
  Ref<UILabel> source_lab2;
  Ref<UILabel> fishname_lab;
  Ref<UITexture> card_tex;
  Ref<UISprite> wenhao_spr;  // the question mark
  PanelPet pet;
  int m_iIndex = 0;

  void Init(GameObject& pObjFishInfo, GameObject& pObjFish, int iIndex);
  void SetVisible(bool visible);
  void SetFishTypeInfo(const FishPetAttri& fishPetInfo, bool bHave);
  void PlaySwimAni(bool bFast) { pet.PlaySwimAni(bFast); }
};

// The book of all kinds of pet, with a bookmark for each quality.
class ZQ_FPFishTypePanel : public PopUpPanel {
 public:
  static constexpr int iOnePageShowNum = 8;  // on a spread

  Ref<UIButton> close_btn;
  Ref<UIButton> prev_btn;
  Ref<UIButton> next_btn;
  Ref<UILabel> left_page_lab;
  Ref<UILabel> right_page_lab;
  Ref<UISprite> prev_spr;
  Ref<UISprite> next_spr;
  Ref<UISprite> collect_spr;
  Ref<UILabel> collect_lab;
  std::array<FishTypeInfo, iOnePageShowNum> m_listFishTypeInfo;
  std::vector<Ref<UIButton>> m_listMarkBtn;
  std::vector<Ref<UISprite>> m_listLightSpr;
  int m_iCurPage = 1;  // the spread
  int m_iCurTab = -1;  // 0 for all, else a quality

  void Start() override;
  void Display();
  void HidePanel();
  // The count of what has been collected.
  void RefreshData();
  void OpenTab(int tab);

  void OnClick(GameObject& pressed) override;
  void OnHover(GameObject& object, bool over) override;
  void OnPress(GameObject& object, bool down) override { OnHover(object, down); }

 private:
  Records<FishPetAttri> KindsOfTab() const;
  void ShowSpread();
};
