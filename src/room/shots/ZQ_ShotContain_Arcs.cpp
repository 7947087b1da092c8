/*
 * Draws two effects between fish that die together: chains of lightning from an electric fish to
 * the others, and links from each related fish to the next. Both take their places from the
 * table's list of last dead fish and are built from pooled pieces, whose names tell PutAway where
 * they belong. Chains are kept by number until ClearElectric gets that number, links until their
 * time is up or new ones replace them. AgeEffects counts the steps for both.
 */
#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Camera.h"
#include "engine/draw/LineRenderer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/ZQ_GameContain.h"
#include "room/bosses/blasters/NumbFish.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/guns/ZQ_GunContain.h"
#include "room/shots/Sights.h"
#include "room/shots/ZQ_ShotContain.h"

namespace {

constexpr int kStepsOfLinks = 29;
constexpr int kStepsBetweenTrims = 301;  // a chain normally ends earlier, with its fish
constexpr int kChainNumbers = 255;

// A pooled part of an effect, which is known by the beginning of its name.
struct Piece {
  const char* name;
  const char* key;
};
constexpr Piece kChainHead{"net_tou_", "net_tou_prefab"};
constexpr Piece kChainArc{"shandianlian_", "shandianlian_elec_prefab"};
constexpr Piece kChainTail{"net_wei_", "net_wei_prefab"};
constexpr Piece kLinkPoint{"eff_point", "eff_relate_point_prefab"};
constexpr Piece kLinkLine{"eff_line", "eff_relate_line_prefab"};
// A new piece must be listed here too, or PutAway destroys it instead of giving it back to the
// pool. No name may begin with another's, since the first match decides.
constexpr Piece kPieces[] = {kChainHead, kChainArc, kChainTail, kLinkPoint, kLinkLine};

Ref<GameObject> Show(const Piece& piece, GameObject& parent, Vec3 place, const std::string& nameEnding = "") {
  const Ref<GameObject> object = ZQ_GameContain::Instance()->GetGameObject(piece.key);
  // PutAway recognises the piece by this name, so it must start with piece.name.
  object->name = piece.name + nameEnding;
  object->SetParent(&parent, Keep::Local);
  object->SetLocalPosition(place);
  object->SetActive(true);
  return object;
}

// Each leaves its parent, since that may be a piece which is used again before it is.
void PutAway(const std::vector<Ref<GameObject>>& objects, GameObject& store) {
  for (const Ref<GameObject>& object : objects) {
    if (!object) continue;
    const auto piece =
        std::ranges::find_if(kPieces, [&](const Piece& one) { return object->name.starts_with(one.name); });
    if (piece == std::end(kPieces)) {
      object->Destroy();
      continue;
    }
    object->SetParent(&store, Keep::Local);
    ZQ_GameContain::Instance()->ReturnGameObject(piece->key, object);
  }
}

Vec3 OnWeaponPlane(Vec3 fishPosition) {
  const ZQ_GameContain& driver = *ZQ_GameContain::Instance();
  const Vec3 place = Sights::Carry(fishPosition, *driver.m_mainCamera, *driver.m_gunCamera);
  return {place.x, ZQ_GunContain::kGunHeight, place.z};
}

}  // namespace

void ZQ_ShotContain::AgeEffects() {
  if (!m_lisRelateEff.empty() && ++m_iRelateEffShowTime >= kStepsOfLinks) ClearRelateEff();

  // The count is 0 while there are no chains, so begin() below is sure to have one. New chains
  // don't restart it. At 301 the lowest number goes, which need not be the oldest once the numbers
  // have wrapped.
  m_iElecticTime = m_dicElectric.empty() ? 0 : m_iElecticTime + 1;
  if (m_iElecticTime < kStepsBetweenTrims) return;
  ClearElectric(m_dicElectric.begin()->first);
  m_iElecticTime = 0;
}

// The places follow the order of the dead list, and OnRelateFishDead links them in that order. A
// dead fish that is no longer among the room's fish is left out.
std::vector<Vec3> ZQ_ShotContain::PlacesOfLastDead() const {
  std::vector<Vec3> places;
  for (const LogicFishDeadInfo& dead : tableItem()->m_lisLastDeadFishInfo) {
    for (const Ref<IFishEntity>& fish : ZQ_GameContain::Instance()->GetFishs()) {
      const FishEntityData data = fish->GetFishEntityData();
      if (data.MainID == dead.iMainID && data.SubID == dead.iSubID) places.push_back(Sights::AimPointOn(*fish));
    }
  }
  return places;
}

