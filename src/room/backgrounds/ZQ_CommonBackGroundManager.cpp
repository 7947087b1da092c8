/*
 * Loads a room's numbered backgrounds and shows the next one in each change, while a wave rolls
 * across the view. `Init` fills the list, `FirstBG` chooses where to begin, and each later change
 * moves one on.
 */
#include "room/backgrounds/ZQ_CommonBackGroundManager.h"

#include "assets/AssetsUtil.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"

void ZQ_CommonBackGroundManager::Init() {
  REPLACEABLE(this);
  ZQ_BaseBackGroundManager::Init();
  // The list's length is the next number, so loading stops at the first gap: with 0, 1 and 3
  // present, 3 is never loaded.
  const auto nextKey = [&] {
    return fmt::format("bg_{}_{}_prefab", GDUtil::GameGlobalParam()->m_iRoomType, _bgList.size());
  };
  m_bgContain->SetActive(false);  // or each background would begin its tune as it loads
  while (AssetsUtil::ContainsKey(nextKey())) {
    const Ref<GameObject> background = Load(nextKey(), m_bgContain);
    AutoScale(*background);
    background->SetActive(false);
    _bgList.push_back(background);
  }
  m_bgContain->SetActive(true);
}

void ZQ_CommonBackGroundManager::FirstBG() {
  REPLACEABLE(this);
  if (_bgList.empty()) return;
  // Tollgate 7 with 3 backgrounds starts at 1, and `ChangeBg` leaves the index at 2.
  _currentBgIndex = GDUtil::GameTableItem()->m_iTollGateId % _bgList.size();
  ChangeBg();
}

void ZQ_CommonBackGroundManager::ChangeBg() {
  REPLACEABLE(this);
  if (_bgList.empty()) return;
  for (const Ref<GameObject>& background : _bgList) background->SetActive(false);
  // The index grows without wrapping; the remainder picks the background.
  _bgList[_currentBgIndex++ % _bgList.size()]->SetActive(true);
}

void ZQ_CommonBackGroundManager::ReadyChangeTollGate() {
  REPLACEABLE(this);
  if (!BeginChange()) return;
  _hadSet = false;
  StartWave(_changeEffect);
}

void ZQ_CommonBackGroundManager::HandleWave() {
  REPLACEABLE(this);
  if (m_iUpdateCount >= CHANGE_TOLLGATE_END_TIME) return _changeEffect->SetActive(false);
  // First true at step 7, when the wave is already moving. It stays true afterwards, so `setPos`
  // must guard itself.
  if (m_iUpdateCount > DELAY_CHANGE_BG) setPos();
  RollWave(*_changeEffect);
}

void ZQ_CommonBackGroundManager::setPos() {
  REPLACEABLE(this);
  if (!std::exchange(_hadSet, true)) ChangeBg();
}
