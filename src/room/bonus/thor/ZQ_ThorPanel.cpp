/*
 * Runs the thunder god's bonus game as a chain of delayed steps. GetAward stores the prize and
 * opens the panel, which splits the prize into coins per level and spreads three skulls over the
 * levels. Each level goes from a pick or a timeout through turning the coins, flying their values
 * to the total and firing the bolts, and then moves up or closes. The shared level index, the
 * lives left and the coins' types link these steps, so their delays and order matter. Payment uses
 * the stored prize, not the total counted on screen.
 */
#include "room/bonus/thor/ZQ_ThorPanel.h"

#include "app/sound/MusicManage.h"
#include "data/profiles/prizes/ZQ_FairyDragonProfiles.h"
#include "engine/core/Random.h"
#include "engine/motion/Tweens.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UIWindow.h"
#include "room/bonus/BonusEndings.h"
#include "room/bonus/thor/ThorPieces.h"
#include "room/bosses/PhaseEffects.h"
#include "room/hud/ZQ_UIMediator.h"
#include "ui/widgets/UILabelNumberAni.h"

namespace {

using Panel = ZQ_ThorPanel;

constexpr Vec3 kStepOfSelector{0, 65, 0};
constexpr int kBrightTotal = 3000;
constexpr int kBlazingTotal = 5000;
constexpr Vec3 kPressed{1.1f, 1.1f, 1};

// Seconds
constexpr double kBeforeOpening = 2;
constexpr double kSecond = 1;
constexpr double kPressing = 0.2;
constexpr double kTurning = 1;
constexpr double kBeforeValuesFly = 1.5;
constexpr double kBeforeAttack = 2;
constexpr float kFlight = 0.5f;
constexpr double kBeforeBolts = 0.5;
constexpr double kBeforeLivesFall = 1;
constexpr double kBeforeNextLevel = 1.5;
constexpr double kSliding = 1.1;
constexpr double kBeforeCountDown = 0.5;
constexpr double kBeforeClosing = 2;
constexpr double kClosing = 0.5;

template <class Part>
void Collect(std::vector<std::shared_ptr<Part>>& parts, GameObject& parent, const char* name, int count) {
  // The children are numbered from 0, and each must exist because the result of the lookup is
  // dereferenced.
  for (int i = 0; i < count; ++i) {
    parts.emplace_back(std::make_shared<Part>())->Init(*parent.Find(fmt::format("{}{}", name, i)));
  }
}

void Fly(GameObject& trail, const std::vector<Vec3>& places) {
  trail.SetActive(true);
  const auto hide = [&trail] { trail.SetActive(false); };
  // The path is in local space, so callers convert their targets with PointToLocal first.
  Tweens::Path(trail, places, kFlight, {.type = PathType::Smooth, .space = Space::Local}).OnComplete({&trail, hide});
}

// A bolt goes one of three ways.
Vec3 DrawBend(Vec3 from, Vec3 to) {
  const Vec3 way = to - from;
  // For a way of (400, 200) the bend lies at (100, 150), (300, 50) or the middle (200, 100), which
  // gives a straight flight.
  const Vec3 bends[] = {{way.x / 4, way.y * 3 / 4, 0}, {way.x * 3 / 4, way.y / 4, 0}, way / 2.f};
  return from + bends[Random::Range(0, static_cast<int>(std::size(bends)))];
}

int At(const std::map<int, int>& counts, int level) {
  // Uses find rather than the index operator, which would add an entry for a missing level and so
  // change the size that setAttackCheesStatusIndex counts.
  const auto entry = counts.find(level);
  return entry == counts.end() ? 0 : entry->second;
}

}  // namespace

void ZQ_ThorPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanelNew::Start();
  FindPieces();
  Hide();
}

void ZQ_ThorPanel::FindPieces() {
  const Ref<GameObject> game = gameObject->Find("gameContent");
  lev2_ = game->Find("eff_ZQ_thorPanel_glow_lv2");
  lev3_ = game->Find("eff_ZQ_thorPanel_glow_lv3");
  labEff_ = game->Find("betLab/eff_ZQ_thorPanel_beishu");
  selectEffect_ = betSelect->gameObject->Find("eff_ZQ_thorPlanel_select");
  Collect(betList, *gameObject->Find("betContent/betContent"), "betLab", betNumList.size());
  Collect(chessList, *game->Find("chessContent"), "chess", kPieces);
  Collect(liftList, *gameObject->Find("liftContent"), "liftLight", kLives);
}

