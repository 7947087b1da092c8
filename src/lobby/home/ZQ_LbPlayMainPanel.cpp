/*
 * Runs the home bar: it shows the player's name, portrait and counters, sends button presses to
 * the lobby's other panels and keeps the red dots and the box tip up to date. Start finds the dots
 * and effects and begins to listen for added props; Init then fills in the player's data and needs
 * those dots, so it comes second. What the user has already seen is kept in preferences, which
 * decide whether a dot or tip appears again. The counters' arithmetic and the way into a room are
 * in the two sibling sources.
 */
#include "lobby/home/ZQ_LbPlayMainPanel.h"

#include "app/sound/PlaySound.h"
#include "data/config/Stringutil.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/host/Preferences.h"
#include "engine/motion/Tweens.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/layout/UIAnchor.h"
#include "lobby/account/ZQ_LbInformationPanel.h"
#include "lobby/backpack/ZQ_LbBackPackPanel.h"
#include "lobby/boxes/ZQ_LbPropBox.h"
#include "lobby/home/ZQ_LbTopMenuPanel.h"
#include "lobby/mail/ZQ_LbLetterPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "lobby/shop/OpenShop.h"
#include "lobby/smelting/ZQ_RongZhuPanel.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/session/GDUtil.h"
#include "script/lobby/ZQ_LbLuaMainMediator.h"
#include "trade/guns/ZQ_GunSystemPanel.h"
#include "trade/shop/ZQ_ShopPanel.h"
#include "ui/kit/PanelSounds.h"

using global_data::UserKey;
using namespace lobby;

namespace {

// Kept per user through UserKey: 0 means that the dot is still due, 1 that it has been cleared.
constexpr const char* kAchievementSeenKey = "ZQ_Achievement";
// One key for all users, since the stored value itself contains the user's id.
constexpr const char* kCoinBoxKey = "ShowCoinBox";
constexpr int kCoinBox = 727;
constexpr float kStartDelay = 0.5f;

// The default can't equal a handle, which has at least a month, a day and a user id.
std::string CoinBoxTipLastShown() { return Preferences::GetString(kCoinBoxKey, "0"); }

void ShiftRight(Component& widget, float distance) {
  widget.gameObject->SetLocalPosition(widget.gameObject->LocalPosition() + Vec3(distance, 0, 0));
}

}  // namespace

void ZQ_LbPlayMainPanel::Start() {
  REPLACEABLE(this);
  // A second run would shift the buttons again, as CloseGapOfAchievements moves them from where
  // they stand.
  if (std::exchange(mStarted, true)) return;
  BasePanel::Start();
  const DateTime today = Clock::LocalNow();
  // For month 3, day 5 and user 4567 this gives "354567". A tip recorded under it stays away for
  // the rest of that day, for that user.
  m_strBoxTipHandle = fmt::format("{}{}{}", today.month, today.day, ZQ_GlobalData::m_iUserId);
  top_part = gameObject->FindDeep("top_part");
  m_moneyNumEffect = money_num_lab->gameObject->Get<ScaleTween>();
  m_gemNumEffect = gem_num_lab->gameObject->Get<ScaleTween>();
  // Both effects lie idle until an addition replays them.
  Rest(*m_moneyNumEffect);
  Rest(*m_gemNumEffect);

  if (!ZQ_GlobalData::IsOpenAchievement) CloseGapOfAchievements();
  FindRedDots();
  if (const auto smelter = ZQ_RongZhuPanel::GetInstance()) smelter->RefreshData();
  // The sale mark needs both a discount with time left and a user whose preference is still 0.
  SetShowRedDot(!ZQ_GlobalData::GetShopDiscountLeftTime().empty() &&
                Preferences::GetInt(UserKey("Have_Shown_Discount_Red_Dot_")) == 0);
  SetVIPSprite();
  // OnDestroy takes this listener off again, so that the player's node doesn't call a panel that
  // is gone.
  Player().m_actAddProp = {this, &ZQ_LbPlayMainPanel::CheckBackPackProp};
}

// Hides the middle background and moves its neighbours inwards by half a gap. Backgrounds at -312,
// -156, 0, 156 and 312 end at -234, -78, 78 and 234, again 156 apart. The two on the right may be
// missing; the two on the left must be there.
void ZQ_LbPlayMainPanel::CloseGapOfAchievements() {
  constexpr float kHalfGap = 78;
  share_btn_bg_3->SetVisible(false);
  for (const auto& left : {share_btn_bg_1, share_btn_bg_2}) ShiftRight(*left, kHalfGap);
  for (const auto& right : {share_btn_bg_4, share_btn_bg_5}) {
    if (right) ShiftRight(*right, -kHalfGap);
  }
}

