/*
 * Builds the lists of guns and wings and the filter menus above them. ShowGunPanel and
 * ShowWingPanel collect the ids on offer, take what the player owns, and let FillList lay both out
 * over a pool of entries that grows on demand and is reused. The entry that FillList makes the
 * chosen one is then passed to SetChoosedGun or SetChoosedWing. Picking another filter runs the
 * same path again. FillList strikes ids from the side's list, so InitGunNum or InitWingNum has to
 * rebuild it before each filling.
 */
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/profiles/ZQ_WingProfiles.h"
#include "data/rules/Guns.h"
#include "engine/content/Template.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIEventListener.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "engine/widgets/layout/UIGrid.h"
#include "net/session/GDUtil.h"
#include "trade/guns/ZQ_GunSystemPanel.h"
#include "ui/effects/UIEffectController.h"
#include "ui/transfers/ZQ_ModuleDownloadUtil.h"

namespace {

// Guns with this show state are listed only if the player has one.
constexpr int kShownWhenOwned = 0;

int WornWing() { return GDUtil::myPlay()->m_iEquipGunSeatPropId; }

bool IsWorn(const OwnedGear& gear) {
  // What has run out never counts as worn. Wings are compared with the id kept on the player, guns
  // carry a flag of their own.
  return !gear.IsOverdue() && (gear.isWing ? gear.id == WornWing() : gear.isEquipped);
}

// What is worn, then the greater id, then the higher level.
bool ComesFirst(const OwnedGear& a, const OwnedGear& b) {
  // Tuples compare from left to right and true is the greater. Worn gear of id 5 comes before
  // unworn gear of id 9, and of two unworn 9s the one of level 3 comes before that of level 1.
  return std::tuple(IsWorn(a), a.id, a.level) > std::tuple(IsWorn(b), b.id, b.level);
}

}  // namespace

void ZQ_GunSystemPanel::InitGunNum() {
  REPLACEABLE(this);
  allGunList.clear();
  for (const auto& gun : ZQ_SpecialGunProfiles::m_listSpecialGunAttri) {
    const int id = gun->m_iGunType;
    if (id == rules::kPowerRoomGun || id == rules::kFirstGun) continue;
    if (gun->m_iGunShowState != kShownWhenOwned || CheckHasGun(id)) allGunList.push_back(id);
  }
  // Descending, as ComesFirst orders owned guns that aren't worn.
  std::ranges::sort(allGunList, std::greater());
}

void ZQ_GunSystemPanel::InitWingNum() {
  REPLACEABLE(this);
  const bool hasScripts = ZQ_ModuleDownloadUtil::CheckIsModuleDownload("luaupdate");
  allWingList.clear();
  for (const auto& wing : ZQ_WingProfiles::m_listWingAttri) {
    // Wings that rest on scripts are left out until that module has been downloaded.
    if (wing->m_bShow && (hasScripts || !wing->m_bIsLuaAsset)) allWingList.push_back(wing->m_iWingType);
  }
}

bool ZQ_GunSystemPanel::CheckHasGun(int gunId) {
  REPLACEABLE(this, gunId);
  return owned_gear::Find(gunId).has_value();
}

bool ZQ_GunSystemPanel::CheckIfNeedAdd(int gunId) {
  REPLACEABLE(this, gunId);
  // Only the wording of the warnings depends on this, not the result.
  const char* record = GDUtil::GamePlayerNode() ? "weapon" : "EquipmentInfo";
  if (gunId < 1) {
    Log::Warning("{} propId is {}!!!!!!", record, gunId);
    return false;
  }
  if (!ZQ_SpecialGunProfiles::GetEquipmentBaseAtt(gunId)) {
    Log::Warning("Can't Find {} propId {}In SpecialGunInfo.xml!!!!!!", record, gunId);
    return false;
  }
  // The first gun is left out without a warning, as in InitGunNum.
  return gunId != rules::kFirstGun;
}