void ZQ_ThorPanel::GetAward(int gold, int shotBet, int displayPos, int fishType) {
  REPLACEABLE(this, gold, shotBet, displayPos, fishType);
  // It has to be paid before the fields below are overwritten, because broadCast and close read
  // them.
  if (unpaid_) broadCast();  // the game that is running ends here
  CancelAllLater();
  // Set after the old game has ended, since close clears it.
  unpaid_ = true;
  m_iTotalBet = gold;
  m_iShotBet = shotBet;
  m_iDisplayPos = displayPos;
  m_iFishType = fishType;
  Reschedule(&Panel::ShowThorPanel, kBeforeOpening);
}

void ZQ_ThorPanel::ShowThorPanel() {
  REPLACEABLE(this);
  UIGivesWay::CloseAll();
  Show();
  Init();
  gameObject->Get<ClipPlayer>()->Replay("eff_ZQ_ThorPanel_cx");
  GetCheesStatus();
  // Needs the result of GetCheesStatus, whose number of levels bounds the draw.
  setAttackCheesStatusIndex();
  StartGame();
  MusicManage::Play2DEffMusic("thor/panelShow");
}

void ZQ_ThorPanel::Init() {
  REPLACEABLE(this);
  CancelAllLater();
  nowLev = nowBet = leftCount = 0;
  nowTime = timeing;
  liftLeft = kLives;
  betSelect->gameObject->SetLocalPosition(betSelectStarPos);
  betLab->SetText("0");
  ShowSeconds();
  ShowEffects({lev2_, lev3_, labEff_, selectEffect_}, false);
  ifCanClick = true;
  CoverPieces();
  for (const auto& level : betList) level->InitBetCountStatus();
  for (const auto& life : liftList) life->GetLife();
}

void ZQ_ThorPanel::CoverPieces() {
  for (const auto& piece : chessList) piece->ChessInitStatus();
}

void ZQ_ThorPanel::ShowSeconds() { secondLab->SetText(fmt::format("{}s", nowTime)); }

void ZQ_ThorPanel::GetCheesStatus() {
  REPLACEABLE(this);
  cheesStatus.clear();
  const std::vector<int> values = ZQ_FairyDragonProfiles::GetThorGoldList(m_iTotalBet);
  for (int level = 0; level < std::ssize(betNumList); ++level) {
    // Levels without coins get no entry. Values of 20, 20 and 30 give two coins at level 0 and one
    // at level 1.
    if (const int count = std::ranges::count(values, betNumList[level])) cheesStatus[level] = count;
  }
  if (cheesStatus.empty()) Log::Error("ZQ_ThorPanel: DataError");
}

// The last life is lost at the last level that has coins, if not before.
void ZQ_ThorPanel::setAttackCheesStatusIndex() {
  REPLACEABLE(this);
  attackStatus.clear();
  const int levels = std::max<int>(cheesStatus.size(), 1);
  // All lives but one are drawn freely, and the last skull is fixed below. With three entries,
  // draws of 0 and 2 leave one skull at level 0 and two at level 2, three in all. An empty map
  // counts as one level, so the range isn't empty.
  for (int attack = 1; attack < kLives; ++attack) ++attackStatus[Random::Range(0, levels)];
  ++attackStatus[levels - 1];
}

int ZQ_ThorPanel::SkullsOfLevel() const { return At(attackStatus, nowLev); }

// Picking a side

void ZQ_ThorPanel::StartGame() {
  REPLACEABLE(this);
  ifCanClick = true;
  Reschedule(&Panel::CountDown, kSecond);
}

void ZQ_ThorPanel::CountDown() {
  REPLACEABLE(this);
  --nowTime;
  ShowSeconds();
  // The count starts at 10 and falls by one each second. At 0 a side is picked for the player.
  if (nowTime >= 1) return Reschedule(&Panel::CountDown, kSecond);
  // The upper bound is exclusive, hence the + 1, which lets both 1 and 2 come up.
  random = Random::Range(blueType, redType + 1);
  GameObject& button = *(random == redType ? redBtn : blueBtn)->gameObject;
  chooseTweenScale_ = ScaleTween::Begin(button, kPressing, kPressed);
  Reschedule(&Panel::ShrinkChosenButton, kPressing);
  // The automatic pick takes the same path as a press, so the click lock and the cancelled
  // countdown apply to it too.
  OnClick(button);
}

