/*
 * Lets the player pick one of four props and trade it for energy. `Start` binds the widgets once,
 * and `Display` and `Hide` open and close the panel, with a refresh of the counts each second in
 * between. An exchange runs from `SendPowerExchangeReq` through `HandleExchangeRes` and the
 * cloak's animation to `MagicAniOver`, which raises the counter. `m_bWaitForReq` and the locked
 * button together keep a second prop from being taken meanwhile, and `msgRes` holds an amount that
 * the counter still lacks.
 */
#include "room/energy/ZQ_PowerExchangePanel.h"

#include "app/sound/PlaySound.h"
#include "app/util/GlobalMethod.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/PowerRooms.h"
#include "engine/core/Log.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "models/room/FishSocket.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/XConvert.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "net/session/GDUtil.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

namespace {

constexpr double kRefreshSeconds = 1;
constexpr double kSoundDelay = 0.1;
// Also the time by which the seat's counter lags behind the answer, since `MagicAniOver` adds the
// energy when this has passed.
constexpr double kAbsorbSeconds = 1.467;
constexpr double kReleaseSeconds = 1.4;

const char* RefusalText(int error) {
  if (error == rules::kEnergyAtItsLimit) return "当前魔法石已超过兑换上限";
  return error == rules::kNoPropToExchange ? "兑换道具不足" : "兑换失败";
}

// Sets only x freely: y and z become 0, whatever the layout had.
Ref<GameObject> Place(const GameObject& option, std::string_view part, float x) {
  const Ref<GameObject> object = option.Find(part);
  object->SetLocalPosition({x, 0, 0});
  return object;
}

}  // namespace

void ZQ_PowerExchangePanel::Start() {
  REPLACEABLE(this);
  // A second run would append the options to the lists again, and the indexes would no longer fit
  // `rules::kPropsForEnergy`.
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  globalParam = GDUtil::GameGlobalParam();
  myPlay = GDUtil::GamePlayerNode();
  BindCloak();
  for (int i = 0; i < m_iCount; ++i) BindOption(i);
  extend_btn_up = extend_btn->gameObject->Find<UISprite>("up");
  extend_btn_down = extend_btn->gameObject->Find<UISprite>("down");
  extend_btn->SetVisible(true);
  // Needs the options and both arrow sprites, so it has to follow their binding.
  ShowList(false);
  BindStock();
  gameObject->Find("bottom/switch_trans_btn")->SetActive(false);
  // `Display` returns at once for an active object, so the panel must be inactive here for its
  // first opening to do its work.
  gameObject->SetActive(false);
}

void ZQ_PowerExchangePanel::BindCloak() {
  transCloak = gameObject->Find("cloak_panel");
  cloak = transCloak->Find("cloak_tran");
  cloakAnimator = cloak->Get<StateAnimator>();
  effNormal = transCloak->Find("eff_zh_0");
  eff_zh_1 = transCloak->Find("eff_zh_1");
  eff_zh_2 = transCloak->Find("eff_zh_2");
  baodian_2 = eff_zh_2->Find("baodian_2");
  baodian_2->SetLocalPosition(baoEffPos[0]);
}

// Called with rising indexes, so that an option's place in each of the four lists is its number in
// the scene and in `rules::kPropsForEnergy`.
void ZQ_PowerExchangePanel::BindOption(int index) {
  const Ref<GameObject> option = gameObject->Find(fmt::format("bottom/trans{}", index));
  AddClick(option);
  listExchangeObj.push_back(option);
  listPowerTrans.push_back(Place(*option, "switch/power", 65));
  listEqualTrans.push_back(Place(*option, "switch/equal_spri", -24));
  listBullet.push_back(Place(*option, "switch/bullet", -89.3f));
  // What one prop yields, in the unit of the counter rather than in energy. An energy of 1,000,000
  // at an `ENERGY_BET` of 100 gives 100,000,000, which the label shows as 1亿.
  const int64_t yield = ZQ_PropManage::getGunSeatValue(rules::kPropsForEnergy.at(index)) * ZQ_GlobalData::ENERGY_BET;
  option->Find<UILabel>("switch/power/Label")
      ->SetText(ZQ_PropManage::getItemNumText(ZQ_PropManage::g_iVoskPoint, yield, true));
}

void ZQ_PowerExchangePanel::BindStock() {
  m_tPurpleGourd = gameObject->Find("purple_gourd");
  m_tTreasuremap = gameObject->Find("treasure_map");
  m_tLuckyPotion = gameObject->Find("lucky_potion");
  for (const Ref<GameObject>& prop : {m_tPurpleGourd, m_tTreasuremap, m_tLuckyPotion}) prop->SetActive(true);
  bullet_lab->gameObject->Parent()->SetLocalPosition({-244, -116, 0});
}

