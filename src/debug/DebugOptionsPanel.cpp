/*
 * Builds the options window by cloning pattern objects, one row for each category and one cell for
 * each entry. The clones are named after the category or the entry's `member`, and these names are
 * the keys by which `BuildRows` and `ShowReading` find them again. After `Awake`, texts change
 * when `DebugOptions` announces one.
 */
#include "debug/DebugOptionsPanel.h"

#include "debug/DebugCanvas.h"
#include "debug/DebugOptions.h"
#include "engine/content/Template.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"

namespace {

Ref<GameObject> AddCopy(GameObject& pattern, GameObject& parent, const std::string& name, const std::string& text) {
  const Ref<GameObject> copy = Clone(pattern, &parent);
  copy->name = name;
  copy->GetBelow<UILabel>(Search::All)->SetText(text);
  return copy;
}

}  // namespace

void DebugOptionsPanel::Init() {
  if (!instance_) instance_ = DebugCanvas::Open("DebugOptionsPanel");
}

void DebugOptionsPanel::Awake() {
  BuildRows();
  handle->onClick.Set({this, &DebugOptionsPanel::Toggle});
  close->onClick.Set({this, &DebugOptionsPanel::Toggle});
  DebugOptions::Current().PanelPropertyChanged.Add({this, &DebugOptionsPanel::ShowReading});
}

void DebugOptionsPanel::Toggle() { window->SetActive(!window->ActiveSelf()); }

void DebugOptionsPanel::BuildRows() {
  for (const DebugOptions::Entry& entry : DebugOptions::Current().Entries()) {
    // The first entry of a category creates its row, and later ones join it even if they don't
    // follow directly.
    if (!rows->Find(entry.category)) AddCopy(*row, *rows, entry.category, entry.category);
    const Ref<GameObject> cells = rows->Find(entry.category)->Find("cells");
    const Ref<GameObject> cell = AddCopy(entry.run ? *action : *reading, *cells, entry.member, entry.displayName);
    // The cell must already hang below `rows` here, since `ShowReading` searches for it there.
    entry.run ? cell->Get<UIButton>()->onClick.Set(entry.run) : ShowReading(entry.member);
  }
}

void DebugOptionsPanel::ShowReading(const std::string& member) {
  for (const DebugOptions::Entry& entry : DebugOptions::Current().Entries()) {
    // A name without a reading changes nothing.
    if (entry.read && entry.member == member) {
      rows->FindDeep(member)->GetBelow<UILabel>(Search::All)->SetText(entry.displayName + entry.read());
    }
  }
}