void ZQ_ThorPanel::ShrinkChosenButton() { ScaleTween::Begin(*chooseTweenScale_->gameObject, kPressing, Vec3(1)); }

void ZQ_ThorPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  const bool blue = pressed.Is(blueBtn);
  if (!ifCanClick || (!blue && !pressed.Is(redBtn))) return;
  StartFlipChess(blue ? blueType : redType);
  // One pick per level: further presses are ignored until StartGame opens the next one.
  ifCanClick = false;
}

// Turning the coins

void ZQ_ThorPanel::StartFlipChess(int type) {
  REPLACEABLE(this, type);
  // Without this, a pick made in time would be followed by the automatic one's button animation.
  CancelLater(&Panel::CountDown);
  setChessType(type, At(cheesStatus, nowLev));
  // Skulls come second because setChessType only gives types to coins that have none, so they
  // can't replace a coin of value.
  if (SkullsOfLevel() > 0) setChessType(kAttack, SkullsOfLevel());
  MusicManage::Play2DEffMusic("thor/fanGold1");
  Reschedule(&Panel::FlipChess, kTurning);
}

void ZQ_ThorPanel::setChessType(int type, int count) {
  REPLACEABLE(this, type, count);
  std::vector<Chess*> faceDown;
  for (const auto& piece : chessList) {
    if (piece->chessType == 0) faceDown.push_back(piece.get());
  }
  // Draws without putting back, so no coin is chosen twice, and stops early if the free coins run
  // out.
  for (; count > 0 && !faceDown.empty(); --count) {
    const auto chosen = faceDown.begin() + Random::Range(0, static_cast<int>(faceDown.size()));
    (*chosen)->setChessType(type);
    faceDown.erase(chosen);
  }
  // All coins are turned, not just the chosen ones. In the second call for a level, those already
  // typed turn to the same face again.
  for (const auto& piece : chessList) TurnPiece(*piece, type);
}

// A coin that was given no type turns out to be of the other side, and worth nothing.
void ZQ_ThorPanel::TurnPiece(Chess& piece, int placedType) const {
  const int value = betNumList.at(nowLev);
  if (piece.chessType == blueType) return piece.ChessFlipBlue(value);
  if (piece.chessType == redType) return piece.ChessFlipRed(value);
  if (piece.chessType == kAttack) return piece.ChessFlipUnNow();
  // When skulls are being placed neither test holds, so a blank coin keeps the face it got in the
  // first call.
  if (placedType == blueType) piece.ChessFlipRed(0);
  if (placedType == redType) piece.ChessFlipBlue(0);
}

void ZQ_ThorPanel::FlipChess() {
  REPLACEABLE(this);
  for (const auto& piece : chessList) piece->setCheesBet();
  Reschedule(&Panel::PlayBetFlyEff, kBeforeValuesFly);
  // Counted from the same moment as the flight above, so the attack follows half a second after
  // the values set off.
  Reschedule(&Panel::AddBet, kBeforeAttack);
}

void ZQ_ThorPanel::PlayBetFlyEff() {
  REPLACEABLE(this);
  for (const auto& piece : chessList) {
    if (piece->chessType != blueType && piece->chessType != redType) continue;
    Fly(*piece->chessBetFlyEff, {piece->chessObj->PointToLocal(betLab->gameObject->Position())});
    piece->cheesBetLab->SetVisible(false);
    // Added per coin: three coins at level 3, worth 80 each, raise the total by 240.
    nowBet += betNumList.at(nowLev);
  }
  MusicManage::Play2DEffMusic("thor/goldFly");
  // Waits for the length of the flight, so the number starts to roll when the trails arrive.
  Reschedule(&Panel::BetLabEff, kFlight);
}

void ZQ_ThorPanel::BetLabEff() {
  REPLACEABLE(this);
  Common::UITool::UILabelNumberAni::Add(*betLab, nowBet, kFlight);
  MusicManage::Play2DEffMusic("thor/betRolling");
  // A total of 3200 lights lev2_ and one of 5200 lights lev3_. Neither is put out here; Init does
  // that for the next game.
  if (nowBet >= kBrightTotal) ShowEffect(nowBet >= kBlazingTotal ? lev3_ : lev2_, true);
  Reschedule(&Panel::PlayLabEff, kFlight);
}

