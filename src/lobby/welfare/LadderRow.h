#pragma once

#include <string>

#include "lobby/welfare/WelfareRow.h"

// The newcomers' ladders, by the numbers that the server gives them.
struct Ladder {
  static constexpr int kLogins = 1;
  static constexpr int kKills = 2;
  static constexpr int kBets = 3;
  static constexpr int kMatches = 4;

  // Of a goal in the global state, counted from 0. What is missing there is 0.
  static int GoalCount(int activity);
  static int Goal(int activity, int index);
  static int Parameter(int activity, int index);
  // The goals that have been claimed.
  static int Step(int activity);
  // What the player has reached towards that goal.
  static int Reached(int activity, int index);
};

// One goal of a ladder, with its two awards.
class LadderRow : public WelfareRow {
 public:
  Ref<UILabel> award_num_lab1;
  Ref<UISprite> award_spr1;
  Ref<UISprite> arrow_up_spr_1;
  Ref<UILabel> award_num_lab2;
  Ref<UISprite> award_spr2;
  Ref<UISprite> arrow_up_spr_2;
  Ref<UISprite> tag_spr;

  Ref<GameObject> targetObj;
  int index = 0;

  explicit LadderRow(int activity) : activity_(activity) {}
  // Both give 1 when the goal can be claimed now.
  int init(GameObject& go, int index);
  int reflashState();

 protected:
  virtual Ref<UISprite>& Background() = 0;
  virtual std::string Describe(int goal) const = 0;
  virtual void ShowProgress(int reached, int goal) {}

 private:
  void ShowAwards();
  void ShowAward(size_t place, UISprite& picture, UILabel& count, UISprite& arrow);

  int activity_;
};

class DengLuRender : public LadderRow {
 public:
  Ref<UILabel> right_lab;
  Ref<UISprite> denglu_render;

  DengLuRender() : LadderRow(Ladder::kLogins) {}

 protected:
  Ref<UISprite>& Background() override { return denglu_render; }
  std::string Describe(int goal) const override;
  void ShowProgress(int reached, int goal) override;
};

class LadderRowWithBar : public LadderRow {
 public:
  Ref<UISprite> progress_bar;
  Ref<UILabel> progress_lab;
  Ref<UISprite> bar_base;

  using LadderRow::LadderRow;
  virtual void setProgressWidth(float f) = 0;

 protected:
  void ShowProgress(int reached, int goal) override;
};

class KelvoRender : public LadderRowWithBar {
 public:
  Ref<UISprite> kelvo_render;

  KelvoRender() : LadderRowWithBar(Ladder::kKills) {}
  void setProgressWidth(float f) override;

 protected:
  Ref<UISprite>& Background() override { return kelvo_render; }
  std::string Describe(int goal) const override;
};

class BeiLvRender : public LadderRow {
 public:
  Ref<UISprite> beilv_render;

  BeiLvRender() : LadderRow(Ladder::kBets) {}

 protected:
  Ref<UISprite>& Background() override { return beilv_render; }
  std::string Describe(int goal) const override;
};

class JingJiRender : public LadderRowWithBar {
 public:
  enum MatchKind { kQuickMatch = 1, kFreeMatch = 2, kPrizeMatch = 3 };

  Ref<UISprite> jingji_render;

  JingJiRender() : LadderRowWithBar(Ladder::kMatches) {}
  static int getCurrentNum(int index);
  std::string getJingJiTagSpr() const;
  void setProgressWidth(float f) override;

 protected:
  Ref<UISprite>& Background() override { return jingji_render; }
  std::string Describe(int goal) const override;
};