void ZQ_PowerExchangePanel::Display() {
  REPLACEABLE(this);
  if (gameObject->ActiveSelf()) return;
  PlayPanelOpenSound();
  // An earlier request may still be unanswered. The button, which stays locked until the answer or
  // the timeout, then stands in for this flag.
  m_bWaitForReq = false;
  gameObject->SetActive(true);
  ResetEff();
  // Has to come after the object is known to be closed: it may swap the selected option, which
  // would be a surprise under the player's finger.
  SelectHeld();
  RefreshMagic();
  Repeat(&ZQ_PowerExchangePanel::RefreshMagic, kRefreshSeconds, kRefreshSeconds);
}

void ZQ_PowerExchangePanel::Hide() {
  REPLACEABLE(this);
  gameObject->SetActive(false);
  // Only the refresh ends here. `GiveUpWaiting` and `MagicAniOver` are not cancelled, since the
  // exchange they belong to goes on without the panel.
  CancelLater(&ZQ_PowerExchangePanel::RefreshMagic);
}

void ZQ_PowerExchangePanel::RefreshMagic() {
  REPLACEABLE(this);
  power_lab->SetText(GlobalMethod::GetGoldNumString(myPlay->GetMagicMoney() * ZQ_GlobalData::ENERGY_BET, ","));
  // The labels stand in the order of `rules::kPropsForEnergy`, which is not the order of their
  // declaration. A new prop needs its label at the same position.
  for (int option = 0; const Ref<UILabel>& count : {bullet_lab, luckyPotion_lab, purple_lab, treasure_lab}) {
    count->SetText(myPlay->GetPropNum(rules::kPropsForEnergy[option++]));
  }
}

void ZQ_PowerExchangePanel::ResetEff() {
  REPLACEABLE(this);
  eff_zh_1->SetActive(false);
  eff_zh_2->SetActive(false);
}

void ZQ_PowerExchangePanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(close_btn)) {
    PlayPanelCloseSound();
    Hide();
  } else if (go.Is(exchange_btn)) {
    PlayButtonSound();
    SendPowerExchangeReq();
  } else if (go.Is(extend_btn)) {
    ShowList(!m_bExtend);
  } else if (m_bExtend) {
    // While the list is closed, a click on the one visible option does nothing. While it is open,
    // a click on something that is no option merely closes it.
    Select(go);
    ShowList(false);
  }
}

void ZQ_PowerExchangePanel::ShowList(bool isOpen) {
  m_bExtend = isOpen;
  // Closed, the list shows the selected option alone, so this must run again after each change of
  // `m_iCurChangeType`.
  for (int i = 0; i < std::ssize(listExchangeObj); ++i) listExchangeObj[i]->SetActive(isOpen || i == m_iCurChangeType);
  extend_btn_up->SetVisible(!isOpen);
  extend_btn_down->SetVisible(isOpen);
}

// The option changes places with the one that was selected. Anything else is passed over.
void ZQ_PowerExchangePanel::Select(const GameObject& option) {
  for (int i = 0; i < std::ssize(listExchangeObj); ++i) {
    if (!option.Is(listExchangeObj[i])) continue;
    // `std::exchange` yields the old selection while storing the new one. The selected option thus
    // always takes over the same slot: choosing 3 after 0 puts 3 into the slot of 0 and 0 where 3
    // was. Choosing the selected one again moves nothing.
    GameObject& before = *listExchangeObj.at(std::exchange(m_iCurChangeType, i));
    const Vec3 slot = before.LocalPosition();
    before.SetLocalPosition(option.LocalPosition());
    listExchangeObj[i]->SetLocalPosition(slot);
    baodian_2->SetLocalPosition(baoEffPos.at(i));
  }
}

// The first of which the player has one, unless the selected one will do.
void ZQ_PowerExchangePanel::SelectHeld() {
  const auto isHeld = [&](int option) { return myPlay->GetPropNum(rules::kPropsForEnergy.at(option)) > 0; };
  // The loop stops as soon as the selected prop is held. If the player has none of them, the
  // selection stays as it was, and the exchange is refused later with the prop's name.
  for (int i = 0; i < std::ssize(listExchangeObj) && !isHeld(m_iCurChangeType); ++i) {
    if (isHeld(i)) Select(*listExchangeObj[i]);
  }
  ShowList(false);
}

