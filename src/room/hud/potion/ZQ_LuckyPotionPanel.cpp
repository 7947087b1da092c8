/*
 * Runs the potion's bars and payout boxes off one repeating tick that lasts while there is
 * something to show. A new bar or payout goes through CheckInit, which reveals the panel and
 * starts the tick. CheckTimeLeft then advances the bars and boxes, moves finished boxes to an idle
 * list for reuse, and hides the panel and stops itself once nothing is left. Start has to run
 * first, since it finds the bars and the model from which boxes are cloned. The gold leaves
 * separately, when a delayed AddGold hands the queued payout to ZQ_GameContain.
 */
#include "room/hud/potion/ZQ_LuckyPotionPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Template.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/draw/Material.h"
#include "engine/draw/Renderer.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/PropGeneralInfo.h"

namespace {

constexpr double kTick = 0.05;
// A tenth of MAX_TIME is 1200 ticks, so a bar goes without its water for the last minute.
constexpr float kLeastFillWithWater = 0.1f;
// Falls between a box's number coming up, at its 56th tick or 2.8 s, and the box closing at its
// 96th, or 4.8 s.
constexpr double kSecondsUntilGoldFlies = 4;
constexpr int64_t kMostInFull = 100'000'000;  // more is shown in tens of thousands

// A box's show, by the ticks that it has left.
constexpr int kBoxAppears = 96;
// The first tick sees 96, so 77 is seen by the twentieth, about a second after the box appears.
constexpr int kBoxFlies = 77;
constexpr int kBoxOpens = 57;
constexpr int kBoxShowsGold = 41;

// From the middle of the row.
std::vector<Vec3> PlacesOfBoxes(int count) {
  if (count == 2) return {{-100, 0, 0}, {100, 0, 0}};
  return {{-140, -10, 0}, {0, 10, 0}, {140, -10, 0}};
}

// Between one bet and all that is left, or zero when nothing is. A large count can round up when
// it becomes a float, so the result is capped at what is left and the next share can't turn
// negative.
int64_t AnyShareOf(int64_t left) {
  if (left < 1) return 0;
  return std::min(static_cast<int64_t>(Random::Range(1.f, static_cast<float>(left))), left);
}

}  // namespace

void ZQ_LuckyPotionPanel::processPart::Init(Ref<GameObject> obj, int index) {
  REPLACEABLE(this, obj, index);
  m_obj = obj;
  m_iIndex = index;
  m_barSpr = obj->Find<UISprite>("bar_spr");
  particleEffShuiMian = obj->Find<Renderer>("bar_spr/eff_shuimian/eff_process_05");
  particleEffShui = obj->Find<Renderer>("bar_spr/eff_shui/eff_process_03");
  obj->SetActive(false);
}

void ZQ_LuckyPotionPanel::processPart::Show(int iLeftTime) {
  REPLACEABLE(this, iLeftTime);
  m_iLeftTime = iLeftTime;
  m_barSpr->SetFillAmount(Fill());
  MoveWater();
  ShowWater(true);
  m_obj->SetActive(true);
}

void ZQ_LuckyPotionPanel::processPart::Disappear() {
  REPLACEABLE(this);
  m_iLeftTime = 0;
  m_obj->SetActive(false);
}

bool ZQ_LuckyPotionPanel::processPart::CheckShow() {
  REPLACEABLE(this);
  if (!m_obj->ActiveSelf()) return false;
  m_iLeftTime = std::max(m_iLeftTime - 1, 0);
  m_barSpr->SetFillAmount(Fill());
  // The water is hidden once the fill is down to the limit, and stays hidden until the next Show.
  Fill() > kLeastFillWithWater ? MoveWater() : ShowWater(false);
  m_obj->SetActive(m_iLeftTime > 0);
  return m_iLeftTime > 0;
}

// The surface's picture has its line in the middle, and the mask is given as tiling and offset.
void ZQ_LuckyPotionPanel::processPart::MoveWater() {
  // A full bar gives an offset of -0.5, a half-full one 0 and an empty one 0.5.
  particleEffShuiMian->OwnMaterial()->mainTextureOffset = {0, 0.5f - Fill()};
  particleEffShui->OwnMaterial()->SetVector("_Mask_ST", {1, 1, 0, 1 - Fill()});
}

void ZQ_LuckyPotionPanel::processPart::ShowWater(bool shown) {
  particleEffShuiMian->SetVisible(shown);
  particleEffShui->SetVisible(shown);
}

