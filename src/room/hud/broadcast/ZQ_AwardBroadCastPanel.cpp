/*
 * Fills the award card with one win and takes it away again. Show looks up the fish's picture
 * first and leaves the card untouched if there is none; otherwise it sets the texts and sprites,
 * places the fish's name and restarts the object. Close, called by the bar or by a press on the
 * button, plays the closing clip and leaves the hiding to StartClose.
 */
#include "room/hud/broadcast/ZQ_AwardBroadCastPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/tables/FishPay.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIAtlas.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "room/hud/broadcast/BullMessage.h"
#include "room/hud/scores/ScoreParts.h"
#include "ui/kit/ZQ_AtlasManager.h"

namespace {

constexpr double kSecondsToClose = 0.5;
constexpr float kWidthOfSkillColumn = 90;  // in rooms with one row of seats

// The x of the word and of the name, by the name's length.
const std::map<int, Vec2> kPlaces = {{2, {-35, 27}}, {3, {-47, 27}}, {4, {-60, 27}}, {5, {-81, 20}}};

// The division drops the rest, so 150000000 gives 1亿 and 99999999 gives 9999万; anything below
// 10000 reads 0万.
std::string InLargeUnits(int64_t value) {
  constexpr int64_t kWan = 10'000;
  constexpr int64_t kYi = kWan * kWan;
  return value >= kYi ? fmt::format("{}亿", value / kYi) : fmt::format("{}万", value / kWan);
}

}  // namespace

void ZQ_AwardBroadCastPanel::Start() {
  REPLACEABLE(this);
  // The shift below is relative, so a second run would move the card another 90 to the left.
  if (mBaseStarted) return;
  BasePanel::Start();
  if (!ZQ_GlobalData::IsDoubleSideRoom()) {
    gameObject->SetLocalPosition(gameObject->LocalPosition() - Vec3(kWidthOfSkillColumn, 0, 0));
  }
  SetVisible(false);
}

void ZQ_AwardBroadCastPanel::Show(int iVipType, int iFishType, int iGetType, int64_t iValue,
                                  const std::string& iPlayerName) {
  REPLACEABLE(this, iVipType, iFishType, iGetType, iValue, iPlayerName);
  if (iGetType != NewBullMessage::kGold && iGetType != NewBullMessage::kMagicStones) return;
  const int type = ZQ_GlobalData::GET_CLIENT_FISH_TYPE(fish_pay::OriginalOf(iFishType));
  const auto atlas = ZQ_AtlasManager::GetInstance().GetTaskFishUIAtlas(type);
  const std::string picture = fmt::format("taskFish_{}", type);
  if (!atlas || !atlas->GetSprite(picture)) return Log::Warning("{}=null", picture);

  award_num->SetText(InLargeUnits(iValue));
  icon_jinbi->SetSpriteName(iGetType == NewBullMessage::kGold ? "prop_0" : "prop_2");
  fish_spr->SetAtlas(atlas);
  fish_spr->SetSpriteName(picture);
  score_parts::ShowFishName(*fish_name, type);
  AdjustSprPos(type);
  vip_icon->SetSpriteName(fmt::format("lw_com_VIPicon{}", iVipType));
  for (const Ref<UISprite>& sprite : {fish_spr, djbb_jb, vip_icon}) sprite->MakePixelPerfect();
  player_name->SetText(BullMessage::MaskedName(iPlayerName));
  // A StartClose still due from the last card would hide this one within half a second of its
  // opening.
  CancelLater(&ZQ_AwardBroadCastPanel::StartClose);
  gameObject->Restart();
}

void ZQ_AwardBroadCastPanel::AdjustSprPos(int iFishType) {
  REPLACEABLE(this, iFishType);
  const std::string name = TbFishBaseConfig::Instance->GetFishName(iFishType, ZQ_GlobalData::m_serverRoomType);
  // A name of two characters, such as 虎鲸, puts the word at -35 and the name at 27. A length
  // outside 2 to 5 leaves both where they were.
  const auto places = kPlaces.find(str::Length(name));
  if (places == kPlaces.end()) return;
  djbb_jb->gameObject->SetLocalPosition({places->second[0], 1, 0});
  fish_name->gameObject->SetLocalPosition({places->second[1], 1, 0});
}

void ZQ_AwardBroadCastPanel::Close() {
  REPLACEABLE(this);
  if (!gameObject->ActiveSelf()) return;  // the clip would wait for the next card
  gameObject->Find<ClipPlayer>("root")->Play("ZQ_AwardBroadCast_xs");
  // Hiding the card at once would cut off the clip that has just started.
  Reschedule(&ZQ_AwardBroadCastPanel::StartClose, kSecondsToClose);
}

void ZQ_AwardBroadCastPanel::StartClose() {
  REPLACEABLE(this);
  SetVisible(false);
}

void ZQ_AwardBroadCastPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(close_btn)) Close();
}