void ZQ_PowerExchangePanel::SendPowerExchangeReq() {
  REPLACEABLE(this);
  if (m_bWaitForReq) return;  // it may be taking the last prop
  const int propId = rules::kPropsForEnergy.at(m_iCurChangeType);
  if (myPlay->GetPropNum(propId) < 1) {
    const auto prop = ZQ_PropManage::GetPropDes(propId);
    return ShowAlert(fmt::format("兑换失败，{}不足", prop ? prop->GetPropName() : "道具"));
  }
  // A skill or a lock alone does not stand in the way; it does so only while shots of the player
  // still exist.
  if ((myPlay->bUsingSkill() || myPlay->bUsingLock()) && myPlay->m_iCurExistsShot > 0) {
    return ShowRoomTip("技能使用中，请稍后兑换魔法石！");
  }
  m_bWaitForReq = true;
  exchange_btn->SetInteractable(false);  // also when the panel is closed and opened meanwhile
  // Without this timer an answer that never comes would leave the button locked.
  Reschedule(&ZQ_PowerExchangePanel::GiveUpWaiting, ZQ_LbScreenColliderPanel::NORMAL_LOCK_DELAY_TIME);
  // The type counts from 1, so option 0 is sent as 1 and option 3 as 4.
  const PetEnergyCrgeReqDef request{.cPosAndErr = PetEnergyCrgeReqDef::PackSeat(myPlay->m_iTableNumExtra),
                                    .cType = static_cast<uint8_t>(m_iCurChangeType + 1)};
  room::Send(ZQ_GameUdpMsgType::UDP_PET_ENERGY_CRGE_REQ, request);
  Later(&ZQ_PowerExchangePanel::playZhuanHuanSound, kSoundDelay);
}

void ZQ_PowerExchangePanel::GiveUpWaiting() {
  m_bWaitForReq = false;
  exchange_btn->SetInteractable(true);
}

void ZQ_PowerExchangePanel::playZhuanHuanSound() {
  REPLACEABLE(this);
  PlaySound("zhuan_2");
}

void ZQ_PowerExchangePanel::HandleExchangeRes(const PetEnergyCrgeResDef& notice) {
  REPLACEABLE(this, notice);
  // Otherwise the timer could clear `m_bWaitForReq` in the middle of the animation. On success the
  // flag stays set until `MagicAniOver`, so the button can be pressed again but the press is
  // dropped.
  CancelLater(&ZQ_PowerExchangePanel::GiveUpWaiting);
  exchange_btn->SetInteractable(true);
  if (const int error = notice.Outcome(); error != rules::kExchanged) {
    m_bWaitForReq = false;
    return ShowAlert(RefusalText(error));
  }
  // Closing and opening the panel allows a second exchange while the first one's energy is still on its way.
  if (msgRes) {
    // Credits the first amount now. If its timer were left running, it would credit the second
    // amount too early. `MagicAniOver` also clears the flag, so it is set again for the second
    // exchange.
    CancelLater(&ZQ_PowerExchangePanel::MagicAniOver);
    MagicAniOver();
    m_bWaitForReq = true;
  }
  msgRes = notice;
  PlayAbsorbAni();
}

void ZQ_PowerExchangePanel::PlayAbsorbAni() {
  REPLACEABLE(this);
  PlayCloak("magic_absorb", *eff_zh_1, kAbsorbSeconds);
}

void ZQ_PowerExchangePanel::PlayReleaseAni() {
  REPLACEABLE(this);
  PlayCloak("magic_release", *eff_zh_2, kReleaseSeconds);
}

void ZQ_PowerExchangePanel::PlayCloak(const char* state, GameObject& effect, double seconds) {
  cloakAnimator->Play(state, 0);
  // Both effects go off first, so that only one is seen and one that is still on from the last run
  // is switched on anew.
  ResetEff();
  effect.SetActive(true);
  Later(&ZQ_PowerExchangePanel::MagicAniOver, seconds);
}

void ZQ_PowerExchangePanel::MagicAniOver() {
  REPLACEABLE(this);
  // Cleared before the check below, so that a missing answer cannot leave the panel waiting.
  m_bWaitForReq = false;
  if (!msgRes) return Log::Error("magic ani over but msg res is null");
  const int64_t added = XConvert::ChangeHighAndLow(msgRes->iAddPetMoneyLow, msgRes->iAddPetMoneyHigh, false);
  ZQ_UIMediator::Instance()->PlayMainPanel()->AddMoney(added, myPlay->m_iDisplayPos);
  // An empty `msgRes` tells `HandleExchangeRes` that no amount is outstanding. Left filled, it
  // would be credited a second time at the next exchange.
  msgRes.reset();
}
