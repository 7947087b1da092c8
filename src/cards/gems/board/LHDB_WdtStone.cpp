/*
 * Shows the stones of the grid, moves them, and keeps them in a cache for reuse. The grid tells
 * where a stone belongs and its local position where it is seen, so a change of the grid moves
 * nothing until ResetStoneUIPos or ResetTopStoneUIPos lets the stones drop. FillStone takes hidden
 * stones from the cache, the first drop makes them visible, and ReleaseStone hides and frees them
 * when they leave the grid. ResetLevel has to come before all this, as it sets the size and origin
 * of the grid.
 */
#include "cards/gems/board/LHDB_WdtStone.h"

#include "assets/AssetsUtil.h"
#include "cards/gems/LHDB_Define.h"
#include "cards/gems/LHDB_Sound.h"
#include "cards/gems/actions/ActManager.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/widgets/UISprite.h"

namespace {

constexpr Vec2 kFirstCellOfFullGrid{-175, -196};
constexpr float kEntryHeight = 700;

// A stone that is nearer to its place than this stays where it is.
constexpr float kNearItsCell = 2;
constexpr float kNearItsTopPlace = 1;

// Seconds
constexpr float kBetweenDrops = 0.15f;
constexpr float kBetweenLandingSounds = 0.07f;
constexpr float kThrowTime = 1.5f;

constexpr Vec3 kGravity{0, -3000, 0};

// False for a stone that is at its place. One that is new on the board appears high above it.
bool PrepareDrop(LHDB_Stone& stone, Vec3 target, float near) {
  // Stones come hidden from the cache and are first shown here, so an active one has been on the
  // board before and only its distance counts.
  if (stone.gameObject->ActiveSelf()) return glm::distance(stone.gameObject->LocalPosition(), target) >= near;
  stone.SetVisible(true);
  stone.gameObject->SetLocalPosition({target.x, kEntryHeight, 0});
  return true;
}

Vec3 ThrowSpeed() {
  const int sideways = Random::Range(100, 700);
  // The side is drawn apart from the speed, so no stone goes straight up: it moves sideways by at
  // least 100 a second.
  const bool toTheRight = Random::Range(0, 2) == 1;
  return {toTheRight ? sideways : -sideways, Random::Range(1000, 2300), 0};
}

}  // namespace

void LHDB_Stone::Awake() { m_actManager = gameObject->GetOrAdd<ActManager>(); }

Ref<UISprite> LHDB_Stone::Sprite() const { return gameObject->Get<UISprite>(); }

void LHDB_Stone::SetStoneType(int typeID, int iCurLv) {
  if (typeID == m_typeID || IsGone()) return;
  m_typeID = typeID;
  // The type is stored before this test, so a kill stone, whose type is 100, gets its type but
  // keeps the picture of its prefab.
  if (typeID < LHDB_WdtStone::STONE_NORMAL_MIN || typeID > LHDB_WdtStone::STONE_NORMAL_MAX) return;
  if (!Sprite()) return Log::Error("LHDB_Stone:SetStoneType sprite == null");
  Sprite()->SetSpriteName(LHDB_Define::StonePicture(iCurLv, typeID));
}

void LHDB_WdtStone::Update() {
  if (m_fDropSoundTime > 0) m_fDropSoundTime -= Clock::Delta();
}

// With cells 70 wide, levels 1 and 2 begin at x = -105: four columns reach 105, and five reach
// 175, where the right ores stood. Level 3 begins at -175, in place of the left ores, and its
// sixth column is at 175 too. The rules are set before the backgrounds, which depend on the number
// of cells.
void LHDB_WdtStone::ResetLevel(int iCurLevel, int iDispelMinNum) {
  if (!lhdb::IsLevel(iCurLevel)) return;
  if (std::exchange(m_iCurLevel, iCurLevel) != iCurLevel) DeleteStoneCache();  // they have the old level's pictures
  SetRules(iCurLevel, iDispelMinNum);
  // Until the last level, ores stand where its first column will be.
  m_fPosXBegin = kFirstCellOfFullGrid.x + (iCurLevel < MAX_LEVEL ? m_sizeGrid.x : 0);
  m_fPosYBegin = kFirstCellOfFullGrid.y;
  ResetStoneBg();
}

