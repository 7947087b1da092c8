#pragma once

#include <memory>
#include <string>
#include <vector>

#include "ui/framework/BasePanel.h"

class ShowRankInfo;
class UIButton;
class UILabel;
class UIPanel;
class UISprite;
class UITexture;

// The drawer at the left edge, with the ranking by charm and the player's friends. Each row leads to a visit. It hides
// its own tabs; the template's script shows them again.
class ZQ_FPRankingListPanel : public BasePanel {
 public:
  using Rows = std::vector<std::shared_ptr<ShowRankInfo>>;

  static constexpr const char* FP_SHOW_RANK = "fpShowRank";  // it slides in or out
  static constexpr const char* FP_CALL_FRIEND_VISIT_PANEL = "fpCallFriendVisitPanel";
  static constexpr const char* FP_VISIT_OTHERS = "fpVisitOthers";

  Ref<UISprite> single_friend;  // the rows are copies of these two
  Ref<UISprite> single_charm;
  Ref<UIPanel> friendRankPanel;
  Ref<UIPanel> charmRankPanel;
  Ref<UISprite> arrow_spr;
  Ref<UIButton> arrow_btn;
  Ref<UIButton> friend_btn;
  Ref<UIButton> charm_btn;
  Ref<UISprite> charm_rank_spr;
  Ref<UISprite> friend_rank_spr;
  Ref<UISprite> friend_bg_spr;
  Ref<UISprite> charm_bg_spr;
  Ref<UITexture> loading_tex;
  Ref<UIButton> tourist_btn;
  Ref<UISprite> visit_bg_spr;
  Ref<UILabel> visit_num_lab;

  Rows m_listShowFriendInfo;
  Rows m_listShowCharmRankInfo;
  Ref<PositionTween> tweenPosition;
  bool m_bExtend = false;
  bool m_bFriendSendMsg = false;  // friends are being fetched, or that has failed
  bool m_bFriendRecord = false;   // the visitors have been asked for
  int m_iLoadCharmNum = 0;        // the next rows to be built
  int m_iLoadFriendNum = 0;

  void Start() override;
  void HidePanel();
  void ShowFriendRank() { ShowList(true); }
  void ShowCharmRank() { ShowList(false); }

  // Friends come from three pages, one after the other. The first two are fetched once an hour at most.
  void GetFriendList();
  void WWWGetFriendInfoBase();
  void WWWGetFriendAquariumInfo();
  void WWWGetAquariumOperationInfo();
  void GetCharmRank(bool bRefresh);

  // The first rows are built at once, and the others one by one. Those stay inactive until a drag brings them near.
  void RefreshFriendInfo();
  void RefreshCharmRankInfo();
  void LoadFriendInfo();
  void LoadCharmInfo();
  void CreateObjFriendInfo(int iIndex);
  void CreateObjCharmRankInfo(int iIndex);
  void RefreshExistFriendInfo();
  void RefreshFriendItem() { RestartIfShown(); }
  void RefreshCharmItem() { RestartIfShown(); }

  void OnClick(GameObject& pressed) override;
  void OnHover(GameObject& object, bool over) override;
  void OnPress(GameObject& object, bool down) override;
  void OnDrag(GameObject& object, Vec2 delta) override;

 private:
  using Self = ZQ_FPRankingListPanel;

  void BuildSlide();
  void Slide(bool in);
  void Toggle();
  bool ShowsFriends() const;
  void ShowList(bool friends);
  void RestartIfShown();
  bool VisitRow(const GameObject& pressed);
  void AskForRanking();

  void Fetch(const std::string& url, void (Self::*take)(const std::string& text));
  void FetchAboutFriends(const char* page, void (Self::*take)(const std::string& text));
  void TakeFriends(const std::string& text);
  void TakeLevels(const std::string& text);
  void TakeHelps(const std::string& text);

  void ProvideRow(Rows& rows, int index, const UISprite& original, const UIPanel& list);
  void BuildFirstRows(const Rows& rows, int entries, int& next, void (Self::*buildNext)());
};
