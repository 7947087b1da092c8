#pragma once

#include <array>
#include <memory>
#include <vector>

#include "lobby/welfare/LadderRow.h"
#include "ui/framework/PopUpPanel.h"

class UIGrid;
class UIScrollView;
class UITexture;

// The welfare centre's page for newcomers: four ladders of goals, each claimed in order. It shows one row of each, the
// goal that is next, and asks the server whenever it opens.
class ZQ_LbNewPlayerActivityPanel : public PopUpPanel {
 public:
  Ref<UITexture> loading_tex;
  Ref<UIScrollView> taskShowPanel;
  Ref<UIGrid> denglu;
  Ref<UIGrid> kelvo;
  Ref<UIGrid> beilv;
  Ref<UIGrid> jingji;
  Ref<UISprite> denglu_render;
  Ref<UISprite> kelvo_render;
  Ref<UISprite> beilv_render;
  Ref<UISprite> jingji_render;

  // Only scripts use the pages: each shows a single ladder.
  Ref<UISprite> btn01;
  Ref<UISprite> btn02;
  Ref<UISprite> btn03;
  Ref<UISprite> btn04;
  Ref<UISprite> lab01;
  Ref<UISprite> lab02;
  Ref<UISprite> lab03;
  Ref<UISprite> lab04;
  Ref<UISprite> lab01_1;
  Ref<UISprite> lab02_1;
  Ref<UISprite> lab03_1;
  Ref<UISprite> lab04_1;
  int currentPage = -1;
  std::vector<Ref<UISprite>> btns;
  std::vector<Ref<UISprite>> selectLab;
  std::vector<Ref<UISprite>> normalLab;
  std::vector<Ref<UIGrid>> grids;

  std::vector<std::shared_ptr<LadderRow>> denglus;
  std::vector<std::shared_ptr<LadderRow>> kelvos;
  std::vector<std::shared_ptr<LadderRow>> beilvs;
  std::vector<std::shared_ptr<LadderRow>> jingjis;
  int curGetAward = 0;  // the goals that can be claimed

  void Start() override;
  void SetVisible(bool bVisible);
  void reflash(int needRestPos);
  void dropAward(const std::vector<int>& awardId, const std::vector<int>& awardNum);
  void OnClick(GameObject& pressed) override;
  void handleClickBtn(int activityType, int index);
  // Shows only that goal of the ladder, or its last.
  void RefreshInfo(int activityType, int index);
  void UpdateHongDian();
  void changeSelect(int changeTo);
  void resetPos();

 private:
  using Rows = std::vector<std::shared_ptr<LadderRow>>;

  Rows& RowsOf(int activity) { return *std::array{&denglus, &kelvos, &beilvs, &jingjis}.at(activity - 1); }
  void GrowLadder(int activity);
  void LeadToGoal(int activity, int index);
  void LeadToMatch(int kind);
  void HideAtOnce();
};
