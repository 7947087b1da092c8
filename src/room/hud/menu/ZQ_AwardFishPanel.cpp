/*
 * Shows what the fish of the current room pay, on tabs for plain, special and floating boss fish.
 * The first ShowPanel call runs Init, which fills the tables from the room's attributes, removes
 * tabs that have nothing to show and picks the tab to open on. After that the cells stay as they
 * are, and UpdateTableByType only switches between tables. m_curFishTableType holds the table on
 * view, so it must change only after the old table has been hidden.
 */
#include "room/hud/menu/ZQ_AwardFishPanel.h"

#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/tables/FishPay.h"
#include "engine/content/Template.h"
#include "engine/core/MergeSort.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "engine/widgets/layout/UITable.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/ZQ_AtlasManager.h"

namespace {

constexpr float kOpeningSeconds = 0.4f;
constexpr int kCatchAll = 0;  // listed among the special fish, though it is no kind
constexpr int kTopBosses = 2;
constexpr int kLastSpecialHeight = 178;
constexpr int kLeastSpecialRows = 3;
constexpr int kLeastBossRows = 2;
constexpr int kLeastNormalRows = 4;

TbFishBaseConfig& Catalogue() { return *TbFishBaseConfig::Instance; }

int BetOf(const OrderedMap<int, int>& bets, int fishId) {
  // A fish without an entry shows a bet of 0 and is sorted as 0.
  const int* bet = bets.Find(fishId);
  return bet ? *bet : 0;
}

std::string DescriptionOf(int fishId) {
  std::shared_ptr<FishBaseConfig> row;
  return Catalogue().TryGetFishConfig(fishId, row) ? row->Describe : "";
}

// A table without a column count is treated as a single column, since AddCell and
// FillWithUnusedItem divide by this number.
int ColumnsOf(const UITable& table) { return std::max(table.columns, 1); }

GameObject& AddCell(UITable& table, UIWidget& model, int index) {
  GameObject& cell = *Clone(*model.gameObject, table.gameObject);
  // The name is row and column: index 5 in a table of four columns becomes 1_1.
  cell.name = fmt::format("{}_{}", index / ColumnsOf(table), index % ColumnsOf(table));
  cell.SetLocalScale(Vec3(1));
  cell.SetActive(true);
  return cell;
}

void Write(GameObject& cell, std::string_view label, const std::string& text) {
  cell.FindDeep(label)->Get<UILabel>()->SetText(text);
}

UISprite& ShowPicture(GameObject& cell, int fishType) {
  ZQ_AtlasManager& atlases = ZQ_AtlasManager::GetInstance();
  UISprite& picture = *cell.FindDeep("spr")->Get<UISprite>();
  picture.SetAtlas(fishType == kCatchAll ? atlases.GetTaskFishUIAtlas(1) : atlases.GetNewTaskFishUIAtlas(fishType));
  picture.SetSpriteName(fishType == kCatchAll ? "taskFish_quan" : fmt::format("taskFish_{}", fishType));
  // The picture takes its sprite's own size here, and FitPicture measures from that size.
  picture.MakePixelPerfect();
  return picture;
}

void Magnify(UISprite& picture, int to, int from) {
  // Multiplying before dividing keeps the whole-number result close: a picture of 110 by 94
  // brought from 94 to 188 becomes 220 by 188. An empty picture is left alone, as its height would
  // be the divisor.
  if (from > 0) picture.SetSize(picture.Width() * to / from, picture.Height() * to / from);
}

}  // namespace

void ZQ_AwardFishPanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Grow{kOpeningSeconds}, Fade{kOpeningSeconds})) return;
  SetVisible(false);
}

void ZQ_AwardFishPanel::ShowPanel(bool bIsShow) {
  REPLACEABLE(this, bIsShow);
  if (!std::exchange(bInited, true)) {
    Init();
    // HideCurTable hides just the current type, so all tables are hidden once before the first one
    // is chosen.
    for (const FishTableType type : {NORMAL, SPECIAL, BOSS}) SetTablesVisible(type, false);
  }
  // A call that changes nothing ends here, without sound or scene change.
  if (bIsShow == gameObject->ActiveSelf()) return;
  if (!bIsShow) {
    PlayPanelCloseSound();
    return LeaveScene();
  }
  PlayPanelOpenSound();
  EnterScene();
  HideCurTable();
  // Forgetting the type makes UpdateTableByType do its work even if the panel was closed on the
  // very tab it opens on. The old table has to be hidden first, while its type is still known.
  m_curFishTableType = NULL_TABLE;
  UpdateTableByType(firstOpenShow);
}