// The queue itself isn't shortened: the result tells the caller how many stones to take off its
// front. When the queue runs out, the result is negative and the stones placed so far stay in the
// grid.
int LHDB_WdtStone::FillStone(const std::vector<uint8_t>& vcStones) {
  auto next = vcStones.begin();
  const int result =
      Fill([&](int row, int col) { return next == vcStones.end() ? nullptr : GetNewStone(*next++, row, col); });
  if (result == kRanOutInGrid) Log::Error("LHDB_StoneLable::FillStone error 1");
  if (result == kRanOutInTopRow) Log::Error("LHDB_StoneLable::FillStone error 2");
  return result;
}

std::vector<Ref<LHDB_Stone>> LHDB_WdtStone::Stones(bool withTop) const {
  std::vector<Ref<LHDB_Stone>> stones(m_arrStone.begin(), m_arrStone.end());
  if (withTop) stones.insert(stones.end(), m_arrStoneTop.begin(), m_arrStoneTop.end());
  std::erase(stones, nullptr);
  return stones;
}

// On a 4 x 4 board with its top row there are 20 places, so with 17 stones left it gives 3.
int LHDB_WdtStone::GetFillNeedStoneNum(bool bWithTop) const {
  return CellCount() + (bWithTop ? m_iColNums : 0) - GetStoneNum(bWithTop);
}

float LHDB_WdtStone::ResetStoneUIPos(bool bMoveAnim) {
  float longest = 0;
  for (int col = 0; col < m_iColNums; ++col) {
    int dropping = 0;
    for (int row = 0; row < m_iRowNums; ++row) {
      const Ref<LHDB_Stone> stone = m_arrStone[GetIndexByRowCol(row, col)];
      const Vec3 target = GetPosByRowCol(row, col);
      if (!stone || !PrepareDrop(*stone, target, kNearItsCell)) continue;
      // Only stones that move are counted, from the bottom up: the lowest one waits 0.15 s and the
      // next 0.3 s, so those below leave first. The result is the time until the last one lands.
      longest = std::max(longest, Drop(*stone, target, bMoveAnim, ++dropping * kBetweenDrops));
    }
  }
  return longest;
}

float LHDB_WdtStone::ResetTopStoneUIPos(bool bMoveAnim, float fDelayTimeBase) {
  float longest = 0;
  for (int col = 0; col < m_iColNums; ++col) {
    const Ref<LHDB_Stone> stone = m_arrStoneTop[col];
    const Vec3 target = GetTopPosByIndex(col);
    if (!stone || !PrepareDrop(*stone, target, kNearItsTopPlace)) continue;
    longest = std::max(longest, Drop(*stone, target, bMoveAnim, fDelayTimeBase));
  }
  return longest;
}

float LHDB_WdtStone::Drop(LHDB_Stone& stone, Vec3 target, bool animated, float delay) {
  if (!animated) {
    stone.gameObject->SetLocalPosition(target);
    return 0;
  }
  // Up to 0.1 s of chance keeps the columns from moving in step. The float divisor matters, as
  // whole numbers would give 0 for nearly all draws.
  delay += Random::Range(0, 10) / 100.f;
  // The speed is constant: from the entry height of 700 to the bottom row at -196 it takes 896 /
  // 2000 = 0.448 s. Only the height counts, since a stone falls within its column.
  const float fall = (stone.gameObject->LocalPosition().y - target.y) / m_fDownSpeed;
  stone.m_actManager->Run(ActDelayTime(delay), ActMoveTo(fall, target, true),
                          ActCallBack({this, [this, &stone] { CallBackDropAnimEnd(*stone.gameObject); }}));
  return delay + fall;
}

void LHDB_WdtStone::CallBackDropAnimEnd(GameObject& sender) {
  // Many stones land almost together, so a landing within 0.07 s of the last sound stays silent.
  if (m_fDropSoundTime > 0) return;
  m_fDropSoundTime = kBetweenLandingSounds;
  LHDB_Sound::PlayEffect(LHDB_Sound::EFT_DROP);
}

float LHDB_WdtStone::CleanStoneAnim() {
  for (const Ref<LHDB_Stone>& stone : Stones(true)) {
    // Each stone is freed when its flight ends, though the grid still points to it. CleanStone
    // must empty the grid before new stones are taken, or one stone could stand in two places.
    stone->m_actManager->Run(ActParabolaMove(kThrowTime, kGravity, ThrowSpeed(), true),
                             ActCallBack({this, [this, stone] { ReleaseStone(stone); }}));
  }
  return kThrowTime;
}

