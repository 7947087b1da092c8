#include "engine/draw/Drawable.h"

namespace {

// Disabling leaves a gap, so that it costs no search; the gaps are closed when someone looks, or when they abound.
std::vector<Drawable*>& Slots() {
  static auto& slots = *new std::vector<Drawable*>;
  return slots;
}
size_t gaps = 0;

}  // namespace

void Drawable::OnEnable() {
  if (gaps > Slots().size() / 2) CloseGaps();
  slot_ = Slots().size();
  Slots().push_back(this);
}

void Drawable::OnDisable() {
  if (static_cast<size_t>(slot_) >= Slots().size() || Slots()[slot_] != this) return;
  Slots()[std::exchange(slot_, -1)] = nullptr;
  ++gaps;
}

const std::vector<Drawable*>& Drawable::All() {
  if (gaps > 0) CloseGaps();
  return Slots();
}

void Drawable::CloseGaps() {
  std::erase(Slots(), nullptr);
  gaps = 0;
  int slot = 0;
  for (Drawable* drawable : Slots()) drawable->slot_ = slot++;
}
