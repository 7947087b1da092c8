/*
 * Shows how a game ended and then readies the table for the next. SetPanelInfo fills in the
 * figures from the table's item and, through UpdateShowSpr, builds the list of items to reveal, so
 * it must run before PlayAnim. PlayAnim starts the title and a repeating ShowAni, which uncovers
 * one item at a time until EndReveal stops it. A tap or leaving the game goes through
 * HandleGameEnd, which resets the table's data and panels.
 */
#include "cards/doudizhu/panels/KXDDZ_GameResultPanel.h"

#include "app/sound/MusicManage.h"
#include "app/sound/PlaySound.h"
#include "app/sound/SoundManager.h"
#include "cards/doudizhu/KXDDZ_GameAssetPath.h"
#include "cards/doudizhu/KXDDZ_Tools.h"
#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/Widgets.h"
#include "cards/doudizhu/hand/CardSpriteManage.h"
#include "cards/doudizhu/hand/KXDDZ_CardSprite.h"
#include "cards/doudizhu/model/KXDDZ_GameGlobalParams.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "cards/doudizhu/net/Records.h"
#include "cards/doudizhu/panels/KXDDZ_GameBetPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameTaskPanel.h"
#include "cards/doudizhu/play/KXDDZ_GamePlayPanel.h"
#include "cards/doudizhu/shows/KXDDZ_GameAnimPanel.h"
#include "cards/doudizhu/start/KXDDZ_GameStartPanel.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/widgets/UITexture.h"
#include "ui/kit/Widgets.h"

using namespace KXDDZ;

namespace {

using Sounds = KXDDZ_GameAssetPath;

constexpr int kPerfectMultiple = 4;
// A landlord's seven items appear from 0.8 to 2.6 seconds, and the end follows at 2.8. The six of
// another player are through at 2.3, with the end at 2.5.
constexpr float kSecondsUntilTheFirstItem = 0.8f, kSecondsBetweenItems = 0.3f, kSecondsAfterTheLastItem = 0.2f;

// The small cards.
constexpr int kCardsInARow = 10;
// Ten cards spaced by 20 run from -90 to 90, so a row is centred on its anchor.
constexpr float kRowEnd = 90, kSpacing = 20, kFirstRow = 160, kSecondRow = 116;

bool IsLandlord() { return Table().iLandlordPos == kOwnPos; }
const std::string& ResultTune() { return Table().bPlayerWin ? Sounds::s_music_playerWin : Sounds::s_music_playerLose; }

// Each bomb doubles, and super bombs multiply by 4 once, however many there are: three bombs and
// one super bomb give 8 * 4 = 32. Without either the result is 0, not 1, and the label reads x0.
float BombFactor() {
  const KXDDZ_GameTableItem& table = Table();
  if (table.iBoomCount == 0 && table.iSuperBoomCount == 0) return 0;
  return std::exp2(static_cast<float>(table.iBoomCount)) * (table.iSuperBoomCount >= 1 ? 4 : 1);
}

// Those of a position that aren't among the cards seen so far, to which it adds them.
Cards LeftCardsOf(int pos, std::set<int>& seen) {
  Cards cards;
  // The bytes are ordered by the server's seats, so the position on the screen is turned into a
  // seat first.
  const int start = kLeftCardsStart.at(Table().GetNumExtraByPos(pos));
  for (const uint8_t byte : std::span(Table().leftCards).subspan(start, KXDDZ_Define::PLAYER_CARD_PT_MAX)) {
    const int card = KXDDZ_CardManage::MakeByteToCardNum(byte);
    // Blank places are dropped before they reach the set. A card already in it, from this hand or
    // from one read earlier, is left out.
    if (card != kNoCard && seen.insert(card).second) cards.push_back(card);
  }
  KXDDZ_CardManage::SortCards(cards, false);
  return cards;
}

void LaySmallCards(int pos, const Cards& cards) {
  PlayPanel().ClearSendCardsByPos(pos);
  GameObject& anchor = *PlayPanel().GetTransformByPos(pos);
  // Counted before the first card is created, so it is the index that the eleventh card will get.
  const int secondRowStart = anchor.ChildCount() + kCardsInARow;
  for (int i = 0; i < std::ssize(cards); ++i) {
    KXDDZ_CardSprite& card = *CardSpriteManage::CreatCard(anchor, 1);
    card.iCardNum = cards[i];
    card.SetCardInfo(true, false);
    const bool secondRow = i >= kCardsInARow;
    // The right player's second row is mirrored: its first card lies at 90, the next at 70, while
    // the left player's starts at -90.
    const bool leftward = secondRow && pos == kRightPos;
    const float x = kSpacing * (i % kCardsInARow) - kRowEnd;
    card.gameObject->SetLocalPosition({leftward ? -x : x, secondRow ? kSecondRow : kFirstRow, 0});
    // Each card goes in at the same index and pushes the earlier ones up. With no other children,
    // the eleventh card is put at 10 and moves to 11 when the twelfth takes its place.
    if (leftward) card.gameObject->SetSiblingIndex(secondRowStart);  // below its neighbour, whose rank must show
  }
}

}  // namespace