void ZQ_LuckyPotionPanel::boxPart::Init(Ref<GameObject> obj) {
  REPLACEABLE(this, obj);
  m_obj = obj;
  m_goldNumLab = obj->Find<UILabel>("gold_num");
  m_ani = obj->Find<SkeletonPlayer>("box_skeleton");
  m_tweenPos = obj->Get<PositionTween>();
  m_tweenPosLab = obj->Find<PositionTween>("gold_num");
  m_tweenAlphaLab = obj->Find<AlphaTween>("gold_num");
  m_objOpenEff = obj->Find("eff_box_openglow");
}

void ZQ_LuckyPotionPanel::boxPart::ShowAni(int64_t share, int64_t bet, int delay, Vec3 showPos, Vec3 endPos) {
  REPLACEABLE(this, share, bet, delay, showPos, endPos);
  m_iGoldNum = share;
  m_iBet = bet;
  m_ani->SetAnimationName("chuxian");
  m_iLeftTime = kBoxAppears;
  m_iDelay = delay;

  showPos.x += Random::Range(-m_iRandom, m_iRandom);
  showPos.y += Random::Range(-m_iRandom, m_iRandom);
  m_obj->SetLocalPosition(showPos);
  // The flight has to begin at the scattered place, or the box would jump when the tween starts.
  m_tweenPos->from = showPos;
  m_tweenPos->to = endPos;

  const int64_t gold = share * bet;
  m_goldNumLab->SetText(gold <= kMostInFull ? std::to_string(gold) : fmt::format("{}万", gold / 10'000));
  m_goldNumLab->SetVisible(false);
  m_objOpenEff->SetActive(false);
  // A reused box still has its tweens from the last show. They stay off until CheckShow replays
  // them at their ticks.
  m_tweenPos->SetEnabled(false);
  m_tweenPosLab->SetEnabled(false);
  m_tweenAlphaLab->SetEnabled(false);
  m_obj->SetActive(delay < 1);
}

bool ZQ_LuckyPotionPanel::boxPart::CheckShow() {
  REPLACEABLE(this);
  // A waiting box is hidden but still reports true, so it stays in the list, and its own time
  // doesn't run yet.
  if (m_iDelay >= 1) {
    if (--m_iDelay == 0) m_obj->SetActive(true);
    return true;
  }
  if (!m_obj->ActiveSelf()) return false;
  if (m_iLeftTime == kBoxFlies) m_tweenPos->Replay();
  if (m_iLeftTime == kBoxOpens) m_ani->SetAnimationName("dakai");
  if (m_iLeftTime == kBoxShowsGold) ShowGold();
  if (--m_iLeftTime > 0) return true;
  m_objOpenEff->SetActive(false);
  m_obj->SetActive(false);
  return false;
}

void ZQ_LuckyPotionPanel::boxPart::ShowGold() {
  m_goldNumLab->SetVisible(true);
  m_tweenPosLab->Replay();
  m_tweenAlphaLab->Replay();
  m_objOpenEff->SetActive(true);
}

void ZQ_LuckyPotionPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  const bool inOneRow = ZQ_GlobalData::IsSuperRoom();
  m_processPartObj = gameObject->Find(inOneRow ? "process_part_superRoom" : "process_part");
  // Both rows exist in the scene. The one that doesn't fit the room is switched off, and the bars
  // are taken from the other.
  gameObject->Find(inOneRow ? "process_part" : "process_part_superRoom")->SetActive(false);
  for (int seat = 0; seat < std::ssize(m_parts); ++seat) {
    m_parts[seat].Init(m_processPartObj->Find(fmt::format("bg_{}", seat)), seat);
  }
  m_processPartObj->SetActive(true);
  m_box = gameObject->Find("box_part/box");
  m_box->SetActive(false);
  SetVisible(false);
}

void ZQ_LuckyPotionPanel::OnAddLuckyPotionStatus(int iPos, int iLeftTime) {
  REPLACEABLE(this, iPos, iLeftTime);
  if (!ZQ_GameTableItem::IsRoomSeat(iPos)) return;
  // The tick must be running before the bar is shown, since nothing else drains it.
  CheckInit();
  m_parts[iPos].Show(iLeftTime);
}

void ZQ_LuckyPotionPanel::OnStatusDisappear(int iPos) {
  REPLACEABLE(this, iPos);
  // The tick is left alone here. Its next run finds the bar inactive and hides the panel if
  // nothing else is showing.
  if (ZQ_GameTableItem::IsRoomSeat(iPos)) m_parts[iPos].Disappear();
}

void ZQ_LuckyPotionPanel::ShowBox(int64_t iTotalMoney, int64_t iBet, Vec3 vShowPos) {
  REPLACEABLE(this, iTotalMoney, iBet, vShowPos);
  Log::Info("the lucky potion pays {} bets of {}", iTotalMoney, iBet);
  const Vec3 centre = GetCenterPos();
  const std::vector<Vec3> places = PlacesOfBoxes(Random::Range(2, 4));
  int64_t left = iTotalMoney;
  for (const Vec3& place : places) {
    // The last box takes the remainder, so the shares add up to the total. The test compares
    // addresses, which is why the loop goes by reference.
    const int64_t share = &place == &places.back() ? left : AnyShareOf(left);
    left -= share;
    m_lisBox.push_back(GetIdleBoxPart());
    m_lisBox.back().ShowAni(share, iBet * ZQ_GlobalData::CLIENT_BET, 0, vShowPos, centre + place);
  }
  CheckInit();

  // A payout still waiting flies at once, and its timer is dropped. The queue then holds just the
  // new payout, and the one timer set below belongs to it.
  CancelLater(&ZQ_LuckyPotionPanel::AddGold);
  AddGold();
  m_lisBoxGold.push_back(iTotalMoney);
  m_lisBoxBet.push_back(iBet);
  m_lisGoldPos.emplace_back(centre.x, -m_iRandom, centre.z);
  Later(&ZQ_LuckyPotionPanel::AddGold, kSecondsUntilGoldFlies);
}

void ZQ_LuckyPotionPanel::CheckInit() {
  REPLACEABLE(this);
  if (gameObject->ActiveSelf()) return;
  // For seats 2 and 3 the row is turned by half a circle.
  if (!ZQ_GlobalData::IsSuperRoom() && room::OwnSeat() > 1) m_processPartObj->SetLocalScale({-1, -1, 1});
  SetVisible(true);
  // Cancelling first keeps a second tick from running beside the first, which would drain
  // everything at double speed.
  CancelLater(&ZQ_LuckyPotionPanel::CheckTimeLeft);
  Repeat(&ZQ_LuckyPotionPanel::CheckTimeLeft, kTick, kTick);
}

void ZQ_LuckyPotionPanel::CheckTimeLeft() {
  REPLACEABLE(this);
  bool anyBar = false;
  // The |= calls CheckShow on every bar. A short-circuiting || would stop the bars behind the
  // first active one from draining.
  for (processPart& bar : m_parts) anyBar |= bar.CheckShow();
  // The list is emptied before the loop, so boxes that go on can be pushed back into it without
  // disturbing the iteration.
  for (boxPart& box : std::exchange(m_lisBox, {})) {
    std::vector<boxPart>& list = box.CheckShow() ? m_lisBox : m_lisIdleBox;
    list.push_back(box);
  }
  if (anyBar || !m_lisBox.empty()) return;
  CancelLater(&ZQ_LuckyPotionPanel::CheckTimeLeft);
  SetVisible(false);
}

Vec3 ZQ_LuckyPotionPanel::GetCenterPos() const {
  REPLACEABLE(this);
  // Seats 0 to 3 give x of -345, -105, 135 and 375.
  if (ZQ_GlobalData::IsSuperRoom()) return {room::OwnSeat() * 240 - 345, -180, 0};
  return {room::OwnSeat() % 2 == 0 ? -300 : 300, -180, 0};
}

ZQ_LuckyPotionPanel::boxPart ZQ_LuckyPotionPanel::GetIdleBoxPart() {
  REPLACEABLE(this);
  boxPart box;
  // Idle boxes are reused oldest first, and the model is cloned when there are none. ShowAni
  // resets what the last show left behind.
  if (!m_lisIdleBox.empty()) {
    box = m_lisIdleBox.front();
    m_lisIdleBox.erase(m_lisIdleBox.begin());
    return box;
  }
  box.Init(Clone(*m_box, m_box->Parent()));
  box.m_obj->SetLocalPosition(Vec3(0));
  box.m_obj->SetLocalScale(m_box->LocalScale());
  return box;
}

void ZQ_LuckyPotionPanel::AddGold() {
  REPLACEABLE(this);
  // The three lists are filled and emptied together, so their front entries belong to one payout.
  if (m_lisBoxGold.empty()) return;
  ZQ_GameContain& driver = *ZQ_GameContain::Instance();
  const std::shared_ptr<PropGeneralInfo> drop = driver.GetIdlePropGeneral();
  *drop = {.position = m_lisGoldPos.front(),
           .iPos = room::OwnSeat(),
           .iPropNum = m_lisBoxGold.front(),
           .iBetValue = m_lisBoxBet.front(),
           .m_iGlodNumWithoutTax = m_lisBoxGold.front()};
  driver.AddPropGeneralInfo(drop);
  m_lisBoxGold.erase(m_lisBoxGold.begin());
  m_lisBoxBet.erase(m_lisBoxBet.begin());
  m_lisGoldPos.erase(m_lisGoldPos.begin());
}
