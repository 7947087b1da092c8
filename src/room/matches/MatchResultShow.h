#pragma once

#include <string>

#include "ui/framework/BasePanel.h"

class ClipPlayer;
class UIButton;
class UILabel;
class UISprite;

// What presents a match's result bit by bit: the points, what has been added to them, the rank and its prize. It rests
// at its end until the player leaves, or signs up again.
class MatchResultShow : public BasePanel {
 public:
  Ref<UILabel> match_point_lab;
  Ref<UISprite> match_point_spr;
  Ref<UILabel> challenge_add_coeff_lab;
  Ref<UISprite> challenge_add_coeff_spr;
  Ref<UILabel> final_match_point_lab;
  Ref<UISprite> final_match_point_spr;
  Ref<UILabel> first_award_tip_lab;
  Ref<UISprite> get_award_tip_lab;
  Ref<UILabel> cur_rank_lab;
  Ref<UILabel> award_describe_lab;
  Ref<UISprite> gun_award;
  Ref<UISprite> no_award_spr;
  Ref<UISprite> line;
  Ref<GameObject> scoreContent;
  Ref<ClipPlayer> m_aniPanel;
  Ref<UIButton> sign_up_btn;
  Ref<UIButton> close_btn;
  Ref<UILabel> resign_cost_lab;
  int m_iCurAniIndex = -1;  // the next step

 protected:
  static constexpr double kRests = 0;
  static constexpr double kFrame = 0.001;  // a call so often comes once a frame

  void StartShow();
  // With an empty description, the rank has won nothing. `contentX` is the place of the points beside it.
  void ShowRank(int rank, float contentX, const std::string& award, const std::string& picture);
  // The prize's count as players read it.
  static std::string AmountOf(int propId, const std::string& describe);
  static int CountStep(int points);
  // Shows a line of the result with its sound.
  static void Reveal(GameObject& part);
  void PlayEntrance();
  void PlayExit();

  Ref<GameObject> rankPart_;
  Ref<GameObject> awardPart_;
};
