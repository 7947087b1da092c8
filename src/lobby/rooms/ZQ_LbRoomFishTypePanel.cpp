/*
 * Fills a pop-up with the fish of one room. ShowPanel lets Init rebuild both grids only when the
 * room differs from the last one, then scrolls them back and enters the scene. The upper grid gets
 * entries with texts from the fish table, the lower one bare icons sorted by pay. Entries are
 * copied from each grid's first child and reused for later rooms, and those left over are hidden.
 * RoomPreviewButton opens the panel for its roomType.
 */
#include "lobby/rooms/ZQ_LbRoomFishTypePanel.h"

#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/tables/FishPay.h"
#include "engine/content/Template.h"
#include "engine/core/MergeSort.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "engine/widgets/layout/UIGrid.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/ZQ_AtlasManager.h"

namespace {

constexpr int kCatchAll = 0;  // may be listed, though it is no kind
constexpr float kIconScale = 0.6f;
constexpr float kGapBeforePay = 10;

TbFishBaseConfig& Catalogue() { return *TbFishBaseConfig::Instance; }

// Neither lookup is checked, so the model must have a child of that name carrying that widget.
template <class Widget>
Widget& Part(GameObject& entry, std::string_view name) {
  return *entry.FindDeep(name)->Get<Widget>();
}

// The grid's child at that position, shown; a new copy of the model if there is none yet.
GameObject& EntryAt(UIGrid& grid, int position, UIWidget& model, int number) {
  // Position 0 is the model itself, so callers count from 1. They also go up without gaps, because
  // a copy is added as the last child.
  GameObject& list = *grid.gameObject;
  GameObject& entry = position < list.ChildCount() ? *list.Child(position) : *Clone(*model.gameObject, &list);
  entry.name = std::to_string(number);
  entry.SetLocalScale(Vec3(1));
  // A child kept from an earlier room may have been switched off by ShowOnlyFirst.
  entry.SetActive(true);
  return entry;
}

// Hides the model too.
void ShowOnlyFirst(UIGrid& grid, int count) {
  for (int position = 0; const Ref<GameObject>& child : grid.gameObject->Children()) {
    // With a count of 2, children 1 and 2 stay on, while the model at 0 and everything from 3 up
    // go off.
    child->SetActive(position >= 1 && position <= count);
    ++position;
  }
  grid.RepositionLater();
}

void ShowIcon(GameObject& entry, int fishId) {
  UISprite& icon = Part<UISprite>(entry, "spr");
  // The catch-all borrows the atlas of fish 1 but has a picture name of its own; fish 7 would use
  // taskFish_7.
  icon.SetAtlas(ZQ_AtlasManager::GetInstance().GetTaskFishUIAtlas(fishId == kCatchAll ? 1 : fishId));
  icon.SetSpriteName(fishId == kCatchAll ? "taskFish_quan" : fmt::format("taskFish_{}", fishId));
  icon.MakePixelPerfect();
  icon.gameObject->SetLocalScale(Vec3(kIconScale));
}

// Empty for a fish that pays nothing itself.
std::string PayOf(int fishId) {
  const auto row = Catalogue().GetOrDefault(fishId);
  if (!row) return "";
  // A Score of 20 with a MaxScore of 50 gives "20-50". Without a maximum it is just "20", and a
  // Score of 0 then gives no text.
  if (row->MaxScore > 0) return fmt::format("{}-{}", row->Score, row->MaxScore);
  return row->Score != 0 ? std::to_string(row->Score) : "";
}

}  // namespace

void ZQ_LbRoomFishTypePanel::Start() {
  if (StartOnce(Grow{0.4f}, Fade{0.4f})) Hide();
}

void ZQ_LbRoomFishTypePanel::ShowPanel(int iRoomType, bool bIsShow) {
  if (bIsShow == gameObject->ActiveSelf()) return;
  if (!bIsShow) return LeaveScene();
  Init(iRoomType);
  for (const auto& grid : {previewUpGrid, previewDownGrid})
    grid->gameObject->GetAbove<UIScrollView>()->ReturnToOrigin();
  EnterScene();
}