void ZQ_AwardFishPanel::Init() {
  REPLACEABLE(this);
  const int roomType = globalParam()->m_iRoomType;
  // Without attributes for the room the tables stay empty and only the boss tab is removed.
  curRoomAttribute = ZQ_RoomProfiles::GetRoomAttri(roomType);
  if (curRoomAttribute) {
    FillSpecialTable(roomType);
    FillBossTables(roomType);
    FillNormalTable(roomType);
  }
  for (const auto& model : {awardFishItem, normalFishItem, specialFishItem, topFloatFishItem, floatFishItem})
    model->SetVisible(false);
  for (const auto& model : {unusedItem, unusedSpecialItem, unusedBossItem}) model->SetVisible(false);
  for (const auto& table : {normalFish_tab, specialFish_tab, bossFish_tab, boss2Fish_tab}) table->RepositionLater();

  firstOpenShow = BOSS;
  if (!curRoomAttribute || curRoomAttribute->m_listFloatFishId.empty() || globalParam()->IsPowerRoom()) RemoveBossTab();
  // This has to follow the removal of the boss tab. The special button has by then moved to the
  // boss button's place, and the plain one takes that place over from it.
  if (curRoomAttribute && curRoomAttribute->m_listSpeFishId.empty()) RemoveSpecialTab();
}

void ZQ_AwardFishPanel::FillSpecialTable(int roomType) {
  const std::vector<int>& fish = curRoomAttribute->m_listSpeFishId;
  const int count = fish.size();
  for (int i = 0; i < count; ++i) {
    GameObject& cell = AddCell(*specialFish_tab, *specialFishItem, i);
    ShowPicture(cell, fish[i]);
    Write(cell, "Name", fish[i] == kCatchAll ? "一网打尽" : Catalogue().GetFishName(fish[i], roomType));
    Write(cell, "Description", DescriptionOf(fish[i]));
    if (i == count - 1) cell.Get<UIWidget>()->SetHeight(kLastSpecialHeight);
  }
  FillWithUnusedItem(count, *specialFish_tab, *unusedSpecialItem, kLeastSpecialRows);
}

void ZQ_AwardFishPanel::FillBossTables(int roomType) {
  // Sorting works on a copy, so the room's own list keeps its order.
  std::vector<int> bosses = curRoomAttribute->m_listFloatFishId;
  MergeSort(bosses, [this](int a, int b) { return CompareFloatFish(a, b); });
  const int count = bosses.size();
  for (int i = 0; i < count; ++i) {
    const bool top = i < kTopBosses;
    SetSprite(bosses[i], i, roomType, top ? *bossFish_tab : *boss2Fish_tab, top ? *topFloatFishItem : *floatFishItem,
              true);
  }
  // With two bosses or fewer the count is 0 or below, and the lower table gets no placeholders at
  // all.
  FillWithUnusedItem(count - kTopBosses, *boss2Fish_tab, *unusedBossItem, kLeastBossRows);
}

void ZQ_AwardFishPanel::FillNormalTable(int roomType) {
  // The count runs on through both calls of add, so plain fish follow directly after the award
  // fish. Each group is sorted by itself: an award fish stands before a plain one even if the
  // plain one pays more.
  int count = 0;
  const auto add = [&](std::vector<int> fish, UIWidget& model) {
    MergeSort(fish, [this](int a, int b) { return CompareFish(a, b); });
    for (const int id : fish) SetSprite(id, count++, roomType, *normalFish_tab, model, false);
  };
  std::vector<int> awardFish = curRoomAttribute->m_listAwardFishID;
  // A floating boss has its cell in the boss tables and is not listed a second time here.
  for (const int boss : curRoomAttribute->m_listFloatFishId) std::erase(awardFish, boss);
  add(awardFish, *awardFishItem);
  add(curRoomAttribute->m_listNormalFishId, *normalFishItem);
  FillWithUnusedItem(count, *normalFish_tab, *unusedItem, kLeastNormalRows);
}

void ZQ_AwardFishPanel::RemoveBossTab() {
  information->SetVisible(false);
  bossFishButton->SetVisible(false);
  // The plain button must take the special one's place before the special one moves on, or both
  // would end up in the same spot.
  normalFishButton->gameObject->SetLocalPosition(specialFishButton->gameObject->LocalPosition());
  specialFishButton->gameObject->SetLocalPosition(bossFishButton->gameObject->LocalPosition());
  firstOpenShow = SPECIAL;
}

void ZQ_AwardFishPanel::RemoveSpecialTab() {
  specialFishButton->SetVisible(false);
  normalFishButton->gameObject->SetLocalPosition(specialFishButton->gameObject->LocalPosition());
  if (firstOpenShow == SPECIAL) firstOpenShow = NORMAL;
}

void ZQ_AwardFishPanel::SetSprite(int fishId, int index, int roomType, UITable& table, UIWidget& item,
                                  bool isFloatFish) {
  REPLACEABLE(this, fishId, index, roomType, table, item, isFloatFish);
  // Picture, name and plain pay go by the original fish, while the floating bets are looked up
  // under the id the room lists.
  const int type = fish_pay::OriginalOf(fishId);
  GameObject& cell = AddCell(table, item, index);
  FitPicture(ShowPicture(cell, type), table);
  Write(cell, "Name", Catalogue().GetFishName(type, roomType));
  Write(cell, "BetValue",
        isFloatFish ? fmt::format("{}-{}", BetOf(curRoomAttribute->m_dicFloatMinBet, fishId),
                                  BetOf(curRoomAttribute->m_dicFloatMaxBet, fishId))
                    : std::to_string(Catalogue().GetFishGoldNumInProFiles(type, false)));
}

