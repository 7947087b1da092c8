/*
 * Fills one row of a newcomers' ladder from two global records: the configuration, with goals,
 * awards and parameters, and the server's reply, with the claimed steps and the progress. Ladder
 * reads both and gives 0 for what is missing. LadderRow::init binds the widgets and calls
 * reflashState, which decides whether the goal is claimed, claimable or unfinished. The subclasses
 * supply the wording and the progress display through Describe and ShowProgress.
 */
#include "lobby/welfare/LadderRow.h"

#include "data/config/Stringutil.h"
#include "data/global/GlobalRecords.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "ui/framework/BindWidgets.h"
#include "ui/kit/PropSlots.h"

namespace {

using Global = ZQ_GlobalData;

constexpr float kIconScale = 0.45f;

template <class List>
typename List::value_type At(const List& list, int index) {
  // An index out of range gives an empty value, so callers need not check the lengths of the
  // configured lists.
  return index >= 0 && index < std::ssize(list) ? list[index] : typename List::value_type();
}

// The two parts of "5001_10".
int64_t NumberIn(const std::string& pair, size_t place) {
  // Place 0 of "5001_10" gives 5001 and place 1 gives 10. A missing part or one that is no number
  // gives 0.
  const std::vector<std::string> parts = str::Split(pair, '_');
  return place < parts.size() ? str::TryParse<int64_t>(parts[place]).value_or(0) : 0;
}

const NewPlayerActivityConfig& ConfigOf(int activity) {
  // Static, because the function returns a reference that must outlive the call.
  static const NewPlayerActivityConfig kUnknown;
  const NewPlayerActivityConfig* config = Global::g_dicNewPlayerActivityConfog.Find(activity);
  return config ? *config : kUnknown;
}

const NewPlayerActivityInfoResDef& Info() {
  static const NewPlayerActivityInfoResDef kNothingReached;
  return Global::newPlayerActivityInfoRes ? *Global::newPlayerActivityInfoRes : kNothingReached;
}

}  // namespace

int Ladder::GoalCount(int activity) { return ConfigOf(activity).activityNum.size(); }
int Ladder::Goal(int activity, int index) { return At(ConfigOf(activity).activityNum, index); }
int Ladder::Parameter(int activity, int index) { return At(ConfigOf(activity).configParams, index); }

int Ladder::Step(int activity) {
  const NewPlayerActivityInfoResDef& info = Info();
  // The order must follow the numbers of the ladders, kLogins to kMatches, which count from 1;
  // hence activity - 1.
  return At(std::array{info.iLoginStep, info.iKillFishStep, info.iBetStep, info.iMatchStep}, activity - 1);
}

int Ladder::Reached(int activity, int index) {
  // Matches are counted by kind, so the goal's index matters; on the other ladders one counter
  // serves every goal.
  if (activity == kMatches) return JingJiRender::getCurrentNum(index);
  const NewPlayerActivityInfoResDef& info = Info();
  return At(std::array{info.iLoginState, info.iKillFishState, info.iBetState}, activity - 1);
}

int LadderRow::init(GameObject& go, int index) {
  REPLACEABLE(this, go, index);
  targetObj = &go;
  this->index = index;
  // Background gives a reference to the subclass's own field, so this assignment fills it with the
  // sprite of the row itself.
  Background() = go.Get<UISprite>();
  BindWidgets(*this, go);
  return reflashState();
}

int LadderRow::reflashState() {
  REPLACEABLE(this);
  const int goal = Ladder::Goal(activity_, index);
  const int reached = Ladder::Reached(activity_, index);
  const int step = Ladder::Step(activity_);
  ShowAwards();
  content_lab->SetText(Describe(goal));
  Background()->SetSpriteName(index == step ? "lw_task_bg01" : "lw_task_bg02");
  // Goals below the step are claimed. They show full progress whatever the counters say, and give
  // 0 so that they do not count as claimable.
  if (index < step) {
    ShowClaimed();
    ShowProgress(goal, goal);
    return 0;
  }
  // ShowButton comes before ShowProgress, because DengLuRender hides the button there while the
  // goal is not reached.
  ShowButton(reached >= goal);
  // The cap keeps 12 of 10 from being shown as more than 10/10.
  ShowProgress(std::min(reached, goal), goal);
  return reached >= goal;
}

