#pragma once

#include <string>
#include <vector>

#include "engine/scene/GameObject.h"

class UILabel;
class UISprite;
class UIWidget;
class ZQ_LbBackPackPanel;

// One square of a grid of props: a picture and a count. Its panel keeps it, and fills it anew.
class PropCell : public Object {
 public:
  Ref<GameObject> singleObjGoods;
  Ref<UISprite> chosen_spr;
  Ref<UILabel> goods_num_lab;
  int m_iIndex = 0;        // in its grid
  int m_iShowGoodsID = 0;  // 0: empty

  // Fills the fields with the widgets of their names.
  void InitPropInfo(GameObject& go, int iIndex);
  virtual void HidePropSomeInfo() = 0;
  virtual void ResetPropInfo();
  void RealeaseAllObjInfo();

 protected:
  void MarkAsChosen(bool chosen);
};

// A square of the backpack.
class ObjPropInfo : public PropCell {
 public:
  Ref<ZQ_LbBackPackPanel> m_pBackPackCS;
  Ref<UISprite> goods_spr;
  Ref<UILabel> special_num_lab;  // what a coupon is worth
  Ref<UISprite> eff_kuang;
  Ref<UISprite> lock_spr;
  Ref<UISprite> new_spr;
  Ref<UILabel> skill_render_lab;  // the level of a skill book
  Ref<UISprite> star_bg;
  Ref<UISprite> get_gold;  // it can be sold for gold
  Ref<UISprite> hong_spr;
  uint32_t m_iShowUUID = 0;  // of a gun or wing; 0 for props

  explicit ObjPropInfo(ZQ_LbBackPackPanel* backpack);
  void HidePropSomeInfo() override;
  void ResetPropInfo() override;
  void SetShowPropInfo(int iGoodsID, uint32_t iUUID);
  // Shows the count that the player has now, and empties the cell when there is none.
  void Update();

  static bool IsNoNee_2(int id);
  static bool IsSupport(int id);  // a warhead

 private:
  void ShowPicture(int id);
  void ShowMarks(int id);
  void ShowNewMark(int id, uint32_t uuid);
};