Ref<LHDB_Stone> LHDB_WdtStone::GetNewStone(int iTypeID, int iRow, int iCol) {
  // The type must match, because a cached stone keeps the picture it was made with. If none is
  // free a new one is made, so the cache grows to the most stones of each type in use at once.
  const auto free = std::ranges::find_if(m_vcStoneCache, [&](const Ref<LHDB_Stone>& stone) {
    return stone->m_cState == LHDB_Stone::kFree && stone->m_typeID == iTypeID;
  });
  const Ref<LHDB_Stone> stone =
      free != m_vcStoneCache.end() ? *free : m_vcStoneCache.emplace_back(NewStone(iTypeID, m_iCurLevel));
  stone->m_cState = LHDB_Stone::kInUse;
  stone->m_iRow = iRow;
  stone->m_iCol = iCol;
  // The last use may have left the stone tinted or turned.
  stone->Sprite()->SetColor({});
  stone->gameObject->SetLocalEuler(Vec3(0));
  return stone;
}

Ref<LHDB_Stone> LHDB_WdtStone::NewStone(int iTypeID, int iCurLevel) {
  // Kill stones have a prefab for each level, such as "stone_kill_02_prefab"; the others share one
  // and get their picture from SetStoneType.
  const std::string key = iTypeID == STONE_KILL ? fmt::format("stone_kill_0{}_prefab", iCurLevel) : "stone_prefab";
  const Ref<LHDB_Stone> stone = AssetsUtil::Instantiate(key, gameObject)->Get<LHDB_Stone>();
  stone->SetStoneType(iTypeID, m_iCurLevel);
  stone->SetVisible(false);
  return stone;
}

void LHDB_WdtStone::ReleaseStone(const Ref<LHDB_Stone>& pStone) {
  if (!pStone) return;
  pStone->SetVisible(false);
  pStone->m_cState = LHDB_Stone::kFree;
}

// Destroys the stones in use as well as the free ones, so the grid must not need its stones any
// more.
void LHDB_WdtStone::DeleteStoneCache() {
  for (const Ref<LHDB_Stone>& stone : std::exchange(m_vcStoneCache, {})) stone->gameObject->Destroy();
}

void LHDB_WdtStone::ResetStoneBg() {
  // All 36 backgrounds are made once and kept; a 4 x 4 board shows the first 16. They are placed
  // anew for each level because an index changes its cell: 4 is the start of the second row on
  // level 1, but the end of the first on level 2.
  for (int i = 0; i < kMostCells; ++i) {
    Ref<UISprite>& cell = m_pStoneBg[i];
    if (!cell) cell = AssetsUtil::Instantiate("stone_bg_prefab", gameObject)->Get<UISprite>();
    cell->SetVisible(i < CellCount());
    if (i < CellCount()) cell->gameObject->SetLocalPosition(GetPosByIndex(i));
  }
  RemoveAllHighStoneBg();
}

void LHDB_WdtStone::ShowHighStoneBg(int iRow, int iCol, bool bHigh) {
  // A place outside the grid gives the index -1, for which at() throws.
  Ref<UISprite>& light = m_pStoneBgHigh.at(GetIndexByRowCol(iRow, iCol));
  if (!light && !bHigh) return;
  if (!light) light = AssetsUtil::Instantiate("stone_bg_light_prefab", gameObject)->Get<UISprite>();
  light->SetVisible(bHigh);
  light->gameObject->SetLocalPosition(GetPosByRowCol(iRow, iCol));
}

void LHDB_WdtStone::RemoveAllHighStoneBg() {
  for (const Ref<UISprite>& light : m_pStoneBgHigh) {
    if (light) light->SetVisible(false);
  }
}

Vec3 LHDB_WdtStone::GetPosByRowCol(int iRow, int iCol) const {
  return {m_fPosXBegin + m_sizeGrid.x * iCol, m_fPosYBegin + m_sizeGrid.y * iRow, 0};
}

Vec3 LHDB_WdtStone::GetPosByIndex(int iIndex) const {
  int row = 0;
  int col = 0;
  GetRowColByIndex(iIndex, row, col);
  return GetPosByRowCol(row, col);
}

// The row passed here is of no account, as x depends on the column alone. The height is the same
// on each level.
Vec3 LHDB_WdtStone::GetTopPosByIndex(int iIndex) const { return {GetPosByRowCol(0, iIndex).x, m_fPosYTop, 0}; }

// Rows are counted from the bottom: with five columns, index 7 is row 1, column 2. The column
// count is 0 until the rules are set.
void LHDB_WdtStone::GetRowColByIndex(int iIndex, int& iRow, int& iCol) const {
  iRow = Divide(iIndex, m_iColNums);
  iCol = Remainder(iIndex, m_iColNums);
}
