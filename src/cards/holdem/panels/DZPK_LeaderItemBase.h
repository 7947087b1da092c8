/*
 * Defines one component type for each of the guide's four steps, differing only in the two numbers
 * they pass to the shared base. The ids start at 0 while the class names start at 1, so
 * DZPK_LeaderItem1 carries id 0. DZPK_NewGuidePanel finds a running item by this id, so it must
 * equal the step that creates the item.
 */
#pragma once

#include "engine/scene/Component.h"

class UILabel;
class UISprite;

// What the newcomers' guide puts on the screen for one of its steps.
class DZPK_LeaderItemBase : public Component {
 public:
  int m_iLeaderID = 0;
  int m_iLeaderDec = 0;
  Ref<UISprite> m_pSpriWordBg;
  Ref<UISprite> m_pSpriteDec;
  Ref<UILabel> m_pLableTxt;

  int GetLeaderID() const { return m_iLeaderID; }
  int GetLeaderDec() const { return m_iLeaderDec; }

 protected:
  DZPK_LeaderItemBase(int id, int dec) : m_iLeaderID(id), m_iLeaderDec(dec) {}
};

class DZPK_LeaderItem1 : public DZPK_LeaderItemBase {
 public:
  DZPK_LeaderItem1() : DZPK_LeaderItemBase(0, 0) {}
};

class DZPK_LeaderItem2 : public DZPK_LeaderItemBase {
 public:
  DZPK_LeaderItem2() : DZPK_LeaderItemBase(1, 0) {}
};

class DZPK_LeaderItem3 : public DZPK_LeaderItemBase {
 public:
  DZPK_LeaderItem3() : DZPK_LeaderItemBase(2, 3) {}
};

class DZPK_LeaderItem4 : public DZPK_LeaderItemBase {
 public:
  DZPK_LeaderItem4() : DZPK_LeaderItemBase(3, 0) {}
};
