#pragma once

#include <vector>

#include "engine/scene/GameObject.h"

class UIButton;
class UILabel;

namespace pets {

// Pages count from 1, and a list without entries has none.
int PageCount(int entries, int perPage);
// Brings the page into range, and shows the buttons that lead somewhere.
void SettlePage(int& page, int pageCount, UIButton& previous, UIButton& next);

}  // namespace pets

// A piece of a panel that has buttons. The panel routes their clicks to itself, and offers each to its pieces.
class PanelPiece : public Object {
 public:
  using Clickables = std::vector<Ref<GameObject>>;

  Ref<GameObject> m_obj;

  virtual Clickables GetColiderObj() const;
  // Whether the click was its own.
  virtual bool CheckClick(GameObject& go);
  void SetEnable(bool bEnable) { m_obj->SetActive(bEnable); }

 protected:
  // Takes the object, and binds the widget fields below it.
  void Bind(GameObject& obj);

  std::vector<PanelPiece*> pieces_;  // within it; by default it answers for them
};

// Cards that show a list page by page, between two buttons.
class PagedPart : public PanelPiece {
 public:
  Ref<UIButton> left_btn;
  Ref<UIButton> right_btn;
  Ref<UILabel> page_lab;
  int m_iPageIndex = 1;
  int m_iPageCount = 0;

  Clickables GetColiderObj() const override;
  bool CheckClick(GameObject& go) override;

 protected:
  void ShowPage();
  // Turns to the page of that entry, and tells which card shows it.
  int TurnTo(int entry);

 private:
  virtual int EntryCount() const = 0;
  // `entry` may lie outside the list.
  virtual void ShowCard(int card, int entry) = 0;
};
