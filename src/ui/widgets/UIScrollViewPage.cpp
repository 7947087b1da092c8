/*
 * Turns drags and page calls into a spring towards a whole page. A drag stores its start position,
 * and its end compares the distance with the trigger and then picks the next, the previous or the
 * same page. These paths meet in `PageCalculate`, which relies on the counts that `InitPage`
 * worked out before.
 */
#include "ui/widgets/UIScrollViewPage.h"

#include "engine/core/Strings.h"
#include "engine/input/Input.h"
#include "engine/widgets/controls/UIScrollView.h"

using Movement = UIScrollView::Movement;

void UIScrollViewPage::Start() {
  ScrollView->onDragFinished.Add({this, &UIScrollViewPage::ScrollViewOnonDragFinished});
  ScrollView->onDragStarted.Add({this, &UIScrollViewPage::OnDragStarted});
  InitPage();
}

void UIScrollViewPage::Update() {
  if (Input::KeyDown(Key::A)) PageCalculate();
}

// The caller keeps the page between 1 and `AllPagesNum`, as `NextPage` and `LastPage` do.
void UIScrollViewPage::CurrentPage(int page) {
  _currentIndex = page - 1;
  PageCalculate();
}

void UIScrollViewPage::InitPage() {
  if (ScrollView->movement == Movement::Vertical) CalInitValue(ScrollView->Bounds().height);
  if (ScrollView->movement == Movement::Horizontal) CalInitValue(ScrollView->Bounds().width);
}

void UIScrollViewPage::CalInitValue(float scrollBoundsSize) {
  const bool empty = AllItemNum < 1 || NumberOfItemsPerPage < 1;
  // Rounds up: 10 cells at 4 to a page give 9 / 4 + 1 = 3 pages, and 8 cells give 7 / 4 + 1 = 2.
  AllPagesNum = empty ? 0 : (AllItemNum - 1) / NumberOfItemsPerPage + 1;
  _pageOffset = empty ? 0 : scrollBoundsSize / AllItemNum * NumberOfItemsPerPage;
}

int UIScrollViewPage::CellsPassed() const {
  if (AllPagesNum <= 1) return 0;
  // The last page is pulled back so that it stays full: 10 cells at 4 to a page start their pages
  // after 0, 4 and 6 cells.
  return CurrentPage() < AllPagesNum ? _currentIndex * NumberOfItemsPerPage : AllItemNum - NumberOfItemsPerPage;
}

void UIScrollViewPage::PageCalculate() {
  if (ScrollView->movement == Movement::Unrestricted) return;
  Vec2 target = ScrollView->gameObject->LocalPosition();
  if (ScrollView->movement == Movement::Horizontal) {
    target.x = -grid->cellWidth * CellsPassed();
  } else {
    target.y = grid->cellHeight * CellsPassed();
  }
  OnPageChanged(CurrentPage());
  ScrollView->SpringTo({target, 0}, Strength);
}

void UIScrollViewPage::NextPage() {
  if (CurrentPage() < AllPagesNum) CurrentPage(CurrentPage() + 1);
}

void UIScrollViewPage::LastPage() {
  if (CurrentPage() > 1) CurrentPage(CurrentPage() - 1);
}

void UIScrollViewPage::OnDragStarted() { _dragStartedPos = gameObject->LocalPosition(); }

void UIScrollViewPage::ScrollViewOnonDragFinished() {
  const Vec3 moved = gameObject->LocalPosition() - _dragStartedPos;
  // Positive means towards later cells: the content has moved left, or up in a vertical view.
  const float forward = ScrollView->movement == Movement::Horizontal ? -moved.x : moved.y;
  if (std::abs(forward) < NextPageTrigger) return PageCalculate();
  forward > 0 ? NextPage() : LastPage();
}

int UIScrollViewPage::GetCurrPage(bool forward, float positionValue) const {
  // With a page offset of 400, position -800 is page index 2, which gives 3 forward and 1 back. An
  // offset of 0 means that there are no pages to divide by.
  const float page = _pageOffset == 0 ? 0 : std::abs(positionValue / _pageOffset);
  return ToInt(forward ? page + 1 : std::max(page - 1, 0.f));
}

int UIMyGrid::SortByObjectName(const GameObject& a, const GameObject& b) {
  const auto betOf = [](const GameObject& cell) { return str::Parse<int>(str::Replace(cell.name, "gunBet", "")); };
  // Gives 1, 0 or -1 without a subtraction of the numbers, which could overflow.
  return (betOf(a) > betOf(b)) - (betOf(a) < betOf(b));
}

void UIMyGrid::Sort(std::vector<Ref<GameObject>>& list) {
  if (sorting != Sorting::Custom) return;
  std::ranges::stable_sort(list, [](const auto& a, const auto& b) { return SortByObjectName(*a, *b) < 0; });
}
