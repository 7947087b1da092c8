#pragma once

#include <array>
#include <memory>
#include <optional>
#include <vector>

#include "pets/protocol/PetRecords.h"
#include "ui/framework/PopUpPanel.h"

class UIButton;
class UIGrid;
class UILabel;
class UIPanel;
class UISprite;

// A cell of the backpack.
class FPProp : public Object {
 public:
  Ref<GameObject> m_obj;
  Ref<UISprite> prop_spr;
  Ref<UISprite> choose_spr;
  Ref<UILabel> prop_num_lab;
  Ref<UISprite> empty_spr;
  Ref<UISprite> prop_bg_spr;
  bool m_bCanHide = true;  // without a prop it hides, and doesn't show as empty
  std::optional<FishPetPropInfoDef> propInfo;

  void Init(GameObject& obj, bool bCanHide);
  void SetPropInfo(std::optional<FishPetPropInfoDef> info);
  void Select(bool bSelect);
};

// The materials and gems that the player holds, and what the chosen one is good for.
class ZQ_FPBackPackPanel : public PopUpPanel {
 public:
  Ref<UISprite> prop_info;
  Ref<UIButton> exchange_btn;
  Ref<UIButton> send_btn;  // does nothing
  Ref<UISprite> select_prop_spr;
  Ref<UILabel> prop_name_lab;
  Ref<UILabel> prop_des_lab;
  Ref<UILabel> prop_limit_lab;
  Ref<UIButton> closed_btn;
  Ref<UILabel> none_lab;
  Ref<UIPanel> prop_panel;
  Ref<UIGrid> prop_grid;
  Ref<UISprite> prop;  // the cells are copies of it

  int m_iSelectPropID = 0;
  int m_iSelectIndex = 0;
  std::vector<std::shared_ptr<FPProp>> m_lisProps;
  std::array<Vec3, 3> m_vecBtnPos{Vec3(-65, -169, 0), Vec3(0, -169, 0), Vec3(65, -169, 0)};

  void Start() override;
  void Init();
  void initView() {}
  void RefreshData();
  // Leaves the chosen one chosen, and the list where it is.
  void CountProps();
  void ShowPanel();
  void ShowExchangeGuide();
  void HidePanel();

  void ChooseFisrtGoods();
  void SelectProp(int iSelectIndex, bool bAuto);
  void SetBtnShow(int iPropID);

  void OnClick(GameObject& pressed) override;
  void OnPress(GameObject& object, bool down) override;

 private:
  void AddCell(bool canHide);
  void ShowProps();
  // The first cell with a prop that `fits`.
  void SelectFirst(const Callback<bool(const FPProp&)>& fits);
};