void ZQ_ThorPanel::PlayLabEff() {
  REPLACEABLE(this);
  RestartEffect(labEff_);
  MusicManage::Play2DEffMusic("thor/betLightningEff");
}

// The skulls

void ZQ_ThorPanel::AddBet() {
  REPLACEABLE(this);
  Reschedule(&Panel::PlayAttackEff, kBeforeBolts);
  // Bolts leave at 0.5 seconds and fly for 0.5, so the lights go out at 1, just as they land.
  Reschedule(&Panel::BeAttacked, kBeforeLivesFall);
  Reschedule(&Panel::BetSelectSlide, kBeforeNextLevel);
}

void ZQ_ThorPanel::PlayAttackEff() {
  REPLACEABLE(this);
  MusicManage::Play2DEffMusic("thor/gasFly");
  for (const auto& piece : chessList) {
    if (piece->chessType != kAttack || leftCount >= kLives) continue;
    const Vec3 from = piece->chessAttactEff->LocalPosition();
    // The counter runs on across levels, so each bolt aims at the next light not yet hit.
    const Vec3 to = piece->chessObj->PointToLocal(liftList[leftCount++]->lifeCountObj->Position());
    Fly(*piece->chessAttactEff, {DrawBend(from, to), to});
  }
}

void ZQ_ThorPanel::BeAttacked() {
  REPLACEABLE(this);
  if (SkullsOfLevel() < 1) return;
  liftLeft = std::max(liftLeft - SkullsOfLevel(), 0);
  // Redraws all lost lives from the first light on. With three lives and one skull at this level,
  // liftLeft becomes 2 and only light 0 goes out; two more skulls later put out all three.
  for (int life = 0; life < kLives - liftLeft; ++life) liftList[life]->ReduceLife();
}

void ZQ_ThorPanel::BetSelectSlide() {
  REPLACEABLE(this);
  const bool wasLast = nowLev + 1 >= std::ssize(betNumList);
  // The game ends when the levels or the lives run out, whichever is first.
  if (wasLast || liftLeft <= 0) return Reschedule(&Panel::closePanel, kBeforeClosing);
  PositionTween& slide = *betSelect->gameObject->Get<PositionTween>();
  slide.from = betSelect->gameObject->LocalPosition();
  // Starts from where the marker stands now, so each level lifts it by another 65: from -558 to
  // -493, then to -428.
  slide.to = slide.from + kStepOfSelector;
  slide.Replay();
  Reschedule(&Panel::BeginNextLevel, kSliding);
}

void ZQ_ThorPanel::BeginNextLevel() {
  RestartEffect(selectEffect_);
  MusicManage::Play2DEffMusic("thor/leftEff");
  // Sets the types back to 0. Otherwise the next level would find no free coins among those used
  // here.
  CoverPieces();
  MusicManage::Play2DEffMusic("thor/fanGold2");
  nowTime = timeing;
  // Raised before StartGame is scheduled, so the next pick already reads the new level's coins and
  // skulls.
  ++nowLev;
  ShowSeconds();
  Reschedule(&Panel::StartGame, kBeforeCountDown);
}

// The end

void ZQ_ThorPanel::closePanel() {
  REPLACEABLE(this);
  gameObject->Get<ClipPlayer>()->Replay("eff_ZQ_ThorPanel_xs");
  Reschedule(&Panel::broadCast, kClosing);
}

void ZQ_ThorPanel::broadCast() {
  REPLACEABLE(this);
  constexpr int kAnyFish = 0;
  // Sent before close, and with the same stored prize that close then pays.
  ZQ_UIMediator::Instance()->SendKillSpecialFishResultBroadcast(m_iTotalBet, m_iShotBet, m_iFishType, kAnyFish);
  close();
}

void ZQ_ThorPanel::close() {
  REPLACEABLE(this);
  // Marks the prize as settled, so a later GetAward doesn't end and pay this game again.
  unpaid_ = false;
  Hide();
  bonus_endings::PayWithWheel(m_iTotalBet, m_iShotBet, m_iDisplayPos, m_iFishType);
}
