#pragma once

#include <vector>

#include "engine/widgets/layout/UIGrid.h"

class UIScrollView;

// Turns a scroll view over a grid into pages. It stands on the scroll view's object. The last page ends with the last
// cell. Pages count from 1.
class UIScrollViewPage : public Component {
 public:
  int NumberOfItemsPerPage = 0;
  float Strength = 8;
  float NextPageTrigger = 10;  // a shorter drag springs back
  int AllPagesNum = 0;
  Ref<UIScrollView> ScrollView;
  Event<int> OnPageChanged;  // also when it springs back to the same page
  Ref<UIGrid> grid;
  int AllItemNum = 0;

  int CurrentPage() const { return _currentIndex + 1; }
  void CurrentPage(int page);
  // Due after a change of `AllItemNum`. Without cells there are no pages.
  void InitPage();
  void CalInitValue(float scrollBoundsSize);
  void PageCalculate();
  void NextPage();
  void LastPage();
  void OnDragStarted();
  void ScrollViewOnonDragFinished();
  // The index of the page after or before the one at a scroll position.
  int GetCurrPage(bool forward, float positionValue) const;

  void Start() override;

 private:
  void Update() override;
  int CellsPassed() const;

  float _pageOffset = 0;
  Vec3 _dragStartedPos{0};
  int _currentIndex = 0;
};

// A grid whose custom order goes by the number in the names "gunBet1", "gunBet2", "gunBet10".
class UIMyGrid : public UIGrid {
 public:
  // Throws on another name.
  static int SortByObjectName(const GameObject& a, const GameObject& b);

 protected:
  void Sort(std::vector<Ref<GameObject>>& list) override;
};