void ZQ_LbRoomFishTypePanel::Init(int iRoomType) {
  // The new type is stored before the filling, since Describe reads it to name the fish.
  if (std::exchange(m_iCurRoomType, iRoomType) == iRoomType) return;
  const std::shared_ptr<RoomAttribute> row = ZQ_RoomProfiles::GetRoomAttri(iRoomType);
  // An unknown room falls back to a default RoomAttribute. The reference keeps the temporary alive
  // until Init ends.
  const RoomAttribute& room = row ? *row : RoomAttribute();
  FillUpperList(room.m_listLbBossId, room.m_listLbPreTopId);
  FillLowerStrip(room.m_listLbPreBottomId);
}

void ZQ_LbRoomFishTypePanel::FillUpperList(const std::vector<int>& bosses, const std::vector<int>& highlights) {
  int count = 0;
  for (const int boss : bosses) {
    if (count == kMostBosses) break;
    ++count;
    Describe(EntryAt(*previewUpGrid, count, *previewUpItem, count), boss, true);
  }
  for (int number = highlights.size(); const int fish : highlights) {
    ++number;
    // The whole boss list is searched, so a boss cut off by kMostBosses does not turn up here
    // either.
    if (std::ranges::count(bosses, fish) > 0) continue;
    Describe(EntryAt(*previewUpGrid, ++count, *previewUpItem, number), fish, false);
  }
  ShowOnlyFirst(*previewUpGrid, count);
}

void ZQ_LbRoomFishTypePanel::Describe(GameObject& entry, int fishId, bool isBoss) const {
  ShowIcon(entry, fishId);
  const auto row = Catalogue().GetOrDefault(fishId);
  UILabel& name = Part<UILabel>(entry, "name");
  name.SetText(Catalogue().GetFishName(fishId, m_iCurRoomType));
  Part<UILabel>(entry, "description").SetText(row ? row->Describe : "");
  Part<UISprite>(entry, "qk").SetSpriteName(isBoss ? "LbRoomFishType_kuang2_2" : "LbRoomFishType_kuang1_1");
  Part<UISprite>(entry, "bg").SetSpriteName(isBoss ? "LbRoomFishType_kuang2" : "LbRoomFishType_kuang1");

  UILabel& pay = Part<UILabel>(entry, "betValue");
  pay.SetText(PayOf(fishId));
  pay.SetVisible(!pay.Text().empty());
  // The name's text must be set by now, as its width depends on it. A name at x 40 that is 100
  // wide puts the pay at 150.
  pay.gameObject->SetLocalPosition(name.gameObject->LocalPosition() + Vec3(name.Width() + kGapBeforePay, 0, 0));
  entry.FindDeep("bossLabel")->SetActive(isBoss);
}

void ZQ_LbRoomFishTypePanel::FillLowerStrip(std::vector<int> fish) {
  // The parameter is a copy, so sorting it leaves the room's own list in its order.
  MergeSort(fish, [this](int a, int b) { return CompareFish(a, b); });
  for (int position = 1; const int id : fish) {
    ShowIcon(EntryAt(*previewDownGrid, position, *previewDownItem, position), id);
    ++position;
  }
  ShowOnlyFirst(*previewDownGrid, fish.size());
}

int ZQ_LbRoomFishTypePanel::CompareFish(int a, int b) const {
  // The better payer goes first: if a pays 5 and b pays 3, the answer is -1. Equal pay gives 1,
  // never 0.
  return fish_pay::MostOf(b) < fish_pay::MostOf(a) ? -1 : 1;
}

void ZQ_LbRoomFishTypePanel::OnClick(GameObject& pressed) {
  if (pressed.Is(mask)) ShowPanel(m_iCurRoomType, false);
}

void RoomPreviewButton::Awake() { gameObject->Get<UIButton>()->onClick.Add({this, &RoomPreviewButton::Open}); }

void RoomPreviewButton::Open() {
  PlayPanelOpenSound();
  lobby::Lobby().RoomFishTypePanel()->ShowPanel(roomType, true);
}
