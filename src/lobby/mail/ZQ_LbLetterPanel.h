#pragma once

#include <memory>
#include <set>
#include <string>
#include <vector>

#include "ui/framework/BasePanelNew.h"

class LetterItem;
class UIGrid;
class UIPanel;
class UIScrollView;
class UISprite;
class UITexture;
class WebRequest;

// The mailbox: letters from the operator on one tab, the awards of rankings on the other. It remembers nothing, and
// asks the web server whenever a tab is chosen.
class ZQ_LbLetterPanel : public BasePanelNew {
 public:
  Ref<UISprite> system_tab;
  Ref<UISprite> award_tab;
  Ref<UISprite> system_text;
  Ref<UISprite> award_text;
  Ref<UISprite> award_mark_spr;  // calls to an award that waits behind that tab
  Ref<UISprite> close_spr;
  Ref<UITexture> no_letter_spr;
  Ref<UIPanel> letterShowPanel;
  Ref<UIScrollView> ShowView;
  Ref<UIGrid> letterGrid;

  std::vector<std::shared_ptr<LetterItem>> letterList;  // every row that was ever needed
  int m_iShowNum = 0;                                   // those in use
  std::shared_ptr<LetterItem> awardLetter;              // the row whose claim was started last

  void Start() override;
  void ShowPanel();
  void Show() override;
  void Hide() override;
  void ShowSystemLetter();
  void ShowAwardLetter();
  // Makes, shows and hides rows, so that `m_iShowNum` of them show.
  void GetLetterList();
  void OnClick(GameObject& pressed) override;

 private:
  struct Claim;

  void LightTab(bool isSystem);
  Routine MarkAwards();
  template <class List, class Letter>
  Routine Fetch(std::string page, void (LetterItem::*fill)(const Letter&));
  void StartClaim(const LetterItem& row);
  void FinishClaim(const Claim& claim, const WebRequest& request);

  Ref<GameObject> rowTemplate_;
  bool isAtSystemTab_ = true;
  bool listsSystemLetters_ = true;  // or the award letters; the last tab's stay until this one's come
  std::set<std::string> claiming_;  // the addresses that are yet to answer
  int fetches_ = 0;                 // only the last one's list is shown
  int closings_ = 0;                // a claim is shown only if the panel has stayed open
};