// A dot is the "hong_spr" child of its button. The button for artifacts may be missing, which
// leaves its dot null; the dots of the pack, the forge and achievements are used below without a
// check and must exist.
void ZQ_LbPlayMainPanel::FindRedDots() {
  const auto dotOf = [](const Ref<UIButton>& button) {
    return button ? button->gameObject->Find<UISprite>("hong_spr") : nullptr;
  };
  achievementRedPoint = dotOf(guild_btn);
  artifactRedPoint = dotOf(vip_btn);
  forgeRedPoint = dotOf(forge_btn);
  letterRedPoint = dotOf(letter_btn);
  backPackRedPoint = dotOf(pack_btn);
  m_goPropTip = pack_btn->gameObject->Find("propTip");
  // The tip isn't one of the panel's button fields, so it is registered here for its presses to
  // reach OnClick.
  AddClick(m_goPropTip);
  // These two stay hidden until UpdateBackPackRedPointStatus and SetForgeRedDot say otherwise.
  backPackRedPoint->SetVisible(false);
  forgeRedPoint->SetVisible(false);
  achievementRedPoint->SetVisible(Preferences::GetInt(UserKey(kAchievementSeenKey)) == 0);
}

void ZQ_LbPlayMainPanel::OnDestroy() {
  REPLACEABLE(this);
  // A tip still on view when the panel goes counts as shown for the day. One that was closed
  // earlier isn't recorded.
  if (m_goPropTip && m_goPropTip->ActiveSelf()) Preferences::SetString(kCoinBoxKey, m_strBoxTipHandle);
  const Ref<ZQ_LbPlayerNode> player = GDUtil::LobbyPlayerNode();
  const Callback<void(int, int, int)> listener{this, &ZQ_LbPlayMainPanel::CheckBackPackProp};
  // Removes the listener only if it is still this panel's; one that another object has set since
  // is left in place.
  if (player && player->m_actAddProp == listener) player->m_actAddProp = nullptr;
}

void ZQ_LbPlayMainPanel::Init() {
  REPLACEABLE(this);
  const ZQ_LbPlayerNode& player = Player();
  updatePlayerSpr();
  // The additions below build on these values, so they have to start from zero.
  m_iMoneyNum = m_iGemNum = m_iQuibPoint = 0;
  // A nickname with nothing left after ReduceSurplus counts as none, and the user name takes its
  // place. The global keeps the name as it is; only the label gets the reduced form.
  const bool hasNickname = !Stringutil::ReduceSurplus(player.m_szNickName).empty();
  ZQ_GlobalData::nickName = hasNickname ? player.m_szNickName : player.m_szUserName;
  nickname_lab->SetText(Stringutil::ReduceSurplus(ZQ_GlobalData::nickName));
  AddMoney(player.m_iStartMoney);
  AddGem(player.m_iIntegral());
  AddQuibPoint(player.m_iQuibPoint());
  markLetter(ZQ_GlobalData::ifHasUnReadMail);
  Reschedule(&ZQ_LbPlayMainPanel::AdjustAnchor, 1);
}

void ZQ_LbPlayMainPanel::AdjustAnchor() {
  REPLACEABLE(this);
  for (const auto& part : {playerInfo_part, menu_part}) {
    part->SetEnabled(true);
    part->Adjust();
  }
}

void ZQ_LbPlayMainPanel::updatePlayerSpr() {
  REPLACEABLE(this);
  player_spr->SetSpriteName(Player().PortraitName());
}

void ZQ_LbPlayMainPanel::SetVIPSprite() {
  REPLACEABLE(this);
  vip_spr->SetSpriteName(fmt::format("lw_com_VIPicon{}", Player().getVipLevel()));
  // Sizes the widget to its sprite, so it has to follow the change of sprite; the scale then
  // shrinks the result to 65%.
  vip_spr->MakePixelPerfect();
  vip_spr->gameObject->SetLocalScale(Vec3(0.65f));
}

void ZQ_LbPlayMainPanel::ShowPanel(bool bShow) {
  REPLACEABLE(this, bShow);
  if (Player().GetPropNum(ZQ_PropManage::m_sc_i2GoldAristocraticCardID) > 0) Log::Warning("这里有黄金贵族卡");
  // Brings back the menu that ShowChooseScene(false) may have hidden, even when the panel itself
  // is being hidden.
  menu_part->SetVisible(true);
  SetVisible(bShow);
}

