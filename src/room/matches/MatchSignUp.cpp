/*
 * Builds the prize rows of a sign-up dialog and keeps their names, points and scroll position
 * current. AddPrizes clones a row for each prize and stores its widgets in parallel vectors, which
 * ShowNames and ShowRankPoints later index by prize, so the rows must exist before points are
 * shown. Update watches where the prizes have been scrolled to and hands a change to the derived
 * panel's PrizesMovedTo.
 */
#include "room/matches/MatchSignUp.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/content/Template.h"
#include "engine/core/Clock.h"
#include "engine/core/Strings.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "engine/widgets/layout/UIGrid.h"
#include "ui/kit/PropSlots.h"
#include "ui/kit/Widgets.h"

using Global = ZQ_GlobalData;

namespace {

constexpr float kSpringStrength = 10;

// The first three have a medal each, and the others a span of ranks.
void ShowRanks(GameObject& row, int index, int first, int last) {
  constexpr int kMedals = 3;
  const bool hasMedal = index < kMedals;
  row.Find("bg0")->SetActive(hasMedal);
  row.Find("bg1")->SetActive(!hasMedal);
  // Indexes 0 to 2 take icons 1 to 3, and all later rows share icon 4.
  ShowPicture(*row.Find<UISprite>("award_rank_spr"),
              fmt::format("lw_matchMainUI_icon{}", std::min(index, kMedals) + 1));
  UILabel& span = *row.Find<UILabel>("award_rank_lab");
  span.SetVisible(!hasMedal);
  if (hasMedal) return;
  span.SetText(fmt::format("{}-{}", first, last));
  // In a row without a medal this label is a caption for the points of the span's last rank, not a
  // player's name.
  row.Find<UILabel>("name_lab")->SetText(fmt::format("第{}名积分", last));
}

void ShowAward(GameObject& picture, const MatchAttribute& prize) {
  const int prop = prize.m_iAwardType;
  picture.SetActive(true);
  ShowPropPicture(*picture.Get<UISprite>(), BagPicture(prop));
  picture.Find<UILabel>("award_describe_lab")
      ->SetText(ZQ_PropManage::getItemNumText(prop, str::Parse<int64_t>(prize.m_szAwardDescribe), false, true, true));
}

}  // namespace

void MatchSignUpPanel::ShowOpeningTime(const std::string& hours) {
  open_time_lab->SetText(fmt::format("每天  {}  开启", hours));
  const DateTime today = Clock::LocalNow();
  rank_time_lab->SetText(fmt::format("{}月{}日排行", today.month, today.day));
}

void MatchSignUpPanel::AddPrizes(GameObject& pattern, const std::vector<std::shared_ptr<MatchAttribute>>& prizes,
                                 const std::string& pictureName, Vec3 place) {
  // A prize holds only its last rank, so the first comes from the row before. Last ranks 1, 2, 3
  // and 10 give a fourth row of "4-10", which needs the prizes in ascending order.
  int lastRank = 0;
  for (int i = 0; i < std::ssize(prizes); ++i) {
    GameObject& row = *awards.emplace_back(Clone(pattern, award_list->gameObject));
    row.SetLocalPosition(place);
    row.name = fmt::format("award_{:02}", i);
    row.SetActive(true);
    name_labs.push_back(row.Find<UILabel>("name_lab"));
    point_labs.push_back(row.Find<UILabel>("point_lab"));
    no_rank_tips.push_back(row.Find("no_rank_tip"));
    ShowRanks(row, i, lastRank + 1, prizes[i]->m_iLastRank);
    ShowAward(*row.Find(pictureName), *prizes[i]);
    lastRank = prizes[i]->m_iLastRank;
  }
  award_list->Reposition();
}

// Five letters such as "abcde" become "a***e". The middle is always three stars, so the length is
// not given away.
std::string MatchSignUpPanel::Masked(const std::string& nickname) {
  const int length = str::Length(nickname);
  if (!Global::needMaskNickName || length < 2) return nickname;
  return str::Sub(nickname, 0, 1) + "***" + str::Sub(nickname, length - 1, 1);
}

void MatchSignUpPanel::ShowNames(const std::array<std::string, kNamedRanks>& names) {
  for (size_t i = 0; i < std::min(names.size(), name_labs.size()); ++i) name_labs[i]->SetText(Masked(names[i]));
}

void MatchSignUpPanel::ShowRankPoints(size_t prize, int points, bool mayTip) {
  // The check by at() covers the unchecked indexes below too, because AddPrizes fills the vectors
  // in step.
  name_labs.at(prize)->SetVisible(points != 0);
  point_labs[prize]->SetVisible(points != 0);
  no_rank_tips[prize]->SetActive(points == 0 && mayTip);
  if (points != 0) point_labs[prize]->SetText(points);
}

void MatchSignUpPanel::ScrollTo(int x) { award_panel->SpringTo({x, 0, 0}, kSpringStrength); }

void MatchSignUpPanel::Update() {
  if (!award_panel) return;
  sign_up_btn->SetInteractable(!IsSigningUp());
  const int x = award_panel->gameObject->LocalPosition().x;
  // The new position is stored even as the old one is compared, so a resting list reports nothing.
  if (std::exchange(lastX, x) != x) PrizesMovedTo(x);
}

void MatchSignUpPanel::ShowButton(bool button, bool playing, bool noChance) {
  sign_up_btn->SetVisible(button);
  matching_lab->SetVisible(playing);
  matchNoChance_lab->SetVisible(noChance);
}