void ZQ_GunSystemPanel::ShowGunPanel() {
  REPLACEABLE(this);
  const Side side = Guns();
  ShowChainName(side);
  InitGunNum();
  std::vector<OwnedGear> owned = owned_gear::All();
  // Drops wings, the first gun and records whose gun has no profile.
  std::erase_if(owned, [&](const OwnedGear& gear) { return gear.isWing || !CheckIfNeedAdd(gear.id); });
  FillList(side, owned);
  SetChoosedGun(nowChoosedGun, false, true);
  GunScrollView->ResetPosition();
  const bool hasWing = ShowWingEff(WornWing());
  wingEffectControl->Init();
  if (hasWing) ShowGunAfterWing();
  // Displayed again now that the wings are dealt with: when some are worn the gun waits for them,
  // otherwise it doesn't.
  if (nowChoosedGun) GunDisplay(nowChoosedGun->GetItemID(), hasWing);
}

void ZQ_GunSystemPanel::ShowWingPanel() {
  REPLACEABLE(this);
  const Side side = Wings();
  ShowChainName(side);
  InitWingNum();
  std::vector<OwnedGear> owned = owned_gear::All();
  // Needs InitWingNum to have run, since owned wings that it didn't list are dropped too.
  std::erase_if(owned,
                [&](const OwnedGear& gear) { return !gear.isWing || std::ranges::count(allWingList, gear.id) == 0; });
  FillList(side, owned);
  SetChoosedWing(nowChoosedWing, true);
  wingsScrollView->ResetPosition();
}

void ZQ_GunSystemPanel::CreateGunItem() {
  REPLACEABLE(this);
  AddItem(Guns(), std::make_shared<GunItem>());
}

void ZQ_GunSystemPanel::CreateWingItem() {
  REPLACEABLE(this);
  AddItem(Wings(), std::make_shared<WingItem>());
}

void ZQ_GunSystemPanel::AddItem(const Side& side, std::shared_ptr<GearItem> item) {
  const Ref<GameObject> object = Clone(*side.itemTemplate, side.grid->gameObject);
  // The size before the entry is added, so the number in the name is its place in the pool.
  object->name = fmt::format("{}_{}", side.itemTemplate->name, side.items.size());
  AddClick(object);
  item->InitObj(*object);
  side.items.push_back(std::move(item));
}

GearItem& ZQ_GunSystemPanel::ItemAt(const Side& side, size_t place) {
  // With 4 entries and a place of 6, this makes those at 4, 5 and 6. The vector may move its
  // pointers as it grows, but not the items, so the chosen and equipped entries stay valid.
  for (size_t next = side.items.size(); next <= place; ++next) side.isWing ? CreateWingItem() : CreateGunItem();
  return *side.items.at(place);
}

// First what the player has, then what is left of the side's ids. The first entry becomes the chosen one, and there is
// none when the list is empty.
void ZQ_GunSystemPanel::FillList(const Side& side, std::vector<OwnedGear> owned) {
  std::ranges::stable_sort(owned, ComesFirst);
  size_t count = 0;
  for (const OwnedGear& gear : owned) {
    ItemAt(side, count++).Fill(gear.id, gear.uuid);
    // Keeps an owned id from being listed once more as locked. With ids 9, 7, 5 and owned 9 and a
    // worn 7, the entries are 7, 9 and a locked 5. A gun owned twice gets two entries, and the
    // second erase finds nothing.
    std::erase(side.ids, gear.id);
  }
  for (const int id : side.ids) {
    GearItem& item = ItemAt(side, count++);
    item.Fill(id, 0);
    item.SetLock();
  }
  bool isEmpty = true;
  for (size_t place = 0; place < side.items.size(); ++place) {
    GearItem& item = *side.items[place];
    // Left over from a longer list. Locked, it can't be taken for the worn item by MarkEquipped.
    if (place >= count) item.SetLock();
    // The place is tested first, so the filter is asked only about entries filled this time.
    const bool shows = place < count && side.chains.at(side.chain)->DoFilter(item);
    item.mObj->SetActive(shows);
    isEmpty &= !shows;
  }
  root->Find(side.isWing ? "wingsPanel/column/nothing" : "gunPanel/column/nothing")->SetActive(isEmpty);
  side.grid->Reposition();
  // The entries have been filled anew, so MarkEquipped must not cancel the mark on the former one.
  side.equipped = nullptr;
  MarkEquipped(side);
  side.chosen = count > 0 ? side.items.front().get() : nullptr;
}