void ZQ_LbPlayMainPanel::ShowChooseScene(bool showBottom) {
  REPLACEABLE(this, showBottom);
  menu_part->SetVisible(showBottom);
  SetVisible(true);
  // Played after SetVisible, because nothing starts on a hidden object.
  gameObject->Get<ClipPlayer>()->Play("eff_LbPlayMain_cx");
}

void ZQ_LbPlayMainPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(start_btn)) {
    PlaySound("lobby_start_game");
    // The scene type is copied at the press and compared when the delay ends. If the player
    // presses start in one chooser and moves to another within half a second, nothing starts.
    const auto start = [this, chooser = ZQ_GlobalData::g_sceneType] {
      if (ZQ_GlobalData::g_sceneType == chooser) StartInCurrentChooser();  // else the player has gone on to choose
    };
    Tweens::Delay(kStartDelay, {this, start}).SetUnscaled().SetTarget(this);
  } else if (PressMenuButton(pressed) || PressRechargeButton(pressed)) {
    // Runs only when one of the two helpers has recognised the object. The start button has its
    // own sound.
    PlayButtonSound();
  }
}

// Returns true if the object was one of these buttons, which tells OnClick to play the sound and
// not to try the recharge buttons.
bool ZQ_LbPlayMainPanel::PressMenuButton(GameObject& pressed) {
  if (pressed.Is(shop_btn)) {
    Lobby().lbCallShopPanel();
  } else if (pressed.Is(player_spr)) {
    Lobby().InformationPanel()->Display();
  } else if (pressed.Is(pack_btn) || pressed.Is(m_goPropTip)) {
    Lobby().BackPackPanel()->SetVisible(true);
  } else if (pressed.Is(forge_btn)) {
    ZQ_GunSystemPanel::GetInstance()->ShowPanel();
  } else if (pressed.Is(guild_btn)) {
    ZQ_LbLuaMainMediator::GetInstance()->OpenAchievement();
  } else if (pressed.Is(vip_btn)) {
    ZQ_LbLuaMainMediator::GetInstance()->OpenArtifact();
  } else if (pressed.Is(letter_btn)) {
    ShowLetterWeb();
  } else {
    return false;
  }
  return true;
}

// Scripts get the first chance at each button, and a press that they take counts as handled.
// Otherwise a first-charge offer may come first, with the shop passed along as its follow-up. Gems
// test CanGetFirstChargeGift, while gold and quib points ask ShowFirstCrgePack.
bool ZQ_LbPlayMainPanel::PressRechargeButton(GameObject& pressed) {
  const auto scriptsTake = [](int kind) { return Lobby().LbTopMenuPanel()->ShowLobbyCrge(kind); };
  const Action goldShop{this, &ZQ_LbPlayMainPanel::CrgeMoney};
  const Action gemShop{this, &ZQ_LbPlayMainPanel::CrgeGem};
  if (pressed.Is(money_add_btn)) {
    if (scriptsTake(LobbyCrgeType::NormalMoney)) return true;
    ZQ_GlobalData::ShowFirstCrgePack() ? OfferFirstCharge(goldShop) : goldShop();
  } else if (pressed.Is(gem_add_btn)) {
    if (scriptsTake(LobbyCrgeType::NormalDiamond)) return true;
    ZQ_GlobalData::CanGetFirstChargeGift ? OfferFirstCharge(gemShop) : gemShop();
  } else if (pressed.Is(bp_add_btn)) {
    if (scriptsTake(LobbyCrgeType::NormalQuibPoint)) return true;
    if (ZQ_GlobalData::ShowFirstCrgePack()) {
      // The offer is followed by the gem shop here; without an offer the shop opens on its page
      // for quib points.
      OfferFirstCharge(gemShop);
    } else {
      ZQ_ShopPanel::GetInstance()->Display(Player().m_iTotalInfullNum, ZQ_ShopPanel::ShopPanelItem::QuibPoint);
    }
  } else {
    return false;
  }
  return true;
}

void ZQ_LbPlayMainPanel::CrgeMoney() {
  REPLACEABLE(this);
  OpenShop(false);
}

void ZQ_LbPlayMainPanel::CrgeGem() {
  REPLACEABLE(this);
  OpenShop(true);
}