void KXDDZ_GameResultPanel::InitBase() {
  REPLACEABLE(this);
  SingletonPanel::InitBase();
  ResultTypeAnimation = gameObject->Find<SkeletonPlayer>("result_type_spin");
  win_bg_ani = gameObject->Find<SkeletonPlayer>("win_bg_ani");
  shibai = gameObject->Find<ParticleSystem>("shibai");
  chenggong = gameObject->Find<ParticleSystem>("chenggong");
  // Everything here stays hidden until PlayAnim or EndReveal shows what fits the result.
  for (Component* part :
       std::initializer_list<Component*>{ResultTypeAnimation, win_bg_ani, shibai, chenggong, fengding}) {
    part->SetVisible(false);
  }
}

void KXDDZ_GameResultPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  // Taps count only once the table waits for a start; before that the panel can't be dismissed
  // this way.
  if (!go.Is(heidi) || Table().iGameState != KXDDZ_WAIT_START) return;
  // Stopped first, so that no running routine carries on over the table that HandleGameEnd resets.
  Tools().StopAllRoutines();
  HandleGameEnd();
}

void KXDDZ_GameResultPanel::SetPanelInfo() {
  REPLACEABLE(this);
  const KXDDZ_GameTableItem& table = Table();
  winLab->SetVisible(table.bPlayerWin);
  // The amount is written with its sign for a win too, as in +500.
  loselab->SetVisible(!table.bPlayerWin);
  (table.bPlayerWin ? winLab : loselab)->SetText(fmt::format("{:+}", table.iMoneyResult * ZQ_GlobalData::CLIENT_BET));
  boomNumLab->SetText("x" + AmountText(BombFactor()));
  rocketNumLab->SetText(fmt::format("x{}", 2 * table.iRocketCount));
  BetLabel->SetText(fmt::format("x{}", table.iBaseScore * ZQ_GlobalData::CLIENT_BET));
  PointLabel->SetText(fmt::format("x{}", table.iFinalPointRob));
  // Has to follow the two texts above, because it measures the labels' widths.
  LayOutStakes();
  // Also true for a farmer who lost, as false equals false. It tells which side won, and so
  // whether the spring or the anti-spring is shown.
  const bool landlordWon = IsLandlord() == table.bPlayerWin;
  springWord->SetVisible(landlordWon);
  fanspringWord->SetVisible(!landlordWon);
  springNumLab->SetText(fmt::format("x{}", 2 * (landlordWon ? table.iSpringCount : table.iAniSpringCount)));
  UpdateShowSpr();
}

// A row of two items, or of three with the landlord's mark. Each figure stands to the right of its word.
void KXDDZ_GameResultPanel::LayOutStakes() {
  // The distance from the middle of the word to the right end of its figure.
  const int betReach = BetSpr->Width() / 2 + BetLabel->Width();
  const int pointReach = PointSpr->Width() / 2 + PointLabel->Width();
  if (!IsLandlord()) {
    SetX(*BetSpr->gameObject, -30 - betReach);
    SetX(*PointSpr->gameObject, pointReach);
    return;
  }
  // The figures end 50 before the next item begins, whatever their widths: the bet's at -65 less
  // half of PointSpr, whose left edge is at -15 less that half.
  SetX(*BetSpr->gameObject, -65 - betReach - PointSpr->Width() / 2);
  SetX(*PointSpr->gameObject, -15);
  SetX(*LandSpr->gameObject, pointReach + LandSpr->Width() / 2 + 35);
}