void LadderRow::ShowAwards() {
  ShowAward(0, *award_spr1, *award_num_lab1, *arrow_up_spr_1);
  ShowAward(1, *award_spr2, *award_num_lab2, *arrow_up_spr_2);
}

void LadderRow::ShowAward(size_t place, UISprite& picture, UILabel& count, UISprite& arrow) {
  const NewPlayerActivityConfig& config = ConfigOf(activity_);
  // Ids and counts lie in parallel lists: the goal's index picks the same entry in both, and place
  // picks the first or second award within it.
  const int id = NumberIn(At(config.propsId, index), place);
  const int64_t number = WithBonus(id, NumberIn(At(config.propsNum, index), place), arrow);
  count.SetText(ZQ_PropManage::getItemNumText(id, number, false, true, true));
  ShowPropPicture(picture, fmt::format("prop_{}", id));
  picture.MakePixelPerfect();
  picture.gameObject->SetLocalScale(Vec3(kIconScale));
}

std::string DengLuRender::Describe(int goal) const {
  return fmt::format("[7DFAFFFF]累计登录 [FFE800FF]{}[-] 天[-]", goal);
}

void DengLuRender::ShowProgress(int reached, int goal) {
  right_lab->SetVisible(reached < goal);
  // At the goal the button stays as reflashState has set it; short of it, the label stands in its
  // stead.
  if (reached >= goal) return;
  receive_btn->SetVisible(false);
  right_lab->SetText(fmt::format("累计第{}天登录", goal));
}

void LadderRowWithBar::ShowProgress(int reached, int goal) {
  // The cast avoids integer division: 3 of 4 gives 0.75. A goal of 0, as from a missing
  // configuration, gives a full bar instead of a division by zero.
  setProgressWidth(goal > 0 ? static_cast<float>(reached) / goal : 1);
  progress_lab->SetText(fmt::format("{}/{}", reached, goal));
}

std::string KelvoRender::Describe(int goal) const {
  return fmt::format("[7Dffff]累计捕鱼 [FFE800FF]{}[-] 条[-]", goal);
}

void KelvoRender::setProgressWidth(float f) {
  REPLACEABLE(this, f);
  SetBar(*progress_bar, f);
}

std::string BeiLvRender::Describe(int goal) const {
  // Only the text is multiplied by CLIENT_BET; reflashState compares the goal and the progress as
  // they come.
  return fmt::format("[7Dffff]解锁 [FFE800FF]{}[-] 倍炮[-]", Stringutil::GetNumText(goal * Global::CLIENT_BET, true));
}

int JingJiRender::getCurrentNum(int index) {
  REPLACEABLE(index);
  const NewPlayerActivityInfoResDef& info = Info();
  // The goal's parameter names the kind of match, so goals of one kind share a counter. A missing
  // parameter reads as 0 and falls to the default.
  switch (Ladder::Parameter(Ladder::kMatches, index)) {
    case kQuickMatch:
      return info.iQuickMatchState;
    case kFreeMatch:
      return info.iFreeMatchState;
    case kPrizeMatch:
      return info.iChampionMatchState;
    default:
      return 0;
  }
}

std::string JingJiRender::getJingJiTagSpr() const {
  REPLACEABLE(this);
  const int kind = Ladder::Parameter(Ladder::kMatches, index);
  if (kind == kQuickMatch) return "qp_daily_task4";
  // Free matches and unknown kinds share the last picture.
  return kind == kPrizeMatch ? "qp_daily_task3" : "qp_daily_task7";
}

std::string JingJiRender::Describe(int goal) const {
  return fmt::format("[7Dffff]参加 [FFE800FF]{}[-] 次{}[-]", goal,
                     Stringutil::getMatch(Ladder::Parameter(Ladder::kMatches, index)));
}

void JingJiRender::setProgressWidth(float f) {
  REPLACEABLE(this, f);
  SetBar(*progress_bar, f);
}