void ZQ_LbPlayMainPanel::ShowLetterWeb() {
  REPLACEABLE(this);
  // Clears the unread state as the letters are opened, and touches the dot only if there was
  // something unread.
  if (std::exchange(ZQ_GlobalData::ifHasUnReadMail, false)) markLetter(false);
  Lobby().LetterPanel()->ShowPanel();
  Player().hadGetItems = -1;
}

void ZQ_LbPlayMainPanel::markLetter(bool markLetter) {
  REPLACEABLE(this, markLetter);
  // While the button is hidden the dot is left as it is; Init sets it again from the global flag.
  if (letter_btn->gameObject->ActiveSelf()) letterRedPoint->SetVisible(markLetter);
}

void ZQ_LbPlayMainPanel::SetShowRedDot(bool bShow) {
  REPLACEABLE(this, bShow);
  if (sale_spr) sale_spr->SetVisible(bShow);
}

void ZQ_LbPlayMainPanel::ShowAchievementRedDot(bool bShow) {
  REPLACEABLE(this, bShow);
  achievementRedPoint->SetVisible(bShow);
  // Stored the other way round, so that the 0 of a user with nothing stored means a visible dot.
  Preferences::SetInt(UserKey(kAchievementSeenKey), bShow ? 0 : 1);
}

void ZQ_LbPlayMainPanel::ShowArtifactRedDot(bool bShow) {
  REPLACEABLE(this, bShow);
  if (artifactRedPoint) artifactRedPoint->SetVisible(bShow);
}

void ZQ_LbPlayMainPanel::SetForgeRedDot(bool bShow) {
  REPLACEABLE(this, bShow);
  forgeRedPoint->SetVisible(bShow);
}

// Called through m_actAddProp when props are added. A box brings up the tip unless this user's
// handle for the day is already recorded; the backpack's dot is checked again for other props as
// well.
void ZQ_LbPlayMainPanel::CheckBackPackProp(int iPropID, int iPropNum, int iPropTime) {
  REPLACEABLE(this, iPropID, iPropNum, iPropTime);
  const bool gotBox = iPropNum > 0 && (iPropID == kCoinBox || ZQ_LbPropBox::GetInstance().CheckIsPropBox(iPropID));
  if (gotBox && CoinBoxTipLastShown() != m_strBoxTipHandle) m_goPropTip->SetActive(true);
  UpdateBackPackRedPointStatus();
}

void ZQ_LbPlayMainPanel::UpdateBackPackRedPointStatus() {
  REPLACEABLE(this);
  backPackRedPoint->SetVisible(IsNeedShowSeasonCouponsRedPoint());
}

bool ZQ_LbPlayMainPanel::IsNeedShowSeasonCouponsRedPoint() {
  REPLACEABLE(this);
  if (!ZQ_PropManage::HasCanUsedSeasonCouponsProp()) return false;
  // The dot is due if either stored value differs from the current one. Both must match to keep it
  // away.
  return Preferences::GetInt(UserKey("SeasonCouponsCheckedYear_")) != Clock::LocalNow().year ||
         Preferences::GetInt(UserKey("SeasonCouponsCheckedDayOfYear_")) != ticks::Today();
}

// Can only close the tip, never open it: it goes when no box is left or when it is already
// recorded for the day.
void ZQ_LbPlayMainPanel::CheckClosePropTip() {
  REPLACEABLE(this);
  const bool hasBox = Player().GetPropNum(kCoinBox) > 0 || ZQ_LbPropBox::GetInstance().PropBoxCount() > 0;
  if (!hasBox || CoinBoxTipLastShown() == m_strBoxTipHandle) m_goPropTip->SetActive(false);
}

// In these methods the macro is the whole body. It is the point where a script takes over, so it
// has to stay.
void ZQ_LbPlayMainPanel::SetStartBtnVisible() { REPLACEABLE(this); }
void ZQ_LbPlayMainPanel::HandlePanelOperation(int iPanelType, int iOperationType) {
  REPLACEABLE(this, iPanelType, iOperationType);
}
void ZQ_LbPlayMainPanel::OnInfullSuccess() { REPLACEABLE(this); }
void ZQ_LbPlayMainPanel::ShowHammerTip() { REPLACEABLE(this); }
void ZQ_LbPlayMainPanel::ShowTip() { REPLACEABLE(this); }
void ZQ_LbPlayMainPanel::LuaUpdateLoad() { REPLACEABLE(this); }