void ZQ_ShotContain::OnElectric(int iNumbfishMainID) {
  REPLACEABLE(this, iNumbfishMainID);
  std::vector<Ref<ZQ_FishBase>>& waiting = tableItem()->m_listNumbFishInfo;
  const auto found = std::ranges::find_if(waiting, [=](const Ref<ZQ_FishBase>& fish) {
    return fish && fish->GetFishEntityData().MainID == iNumbfishMainID;
  });
  if (found == waiting.end()) return;
  // Copied before the erase, which makes the iterator invalid.
  const Ref<ZQ_FishBase> electricFish = *found;
  waiting.erase(found);

  // Even when nothing is shown the electric fish is told to stop; it then gets chain 0 and true.
  const bool shows = ZQ_GlobalData::GetQualityIsMagnificent() && !tableItem()->m_lisLastDeadFishInfo.empty();
  const int chain = shows ? ShowChain(Sights::AimPointOn(*electricFish)) : 0;
  if (const Ref<ZQ_NumbFish> eel = electricFish.As<ZQ_NumbFish>()) eel->StopSpasticity(chain, !shows);
}

// Starts a chain of lightning at that fish, and gives the chain's number.
int ZQ_ShotContain::ShowChain(Vec3 fishPosition) {
  const int number = GetNumFishNum();
  // The numbers come round after 255 chains, and one that still holds this number would get mixed
  // with the new one.
  ClearElectric(number);
  const Vec3 head = OnWeaponPlane(fishPosition);
  std::vector<Ref<GameObject>>& chain = m_dicElectric[number];
  chain.push_back(Show(kChainHead, *m_shotContain, head, std::to_string(number)));
  for (const Vec3& victim : PlacesOfLastDead()) AddElectric(head, victim, chain, number);
  return number;
}

void ZQ_ShotContain::AddElectric(Vec3 vNumbFishViewPos, Vec3 vFishPos, std::vector<Ref<GameObject>>& lisElectric,
                                 int iNumFishNum) {
  REPLACEABLE(this, vNumbFishViewPos, vFishPos, lisElectric, iNumFishNum);
  const std::string number = std::to_string(iNumFishNum);
  // The line and its end are set relative to the arc, which stands at the head: from x 1, z 2 to x
  // 4, z 6 the reach is 3, 0, 4.
  const Vec3 reach = OnWeaponPlane(vFishPos) - vNumbFishViewPos;
  const Ref<GameObject> arc = Show(kChainArc, *m_shotContain, vNumbFishViewPos, number);
  arc->Find<LineRenderer>("shandian_scale/shandian")->SetPosition(1, reach);
  const Ref<GameObject> end = arc->Find("net_wei_gd");
  end->SetLocalPosition(reach);
  lisElectric.push_back(arc);
  // The tail hangs on the arc but is a pooled piece of its own, so it is listed separately.
  lisElectric.push_back(Show(kChainTail, *end, Vec3(0), number));
}

int ZQ_ShotContain::GetNumFishNum() {
  REPLACEABLE(this);
  m_iNumFishNum = (m_iNumFishNum + 1) % kChainNumbers;
  return m_iNumFishNum;
}

void ZQ_ShotContain::ClearElectric(int iNumFishNum) {
  REPLACEABLE(this, iNumFishNum);
  // A number without a chain does no harm: extract then gives an empty handle and nothing is put
  // away.
  if (const auto chain = m_dicElectric.extract(iNumFishNum)) PutAway(chain.mapped(), *m_shotContain);
}

void ZQ_ShotContain::OnRelateFishDead() {
  REPLACEABLE(this);
  if (!ZQ_GlobalData::GetQualityIsMagnificent()) return;
  ClearRelateEff();
  const std::vector<Vec3> places = PlacesOfLastDead();
  for (size_t i = 0; i < places.size(); ++i) {
    m_lisRelateEff.push_back(Show(kLinkPoint, *m_effContainObj, places[i]));
    // The last place gets no line: three fish give three points and two lines.
    if (i + 1 == places.size()) break;
    m_lisRelateEff.push_back(Show(kLinkLine, *m_effContainObj, places[i]));
    m_lisRelateEff.back()->Find<LineRenderer>("relate_line")->SetPosition(1, places[i + 1] - places[i]);
  }
  m_iRelateEffShowTime = 0;
  m_effContainObj->SetActive(true);
}

void ZQ_ShotContain::ClearRelateEff() {
  REPLACEABLE(this);
  PutAway(m_lisRelateEff, *m_effContainObj);
  // AgeEffects takes an empty list to mean that no links are showing.
  m_lisRelateEff.clear();
  m_effContainObj->SetActive(false);
}
