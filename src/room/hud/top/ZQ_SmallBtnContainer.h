#pragma once

#include <map>
#include <memory>

#include "engine/core/Object.h"

class GameObject;
class UISprite;

// Lays out the scripts' unions of buttons: one button that folds out a row of small ones.
class ZQ_SmallBtnContainer {
 public:
  struct BtnUnionInfo {
    enum Side { kToTheRight, kToTheLeft };

    Ref<GameObject> m_btnObj;
    int m_posType = kToTheRight;          // any other value centres the row
    Ref<GameObject> m_unionContainer;     // the row; its parent shows only while it has buttons
    Ref<GameObject> m_unionBtnContainer;  // the parent of the small buttons
    Ref<UISprite> m_unionBtnBg;
    Ref<UISprite> m_redDot;
    std::map<int, bool> m_dicRedDot;  // which buttons have news
  };

  static inline std::shared_ptr<ZQ_SmallBtnContainer> g_sBtnContainer;
  std::map<int, std::shared_ptr<BtnUnionInfo>> m_dicUnionBtn;  // by type; scripts fill it

  static std::shared_ptr<ZQ_SmallBtnContainer> Instance();
  static void ReleaseInstance();

  bool CheckHasSmallBtnUnion(int btnType) const;
  // Empty for an unknown union.
  Ref<GameObject> AddSmallBtn(GameObject& obj, int unionType);
  void UpdateBtnRedDot(int unionType, int btnID, bool isOn);
  void RefreshBtnSort(int unionType);

 private:
  BtnUnionInfo* UnionOf(int type) const;
};
