/*
 * Shows one player's head, name line, money, clock and win effect on a seat. `GameInit` stores who
 * sits where and then looks up the widgets by their names below `AvatarFrame`, so it has to run
 * before the methods that draw. The setters then write straight to those widgets, and only the
 * clock is checked for being absent.
 */
#include "cards/holdem/table/DZPK_AvatarPanel.h"

#include "cards/holdem/model/DZPK_ComDef.h"
#include "cards/holdem/model/DZPK_PlayerData.h"
#include "cards/holdem/support/DZPK_ConfGameData.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"

namespace {

constexpr int kLastManHead = 2;
constexpr int kIconSize = 100;

// Large amounts are written in ten thousands, cut to one decimal or to none.
std::string ShortMoney(int money) {
  if (money < 100'000) return std::to_string(money);
  if (money >= 100'000'000) return dzpk::TextOf("money_format2", money / 10'000);
  // 123456 gives a tenth of 3 and reads 12.3, while 120999 gives 0 and reads 12. The digits are
  // cut, not rounded, so the line does not show more than the player has.
  const int tenth = money / 1000 % 10;
  return dzpk::TextOf("money_format", std::to_string(money / 10'000) + (tenth ? fmt::format(".{}", tenth) : ""));
}

}  // namespace

void DZPK_AvatarPanel::GameInit(int iUserId, int iMarritID, int iTablePos) {
  m_iUserId = iUserId;
  m_iMarritID = iMarritID;
  m_iTablePos = iTablePos;
  m_iMoney = 0;
  // Comes last because `OnInit` reads `m_iTablePos` to decide whether this is the own seat.
  OnInit();
}

void DZPK_AvatarPanel::OnInit() {
  const GameObject& frame = *gameObject->Find("AvatarFrame");
  m_aniClock = frame.Get<DZPK_AniClock>();
  m_pSpribk = frame.Find<UISprite>("BgFrame");
  m_pSpribkHead = frame.Find<UISprite>("Bg");
  m_pSpriFrameBg = frame.Find<UISprite>("Bg/FrameBg");
  m_pSpriIcon = frame.Find<UISprite>("Bg/Icon");
  m_pSpriteMoneyIcon = frame.Find<UISprite>("GoldIcon");
  m_pLableNickName = frame.Find<UILabel>("LabNick");
  m_pLabelLeftMoney = frame.Find<UILabel>("LabGold");
  m_aniWinEffectLayer = frame.Find("eff_win");
  if (m_iTablePos == dzpk::kOwnPos) MakeRoomForHand(frame);
}

// The own cards are dealt to the middle of the seat, so the head stands beside them.
void DZPK_AvatarPanel::MakeRoomForHand(const GameObject& frame) {
  constexpr Vec3 kBesideSeat{-116, -34, 0};
  m_pSpribkHead->gameObject->SetLocalPosition(kBesideSeat);
  for (const char* part : {"HandLight", "HandTray"}) frame.Find(part)->SetActive(true);
}

void DZPK_AvatarPanel::SetIconFrameBg() {
  // Heads 0 to 2 get the man's background; every other number, negative ones included, gets the
  // woman's.
  const bool man = m_iMarritID >= 0 && m_iMarritID <= kLastManHead;
  m_pSpriFrameBg->SetSpriteName(man ? "kxdz_icon_manbg" : "kxdz_icon_womanbg");
}

// The sprite names count from 1, so head 0 uses `kxdz_icon_1`.
void DZPK_AvatarPanel::SetAvatar() { m_pSpriIcon->SetSpriteName(fmt::format("kxdz_icon_{}", m_iMarritID + 1)); }

void DZPK_AvatarPanel::RushPlayerHead() {
  m_pSpriIcon->SetVisible(false);
  m_pSpriIcon->SetSpriteName(dzpk::Me().m_szIconName.at(m_iTablePos));
  const glm::ivec2 size = m_pSpriIcon->Size();
  if (size.x >= 1 && size.y >= 1) m_pSpriIcon->gameObject->SetLocalScale({kIconSize / size.x, kIconSize / size.y, 0});
}

// The particles start anew whenever their object is switched on.
void DZPK_AvatarPanel::SetWinEffectVisible(bool bVisible) {
  m_aniWinEffectLayer->SetActive(false);
  m_aniWinEffectLayer->SetActive(bVisible);
}

void DZPK_AvatarPanel::InitClockConfig(int clockTime, DZPK_AniClock::EndCallback cb) {
  if (m_aniClock) m_aniClock->Init(clockTime, std::move(cb), false);
}

void DZPK_AvatarPanel::StartCountDown() {
  if (m_aniClock) m_aniClock->startCount();
}

void DZPK_AvatarPanel::ShowPlayerNickName(bool bVisible, const std::string& szNickName, int iUserID) {
  // An id below 1 stands for no known user and shows dots. The text is stored even when the line
  // is hidden.
  m_szNickName = iUserID < 1 ? "......" : std::to_string(iUserID);
  m_pLableNickName->SetVisible(bVisible);
  if (bVisible) m_pLableNickName->SetText(m_szNickName);
}

void DZPK_AvatarPanel::ShowPlayerMoney(bool bVisible, int iMoney, bool bRolling) {
  // The amount is stored before the check, so `m_iMoney` can be negative while the label still
  // shows the previous sum.
  m_iMoney = iMoney;
  if (iMoney < 0) return;
  m_pLabelLeftMoney->SetVisible(bVisible);
  m_pSpriteMoneyIcon->SetVisible(bVisible);
  if (bVisible) m_pLabelLeftMoney->SetText(ShortMoney(iMoney));
}