void KXDDZ_GameResultPanel::UpdateShowSpr() {
  REPLACEABLE(this);
  fengding->SetVisible(false);
  m_iCurShowIndex = 0;
  // The order of the list is the order in which the items appear.
  t_alphaList = {rocketSpr, boomSpr, springSpr, BetSpr, PointSpr, LandSpr, moneyspr};
  for (const Ref<UISprite>& item : t_alphaList) item->SetVisible(false);
  // Taken out only after the loop has hidden it, or the mark could stay visible from an earlier
  // game as the landlord.
  if (!IsLandlord()) std::erase(t_alphaList, LandSpr);
}

void KXDDZ_GameResultPanel::ShowLeftSmallCards() {
  REPLACEABLE(this);
  // Shared by both hands, so a card found in the right player's part isn't laid out again for the
  // left.
  std::set<int> seen;
  for (const int pos : {kRightPos, kLeftPos}) {
    if (const Cards cards = LeftCardsOf(pos, seen); !cards.empty()) LaySmallCards(pos, cards);
  }
}

void KXDDZ_GameResultPanel::PlayAnim() {
  REPLACEABLE(this);
  const bool won = Table().bPlayerWin;
  // A high multiple alone isn't enough; the player must also have gained money. This outranks the
  // plain win in the sound, the title and the background.
  const bool perfect = Table().iTimes >= kPerfectMultiple && Table().iMoneyResult >= 1;
  Display();
  PlaySound(perfect ? Sounds::s_music_wanmei_title : won ? Sounds::s_music_win_title : Sounds::s_music_lose_title);
  ResultTypeAnimation->SetVisible(true);
  ResultTypeAnimation->SetAnimation(0, perfect ? "prefect" : won ? "win" : "lose", false);
  win_bg_ani->SetVisible(won && !perfect);
  if (won && !perfect) win_bg_ani->SetAnimation(0, "win_xzg", true);
  bigwin_bg->SetVisible(perfect);
  chenggong->SetVisible(won);
  shibai->SetVisible(!won);
  Repeat(&KXDDZ_GameResultPanel::ShowAni, kSecondsUntilTheFirstItem, kSecondsBetweenItems);
}

void KXDDZ_GameResultPanel::ShowAni() {
  REPLACEABLE(this);
  // The end comes 0.2 seconds after the last item and the next repeat after 0.3, so the repeat is
  // normally cancelled in time. This catches one that still gets through, which would read past
  // the list.
  if (m_iCurShowIndex >= std::ssize(t_alphaList)) return;
  PlaySound(Sounds::s_music_lab_peng);
  UISprite& item = *t_alphaList[m_iCurShowIndex++];
  item.SetVisible(true);
  item.gameObject->Get<ClipPlayer>()->Play();
  // The index has already moved on, so this holds just once, right after the last item.
  if (m_iCurShowIndex == std::ssize(t_alphaList)) Later(&KXDDZ_GameResultPanel::EndReveal, kSecondsAfterTheLastItem);
}

void KXDDZ_GameResultPanel::EndReveal() {
  fengding->SetVisible(Table().iIfCap == 1);
  PlayResultSound();
  CancelLater(&KXDDZ_GameResultPanel::ShowAni);
  StartPanel().RefreshUserMoney(false);
  m_PanlTweenFinsh = true;
}

void KXDDZ_GameResultPanel::PlayResultSound() {
  REPLACEABLE(this);
  PlaySound(ResultTune());
}

void KXDDZ_GameResultPanel::HandleGameEnd() {
  REPLACEABLE(this);
  SetVisible(false);
  // The tune is chosen by bPlayerWin in the table's item, so it must be stopped before that item
  // is reset.
  SoundManager::GetInstance().StopEffect(ResultTune());
  Table().ResetGameTableInfo(false);
  MusicManage::ResumeBackMusic();
  AnimPanel().AnimStruct.ResetPlay();
  StartPanel().PanelReset();
  PlayPanel().ClearDesk();
  PlayPanel().SetModelVisible(false);
  TaskPanel().SetVisible(false);
  // Comes after the desk is cleared, so that whatever it lets through isn't wiped by the steps
  // above.
  Tools().UnLockMsg();
  BetPanel().SetVisible(true);
  Player().m_gameInfo.Init();
}

// Goes through the same reset as a tap before it quits, so the music, the desk and the lock aren't
// left as the game had them.
void KXDDZ_GameResultPanel::CloseGameAndLeave() {
  HandleGameEnd();
  KXDDZ_GameGlobalParams::SmallGameQuit();
}