void ZQ_GunSystemPanel::MarkEquipped(const Side& side) {
  if (side.equipped) side.equipped->CancelEquiped();
  side.equipped = nullptr;
  for (const OwnedGear& gear : owned_gear::All()) {
    if (gear.isWing != side.isWing || !IsWorn(gear)) continue;
    const auto found = std::ranges::find_if(side.items, [&](const auto& item) {
      // A player may have the same gun more than once, so guns must match by uuid as well; for
      // wings the id is enough.
      return !item->IsLocked() && item->GetItemID() == gear.id && (gear.isWing || item->m_iShowUUID == gear.uuid);
    });
    // Worn but without an entry, as the first gun is. If nothing else matches, no entry is marked.
    if (found == side.items.end()) continue;
    side.equipped = found->get();
    side.equipped->SetEquiped();
    return;
  }
}

void ZQ_GunSystemPanel::BuildMenu(const Side& side, std::string_view entryPath) {
  const Ref<UILabel> first = side.menu->gameObject->Find<UILabel>(entryPath);
  // Read before the loop, which renames this very entry to the name with "_0".
  const std::string name = first->Name();
  for (const auto& chain : side.chains) {
    // The entry already there serves the first filter and is cloned for the others, so entries and
    // filters share their indexes, on which OnFilterClick and OpenMenu rely.
    const Ref<GameObject> entry =
        side.menuEntries.empty() ? first->gameObject : Clone(*first->gameObject, first->gameObject->Parent()).Get();
    entry->name = fmt::format("{}_{}", name, side.menuEntries.size());
    side.menuEntries.push_back(entry->Get<UILabel>());
    side.menuEntries.back()->SetText(chain->GetFilterChainName());
    // These two children mark the current filter; OpenMenu turns them on.
    for (const int part : {0, 1}) entry->Child(part)->SetActive(false);
    UIEventListener::Get(*entry).onClick.Set({this, &ZQ_GunSystemPanel::OnFilterClick});
  }
  side.menu->SetVisible(false);
}

void ZQ_GunSystemPanel::OpenMenu(const Side& side, bool open) {
  // Nothing to do if the menu is already as asked.
  if (side.menu->gameObject->ActiveSelf() == open) return;
  side.menu->SetVisible(open);
  for (const int part : {0, 1}) side.menuEntries.at(side.chain)->gameObject->Child(part)->SetActive(open);
}

void ZQ_GunSystemPanel::OnFilterClick(GameObject& entry) {
  REPLACEABLE(this, entry);
  for (const Side& side : {Guns(), Wings()}) {
    const auto chosen = std::ranges::find_if(side.menuEntries, [&](const auto& label) { return entry.Is(label); });
    if (chosen == side.menuEntries.end()) continue;
    const int chain = chosen - side.menuEntries.begin();
    // Must close before the index changes, because OpenMenu clears the marks of the entry that is
    // current at that moment.
    OpenMenu(side, false);
    // Stores the new index and compares the old one: picking the current filter again only closes
    // the menu.
    if (std::exchange(side.chain, chain) == chain) return;
    return side.isWing ? ShowWingPanel() : ShowGunPanel();
  }
}

void ZQ_GunSystemPanel::ShowChainName(const Side& side) {
  // An index out of range is logged and the former title stays.
  if (side.chain < 0 || side.chain >= std::ssize(side.chains)) return Log::Error("{}", side.chain);
  side.menuTitle->SetText(side.chains[side.chain]->GetFilterChainName());
}
