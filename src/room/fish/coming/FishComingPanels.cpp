/*
 * Fills banners with the highest bet of their fish and decides when each one closes. The manager
 * calls SetPanelInfo when it gets hold of a panel, then ShowPanel for each turn, and polls
 * IsClosed, which only reads the active flag. One kind triggers its closing animation after a
 * delay and hides when that state is left; the other two hide when their clip stops. Panels are
 * shown repeatedly, so each showing has to start afresh, through OnDisable in the first kind and
 * OnEnable in the others.
 */
#include "room/fish/coming/FishComingPanels.h"

#include "data/tables/Tables.h"
#include "engine/content/Template.h"
#include "engine/core/Clock.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/layout/UITable.h"

namespace {

constexpr char kClose[] = "Close";  // both the trigger and the state

int MaxBetOf(int fishID) {
  const auto row = TbFishComingConfig::Instance->GetOrDefault(fishID);
  return row ? row->MaxBet : 0;
}

// The digit's position is converted to the frame's space before the offset is added: a digit at
// (40, 5) there with the offset (-105, -40) puts the label at (-65, -35). This fits only if the
// label's parent shares that space.
void PlaceBeside(GameObject* label, const GameObject& digit, const GameObject& frame, Vec2 offset) {
  if (label) label->SetLocalPosition(Vec3(Vec2(frame.PointToLocal(digit.Position())) + offset, 0));
}

}  // namespace

bool FishComingPanel::IsClosed() const {
  REPLACEABLE(this);
  return !gameObject->ActiveSelf();
}

void FishComingPanel::ShowPanel() {
  REPLACEABLE(this);
  SetVisible(true);
}

void FishComingPanel::ClosePanel() {
  REPLACEABLE(this);
  SetVisible(false);
}

void FishComingPanel::Replay(Ref<ClipPlayer>& player) {
  if (!player) player = gameObject->GetBelow<ClipPlayer>();
  if (player) player->Play();
}

// A missing player counts as finished, so a banner without a clip closes at once instead of
// holding up the queue.
void FishComingPanel::CloseIfOver(const ClipPlayer* player) {
  if (!player || !player->IsPlaying()) ClosePanel();
}

void DigitFishComingPanel::ShowMaxBet(int fishID, GameObject* frame, Vec2 topOffset, Vec2 betOffset) {
  if (!advanceMaxBetNumContent || !advanceMaxBetContent || !singleMaxBetGo) return;
  const int maxBet = MaxBetOf(fishID);
  singleMaxBetGo->SetActive(maxBet <= 0);
  advanceMaxBetContent->SetActive(maxBet > 0);
  if (maxBet <= 0) return;
  // The digits must be in place before the labels, which are positioned from the first and the
  // last of them.
  SpellDigits(maxBet);
  const auto digits = advanceMaxBetNumContent->Children();
  PlaceBeside(topLabelTrans, *digits.front(), *frame, topOffset);
  PlaceBeside(betLabelTrans, *digits.back(), *frame, betOffset);
}

// Fits the number of children to the number of digits, with the first child as the pattern for
// clones. For 100, a row of one gets two clones; for 88, a row of three loses its last. The
// shrinking loop relies on Destroy lowering ChildCount at once.
void DigitFishComingPanel::SpellDigits(int number) {
  GameObject& row = *advanceMaxBetNumContent;
  const std::string digits = std::to_string(number);
  while (row.ChildCount() < std::ssize(digits)) Clone(*row.Child(0), &row);
  while (row.ChildCount() > std::ssize(digits)) row.Child(row.ChildCount() - 1)->Destroy();
  for (int i = 0; i < row.ChildCount(); ++i) row.Child(i)->Get<UISprite>()->SetSpriteName(digits.substr(i, 1));
  row.Get<UITable>()->Reposition();
}

const int DefaultFishComingPanel::Close = StateAnimator::Hash(kClose);

void DefaultFishComingPanel::Awake() {
  REPLACEABLE(this);
  if (_delayHideTime <= 0) _delayHideTime = 1;
  if (!panelAnimator) panelAnimator = gameObject->GetBelow<StateAnimator>();
  panelAnimator->stateExited.Add({this, &DefaultFishComingPanel::OnStateExit});
}

void DefaultFishComingPanel::SetPanelInfo(int fishID) {
  REPLACEABLE(this, fishID);
  ShowMaxBet(fishID, advanceMaxBetNumContent, {-105, -40}, {95, 10});
}

void DefaultFishComingPanel::Update() {
  REPLACEABLE(this);
  // The trigger is set once per showing; from then on the banner waits for the animator.
  if (_isClosing) return;
  // The time is added after this test, so with a delay of 1 and steps of 0.25 the fifth update
  // sets the trigger.
  if (_currentTime >= _delayHideTime) {
    panelAnimator->SetTrigger(kClose);
    _isClosing = true;
  }
  _currentTime += Clock::Delta();
}

void DefaultFishComingPanel::OnStateExit(const AnimatorStateInfo& state) {
  // Hiding waits until the state has been left, so that the closing animation can be seen to its
  // end.
  if (state.shortNameHash == Close) ClosePanel();
}

void DefaultFishComingPanel::OnDisable() {
  REPLACEABLE(this);
  // Without this reset, the next showing would return early in every Update and never trigger its
  // closing.
  _isClosing = false;
  _currentTime = 0;
}

void FixedTimeFishComingPanel::SetPanelInfo(int fishID) {
  REPLACEABLE(this, fishID);
  ShowMaxBet(fishID, advanceMaxBetContent, {-115, -25}, {85, 0});
}

void FixedTimeFishComingPanel::OnEnable() {
  REPLACEABLE(this);
  // The clip starts on activation, before Update can ask whether it is over; otherwise the banner
  // would close in its first update.
  Replay(panelAnimation);
}

void FixedTimeFishComingPanel::Update() {
  REPLACEABLE(this);
  CloseIfOver(panelAnimation);
}

void FixedTimeSmallFishComingPanel::SetPanelInfo(int fishID) {
  REPLACEABLE(this, fishID);
  // A fish without a row in the table gets the text 0 here, as this panel has no alternative to
  // the figure.
  if (MaxBetLabel) MaxBetLabel->SetText(MaxBetOf(fishID));
}

void FixedTimeSmallFishComingPanel::OnEnable() {
  REPLACEABLE(this);
  Replay(panelAnimation);
}

void FixedTimeSmallFishComingPanel::Update() {
  REPLACEABLE(this);
  CloseIfOver(panelAnimation);
}