// Upper bosses are only ever enlarged, to a height of 188. Lower ones are brought to a height of
// 148 and then limited to a width of 275: 400 by 200 becomes 296 by 148, then 275 by 137. In the
// normal table a picture over 212 by 120 is set to 210 by 108 whatever its proportions.
void ZQ_AwardFishPanel::FitPicture(UISprite& picture, const UITable& table) const {
  constexpr int kTopBossHeight = 188;
  constexpr glm::ivec2 kBossBox{275, 148}, kLargestFish{212, 120}, kShrunkFish{210, 108};
  float x = 0;
  if (&table == bossFish_tab.Get()) {
    const bool small = picture.Height() < kTopBossHeight;
    x = small ? -41 : 3;
    if (small) Magnify(picture, kTopBossHeight, picture.Height());
  } else if (&table == boss2Fish_tab.Get()) {
    x = 3;
    Magnify(picture, kBossBox.y, picture.Height());
    if (picture.Width() > kBossBox.x) Magnify(picture, kBossBox.x, picture.Width());
  } else if (picture.Width() > kLargestFish.x || picture.Height() > kLargestFish.y) {
    picture.SetSize(kShrunkFish.x, kShrunkFish.y);
  }
  picture.gameObject->SetLocalPosition({x, 0, 0});
}

void ZQ_AwardFishPanel::FillWithUnusedItem(int count, UITable& table, UIWidget& placeholder, int minRows) {
  REPLACEABLE(this, count, table, placeholder, minRows);
  if (count <= 0) return;
  const int columns = ColumnsOf(table);
  // The loop goes on until the least number of rows is reached and the last row is full. In four
  // columns with four rows at least, 5 fish are filled up to 16 cells and 17 fish up to 20. An
  // empty table stays empty.
  for (int i = count; i < minRows * columns || i % columns != 0; ++i) AddCell(table, placeholder, i);
}

int ZQ_AwardFishPanel::CompareFish(int a, int b) const {
  REPLACEABLE(this, a, b);
  // The higher pay comes first. Equal fish give 1 either way round, so their order is left to
  // MergeSort, as it is in CompareFloatFish.
  return fish_pay::MostOf(b) < fish_pay::MostOf(a) ? -1 : 1;
}

int ZQ_AwardFishPanel::CompareFloatFish(int a, int b) const {
  REPLACEABLE(this, a, b);
  const auto& bets = curRoomAttribute->m_dicFloatMaxBet;
  return BetOf(bets, b) < BetOf(bets, a) ? -1 : 1;
}

void ZQ_AwardFishPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(cancel_btn)) return ShowPanel(false);
  for (const FishTableType type : {NORMAL, SPECIAL, BOSS}) {
    if (go.Is(TabOf(type))) UpdateTableByType(type);
  }
}

Ref<UIButton> ZQ_AwardFishPanel::TabOf(FishTableType type) const {
  if (type == NORMAL) return normalFishButton;
  if (type == SPECIAL) return specialFishButton;
  // NULL_TABLE has no button, so a caller that may pass it must test the result.
  return type == BOSS ? bossFishButton : nullptr;
}

void ZQ_AwardFishPanel::SetTablesVisible(FishTableType type, bool visible) {
  if (type == NORMAL) normalFish_tab->SetVisible(visible);
  if (type == SPECIAL) specialFish_tab->SetVisible(visible);
  if (type != BOSS) return;
  bossFish_tab->SetVisible(visible);
  boss2Fish_tab->SetVisible(visible);
}

void ZQ_AwardFishPanel::UpdateTableByType(FishTableType type) {
  REPLACEABLE(this, type);
  // A click on the open tab changes nothing, and the scroll position is kept.
  if (type == m_curFishTableType) return;
  UpdateAllBtnState();
  // HideCurTable goes by m_curFishTableType, so it has to run before the new type is stored.
  HideCurTable();
  m_curFishTableType = type;
  if (const Ref<UIButton> tab = TabOf(type)) tab->gameObject->Find("touchSpr")->SetActive(true);
  SetTablesVisible(type, true);
  ResetScrollView();
}

void ZQ_AwardFishPanel::HideCurTable() {
  REPLACEABLE(this);
  SetTablesVisible(m_curFishTableType, false);
}

void ZQ_AwardFishPanel::UpdateAllBtnState() {
  REPLACEABLE(this);
  for (const FishTableType type : {NORMAL, SPECIAL, BOSS}) TabOf(type)->gameObject->Find("touchSpr")->SetActive(false);
}

void ZQ_AwardFishPanel::ResetScrollView() {
  REPLACEABLE(this);
  // The scroll view serves all the tables; without this a new tab would open at the offset the
  // last one was left at.
  fishTypeScrollView->ReturnToOrigin();
}
