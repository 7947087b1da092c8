/*
 * Holds the buffs of one fish, drives them and tells listeners of them. Add takes a started buff
 * from BuffSystem, while removal and expiry go through End, which hands it back there. Until
 * OnFishResetInfo has made the context, Add does nothing, so the list stays empty.
 */
#include "room/fish/entity/FishBuffUpdater.h"

#include <algorithm>

#include "room/fish/IFishEntity.h"

void DefaultFishBuffUpdater::OnFishResetInfo(IFishEntity& fish, const FishGeneralInfo&) {
  if (!_buffContext) _buffContext = std::make_unique<FishBuffContext>(&fish);
}

void DefaultFishBuffUpdater::OnDestroy() {
  _buffs.clear();
  _onBuffAdded.Clear();
  _onBuffRemoved.Clear();
}

void DefaultFishBuffUpdater::Add(BuffKind kind) {
  if (!_buffContext) return;
  const std::shared_ptr<IBuffLogic> buff = BuffSystem::GetInstance().GetBuff(kind, *_buffContext);
  if (!buff) return;
  _onBuffAdded(*buff);
  // Searched after GetBuff and the listeners, as both can change the list: starting a FreezeBuff
  // removes a HitBuff, whose id is 0 too and would make the freeze look like a duplicate.
  const auto same = std::ranges::find(_buffs, buff->GetTypeID(), &IBuffLogic::GetTypeID);
  if (same == _buffs.end()) return _buffs.push_back(buff);
  (*same)->OnBuffRefresh(*_buffContext);
  BuffSystem::GetInstance().KeepIdle(buff);
}

void DefaultFishBuffUpdater::Remove(BuffKind kind) {
  const auto found = std::ranges::find_if(_buffs, [&](const auto& buff) { return kind.Covers(*buff); });
  if (found == _buffs.end()) return;
  const std::shared_ptr<IBuffLogic> buff = *found;
  End(buff);
  _onBuffRemoved(*buff);
}

// Takes the front until the list is empty, so a buff that a listener adds meanwhile goes too.
void DefaultFishBuffUpdater::RemoveAllBuff() {
  while (!_buffs.empty()) {
    const std::shared_ptr<IBuffLogic> buff = _buffs.front();
    End(buff);
    _onBuffRemoved(*buff);
  }
}

bool DefaultFishBuffUpdater::Contains(BuffKind kind) const {
  return std::ranges::any_of(_buffs, [&](const auto& buff) { return kind.Covers(*buff); });
}

// Runs by index because BuffUpdate can erase from the list. After End the next buff has moved to
// i, so i stays.
void DefaultFishBuffUpdater::OnMonoUpdate() {
  for (size_t i = 0; i < _buffs.size();) {
    const std::shared_ptr<IBuffLogic> buff = _buffs[i];
    buff->BuffUpdate(*_buffContext);
    if (buff->GetDuration() > 0) {
      ++i;
    } else {
      End(buff);
    }
  }
}

void DefaultFishBuffUpdater::End(std::shared_ptr<IBuffLogic> buff) {
  // Erasing first means that a buff no longer in the list isn't returned twice.
  if (std::erase(_buffs, buff)) BuffSystem::GetInstance().ReturnBuff(buff, *_buffContext);
}
