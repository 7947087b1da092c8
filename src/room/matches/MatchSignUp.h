#pragma once

#include <memory>
#include <string>
#include <vector>

#include "data/profiles/matches/MatchRecords.h"
#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/PopUpPanel.h"

class UIButton;
class UIGrid;
class UILabel;
class UIScrollView;
class UISprite;

// What the panels have in common at which one signs up for a match: the one button, whose face says how the player's
// match stands, and the day's ranking, a row of prizes that scrolls by pages.
class MatchSignUpPanel : public PopUpPanel {
 public:
  Ref<UILabel> open_time_lab;
  Ref<UILabel> player_point_lab;
  Ref<UILabel> player_rank_lab;
  Ref<UILabel> rank_time_lab;
  Ref<UIButton> sign_up_btn;
  Ref<UILabel> sign_up_spr;    // the button's face for the first sign-up,
  Ref<UILabel> resign_up_spr;  // and for those after it
  Ref<UILabel> resign_cost_lab;
  Ref<UILabel> matching_lab;
  Ref<UILabel> matchNoChance_lab;
  Ref<UISprite> rule_spr;
  Ref<UISprite> left_arrow_spr;
  Ref<UISprite> right_arrow_spr;
  Ref<UIButton> close_btn;
  Ref<UIScrollView> award_panel;
  Ref<UIGrid> award_list;

  // By prize.
  std::vector<Ref<GameObject>> awards;
  std::vector<Ref<UILabel>> name_labs;
  std::vector<Ref<UILabel>> point_labs;
  std::vector<Ref<GameObject>> no_rank_tips;
  int lastX = 0;  // where the prizes have been scrolled to

 protected:
  static constexpr int kNamedRanks = 3;

  void ShowOpeningTime(const std::string& hours);
  // Copies the pattern for each prize, whose picture is on `pictureName`.
  void AddPrizes(GameObject& pattern, const std::vector<std::shared_ptr<MatchAttribute>>& prizes,
                 const std::string& pictureName, Vec3 place);
  void ShowNames(const std::array<std::string, kNamedRanks>& names);
  // The points that this prize takes at present. Without any, nobody is on it yet.
  void ShowRankPoints(size_t prize, int points, bool mayTip);
  void ScrollTo(int x);
  // The button with its label beside it that says why there is none.
  void ShowButton(bool button, bool playing, bool noChance);

  static std::string Masked(const std::string& nickname);

 private:
  void Update() override;
  virtual void PrizesMovedTo(int x) = 0;
  // Whether the player has signed up and not been answered yet.
  virtual bool IsSigningUp() const = 0;
};
