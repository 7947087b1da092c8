/*
 * Drives the visible pieces of the thunder god's board: the coins, the level markers and the life
 * lights. Each piece is bound to its scene object by Init, which must come before its other
 * methods, since they use the references found there. A coin is covered, given a type, turned to a
 * face, and later asked to show its value. Flipping only stores the value, so the label can appear
 * after the turn.
 */
#include "room/bonus/thor/ThorPieces.h"

#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "room/bosses/PhaseEffects.h"

namespace {

constexpr const char* kCoverFlash = "eff_jinbi_jian_b";
constexpr const char* kValueFlash = "eff_jinbi_jian_z";
constexpr const char* kSkullFlash = "eff_jinbi_kulou_z";

}  // namespace

void Chess::Init(GameObject& obj) {
  REPLACEABLE(this, obj);
  chessObj = &obj;
  cheesFlipControl = obj.Find("eff_ZQ_thorPanel_fanzhuan_ani");
  cheesFlipEff = obj.Find("eff_ZQ_thorPanel_fanzhuan_tx");
  cheesBetLab = obj.Find<UILabel>("chessBetLab");
  chessAttactEff = obj.Find("eff_ZQ_thorPanel_tuowei_green");
  chessBetFlyEff = obj.Find("eff_ZQ_thorPanel_tuowei_jinse");
  // The clip player sits beneath the flip control, so that has to be found first.
  animator = cheesFlipControl->Find<ClipPlayer>("jinbi_jin");
}

void Chess::ChessInitStatus() {
  REPLACEABLE(this);
  // Type 0 marks a coin as free, which is what the panel looks for when it hands out types.
  chessType = betNum = 0;
  animator->Replay("jinbi_chui_b");
  for (const Ref<GameObject>& trail : {chessAttactEff, chessBetFlyEff}) {
    trail->SetActive(false);
    // A flight leaves the trail at its target, so it is put back on the coin for the next one.
    trail->SetLocalPosition(Vec3(0));
  }
  ShowFlipEffect(kCoverFlash, kSkullFlash);
  cheesBetLab->SetVisible(false);
}

void Chess::ShowFlipEffect(const char* shown, const char* hidden) {
  ShowEffect(cheesFlipEff->Find(hidden), false);
  RestartEffect(cheesFlipEff->Find(shown));
}

void Chess::FlipToValue(const char* clip, int bet) {
  animator->Replay(clip);
  ShowFlipEffect(kValueFlash, kSkullFlash);
  // The label isn't touched yet. The value waits here for setCheesBet.
  betNum = bet;
}

void Chess::ChessFlipBlue(int bet) {
  REPLACEABLE(this, bet);
  FlipToValue("jinbi_chui_z", bet);
}

void Chess::ChessFlipRed(int bet) {
  REPLACEABLE(this, bet);
  FlipToValue("jinbi_jian_z", bet);
}

void Chess::ChessFlipUnNow() {
  REPLACEABLE(this);
  animator->Replay("jinbi_kulou_z");
  ShowFlipEffect(kSkullFlash, kValueFlash);
}

void Chess::setChessType(int type) {
  REPLACEABLE(this, type);
  chessType = type;
}

void Chess::setCheesBet() {
  REPLACEABLE(this);
  // Taking the value also clears it, so a second call without a new flip hides the label. A stored
  // 80 shows "x80", and a blank coin's 0 shows nothing.
  const int bet = std::exchange(betNum, 0);
  cheesBetLab->SetVisible(bet >= 1);
  if (bet >= 1) cheesBetLab->SetText(fmt::format("x{}", bet));
}

void BetCount::Init(GameObject& object) {
  REPLACEABLE(this, object);
  betCountObj = &object;
}

void BetCount::InitBetCountStatus() {
  REPLACEABLE(this);
  betCountObj->SetActive(true);
}

void LifeCount::Init(GameObject& object) {
  REPLACEABLE(this, object);
  lifeCountObj = &object;
  lifeNormalSpr = object.Find<UISprite>("lightBurnOut");
  lifeCountEff = object.Find("eff_ZQ_thorPanel_icon_dian");
  lifeCountEff->SetActive(false);
}

void LifeCount::GetLife() {
  REPLACEABLE(this);
  lifeNormalSpr->SetVisible(true);
  lifeCountEff->SetActive(false);
}

void LifeCount::ReduceLife() {
  REPLACEABLE(this);
  lifeCountEff->SetActive(true);
  // The light and its spent effect are swapped as a pair, and GetLife turns them back. Repeating
  // either call changes nothing, which BeAttacked relies on.
  lifeNormalSpr->SetVisible(false);
}
