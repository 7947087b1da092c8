/*
 * Offers a foldable row of small games inside the room. Init picks the games that may be shown and
 * places their buttons, and OfferGames decides whether the button that unfolds them is there at
 * all. Opening and folding both go through RefreshBtn, with bExtended holding the state. A press
 * on a game is handed to the option panel, which takes care of leaving.
 */
#include "room/hud/scripted/ZQ_SmallGamesIconPanel.h"

#include "app/util/Delay.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UIWindow.h"
#include "engine/widgets/controls/UIButton.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "lobby/smallgames/ZQ_LbSmallGamesPanel.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/menu/ZQ_OptionPanel.h"

namespace {

using Global = ZQ_GlobalData;
using Icons = ZQ_SmallGamesIconPanel;

constexpr float kSecondsBetweenButtons = 0.1f;

struct Game {
  const char* code;
  Ref<UIButton> Icons::*button;
};
// Init places the buttons in this order, and OnClick searches the same table to find the code of a
// pressed one.
constexpr Game kGames[] = {{"KXDDZ", &Icons::btnKXDDZ},
                           {"DZPK", &Icons::btnDZPK},
                           {"LHDB", &Icons::btnLHDB},
                           {"YZZJ", &Icons::btnYZZJ},
                           {"ZZMJ", &Icons::btnZZMJ}};

Common::Util::Delay& DelayOf(const UIButton& button) { return *button.gameObject->Get<Common::Util::Delay>(); }

}  // namespace

void ZQ_SmallGamesIconPanel::Start() {
  REPLACEABLE(this);
  // A second run would register both listeners again.
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  btns = btnKXDDZ->gameObject->Parent();
  Init();
  // Init makes the panel visible, so it has to be hidden after that call. Fold needs the
  // showBtnList that Init fills.
  SetVisible(false);
  Fold();
  EventUtils::AddListener<EventTypes::C2C_PlayerMaxBetChange>({this, [this](const auto&) { OfferGames(); }});
  UIEventRouter::AnyPress().Add({this, &ZQ_SmallGamesIconPanel::HearPress});
}

// Whoever shoots at what swims behind a game doesn't want to leave for it.
void ZQ_SmallGamesIconPanel::HearPress(GameObject* pressed, bool) {
  // A press that hit a widget leaves the row open, so that the game buttons can still receive
  // their click.
  if (!pressed && bExtended) Fold();
}

void ZQ_SmallGamesIconPanel::Init() {
  REPLACEABLE(this);
  SetVisible(true);
  const bool atTheLeft = Global::IsSuperRoom();
  btnExtend->gameObject->SetLocalPosition(atTheLeft ? Vec3(57.5f, -463.7f, 0) : Vec3(-50, -372.2f, 0));
  btns->SetLocalPosition(atTheLeft ? Vec3(59.7f, -463.9f, 0) : Vec3(-50, -372.2f, 0));

  showBtnList.clear();
  for (const Game& game : kGames) {
    const Ref<UIButton> button = this->*game.button;
    if (!ZQ_LbSmallGamesPanel::CheckBtnShow(game.code)) {
      button->SetVisible(false);
      continue;
    }
    // Counts only the games already accepted, so one that is left out makes no gap. The third
    // button waits 0.3 seconds and stands at 420 on the left side, or at -342 otherwise.
    const int place = showBtnList.size();
    DelayOf(*button).delayTime = kSecondsBetweenButtons * (place + 1);
    button->gameObject->SetLocalPosition({atTheLeft ? 140 * (place + 1) : -110 - 116 * place, 0, 0});
    showBtnList.push_back(button);
  }
  OfferGames();
}

void ZQ_SmallGamesIconPanel::OfferGames() {
  // The bet has to exceed kUnlockBet; an equal one isn't enough. The value can change during play,
  // hence the listener in Start.
  const bool isUnlocked = room::Me().m_iCurMaxBetValue_Sever > ZQ_LbSmallGamesPanel::kUnlockBet;
  btnExtend->SetVisible(!showBtnList.empty() && (isUnlocked || Global::g_bNeedGuideAquarium));
}

void ZQ_SmallGamesIconPanel::RefreshBtn(bool bShow) {
  REPLACEABLE(this, bShow);
  LetEscapePress(*btnExtend->gameObject, bShow);
  for (const Ref<UIButton>& button : showBtnList) {
    button->SetVisible(bShow);
    // Stopped as well, so that a button still waiting for its turn doesn't turn up after the fold.
    if (!bShow) DelayOf(*button).Stop();
  }
}

void ZQ_SmallGamesIconPanel::Fold() {
  bExtended = false;
  RefreshBtn(false);
}

void ZQ_SmallGamesIconPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(btnExtend)) {
    bExtended = !bExtended;
    return RefreshBtn(bExtended);
  }
  for (const Game& game : kGames) {
    if (go.Is(this->*game.button)) return EnterSmallGame(game.code);
  }
}

void ZQ_SmallGamesIconPanel::EnterSmallGame(const std::string& code) {
  REPLACEABLE(this, code);
  ZQ_UIMediator::Instance()->OptionPanel()->LeaveForSmallGame(code);
}

void ZQ_SmallGamesIconPanel::Show() {
  REPLACEABLE(this);
  BasePanel::Show();
  // Folded on showing and on hiding alike, so the row never reappears open.
  Fold();
}

void ZQ_SmallGamesIconPanel::Hide() {
  REPLACEABLE(this);
  BasePanel::Hide();
  Fold();
}
