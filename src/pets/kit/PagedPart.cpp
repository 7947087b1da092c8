/*
 * Shows a list page by page on a fixed set of cards, and passes clicks down a tree of panel
 * pieces. An arrow changes the page index, and ShowPage then settles it and hands each card its
 * entry. The cards must be in pieces_ before that, as their number is the divisor.
 */
#include "pets/kit/PagedPart.h"

#include "data/Records.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"
#include "pets/kit/PetWidgets.h"
#include "ui/framework/BindWidgets.h"

// Rounds up: 7 entries at 3 a page make 3 pages, and 0 entries make 0.
int pets::PageCount(int entries, int perPage) { return (entries + perPage - 1) / perPage; }

void pets::SettlePage(int& page, int pageCount, UIButton& previous, UIButton& next) {
  // The upper limit comes last, so an empty list gives page 0, which hides both buttons.
  page = std::min(std::max(page, 1), pageCount);
  previous.SetVisible(page > 1);
  next.SetVisible(page < pageCount);
}

void PanelPiece::Bind(GameObject& obj) {
  m_obj = &obj;
  BindWidgets(*this, obj);
}

PanelPiece::Clickables PanelPiece::GetColiderObj() const {
  Clickables clickables;
  for (const PanelPiece* piece : pieces_) Append(clickables, piece->GetColiderObj());
  return clickables;
}

bool PanelPiece::CheckClick(GameObject& go) {
  return std::ranges::any_of(pieces_, [&](PanelPiece* piece) { return piece->CheckClick(go); });
}

PanelPiece::Clickables PagedPart::GetColiderObj() const {
  Clickables clickables{left_btn->gameObject, right_btn->gameObject};
  Append(clickables, PanelPiece::GetColiderObj());
  return clickables;
}

bool PagedPart::CheckClick(GameObject& go) {
  if (!go.Is(left_btn) && !go.Is(right_btn)) return PanelPiece::CheckClick(go);
  m_iPageIndex += go.Is(left_btn) ? -1 : 1;
  ShowPage();
  return true;
}

void PagedPart::ShowPage() {
  const int cards = pieces_.size();
  m_iPageCount = pets::PageCount(EntryCount(), cards);
  pets::SettlePage(m_iPageIndex, m_iPageCount, *left_btn, *right_btn);
  // Three cards on page 2 get entries 3, 4 and 5; on page 0 they get -3 to -1.
  for (int card = 0; card < cards; ++card) ShowCard(card, (m_iPageIndex - 1) * cards + card);
  page_lab->SetText(pets::OutOf(m_iPageIndex, m_iPageCount));
}

int PagedPart::TurnTo(int entry) {
  const int cards = pieces_.size();
  // With 3 cards, entry 7 is on page 3, card 1. It must be in the list, or ShowPage settles on
  // another page.
  m_iPageIndex = entry / cards + 1;
  ShowPage();
  return entry % cards;
}
