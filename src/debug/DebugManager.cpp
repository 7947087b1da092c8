/*
 * Gathers log lines while the window is enabled and lays them out anew in each frame in which it
 * shows. `OnLine` appends to `logs`; `Show` then places the window, sets the toggles and has
 * `ShowLines` write the lines that pass `IsShown` through a `Column`. The flags and `windowRect`
 * are the lasting state, which the widgets change through their callbacks and which a reopened
 * view is drawn from.
 */
#include "debug/DebugManager.h"

#include "engine/content/Template.h"
#include "engine/widgets/UIEventListener.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIRoot.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIToggle.h"

namespace {

// Pairs the name of a toggle in the view with its flag. `OpenView` uses it to carry clicks into
// the flags, `Show` to carry the flags back, so a new filter needs its entry here and a widget of
// that name.
constexpr std::pair<const char*, bool DebugManager::*> kToggles[] = {
    {"Collapse", &DebugManager::collapse},           {"LogNormal", &DebugManager::logEnable},
    {"LogWarning", &DebugManager::warningEnable},    {"LogError", &DebugManager::errorEnable},
    {"ErrorStack", &DebugManager::errorStackEnable},
};

// Whatever is neither a plain line nor a warning counts as a failure, and so follows `errorEnable`
// and is red.
bool IsFailure(LogType type) { return type != LogType::Log && type != LogType::Warning; }

Color ColorOf(LogType type) {
  return IsFailure(type) ? DebugCanvas::kRed : type == LogType::Warning ? DebugCanvas::kYellow : Color();
}

// Writes labels from the top down, and reuses those that the list has. Its first one is the pattern for more.
class Column {
 public:
  explicit Column(GameObject& list) : list_(list) {}

  void Write(const std::string& text, Color color) {
    // The list must have at least one child from the start, since child 0 is what gets cloned. Its
    // old text does no harm, as text and colour are set below.
    const Ref<GameObject> row = count_ < list_.ChildCount() ? list_.Child(count_) : Clone(*list_.Child(0), &list_);
    const Ref<UILabel> label = row->Get<UILabel>();
    label->SetText(text);
    label->SetColor(color);
    row->SetLocalPosition({0, -height_, 0});
    row->SetActive(true);
    // Read after `SetText`, as the height depends on the text. After rows of 20 and 40 units the
    // third stands at y = -60.
    height_ += label->Height();
    ++count_;
  }

  void HideTheRest() {
    // Rows are kept for later frames: if five were written before and two now, rows 2 to 4 are
    // switched off.
    for (int i = count_; i < list_.ChildCount(); ++i) list_.Child(i)->SetActive(false);
  }

 private:
  GameObject& list_;
  int count_ = 0;
  float height_ = 0;
};

}  // namespace

void DebugManager::OnEnable() { Log::Written().AddOnce({this, &DebugManager::OnLine}); }

void DebugManager::OnDisable() {
  // Lines logged from here on are missed, while those in `logs` stay for the next opening.
  Log::Written().Remove({this, &DebugManager::OnLine});
  DebugOverlay::OnDisable();
}

void DebugManager::OnLine(Log::Level level, const std::string& text) {
  logs.push_back(LogLine::From(level, text));
  if (restrictLogCount && std::ssize(logs) > maxLogs) logs.erase(logs.begin(), logs.end() - std::max(maxLogs, 0));
}

bool DebugManager::IsShown(size_t index) const {
  const LogLine& line = logs[index];
  // Compares the message alone, and with the direct neighbour in `logs`, shown or not: A, A, B, A
  // becomes A, B, A.
  if (collapse && index > 0 && line.message == logs[index - 1].message) return false;
  return IsFailure(line.type) ? errorEnable : line.type == LogType::Warning ? warningEnable : logEnable;
}

Ref<GameObject> DebugManager::OpenView() {
  const Ref<GameObject> view = DebugCanvas::Open("LogConsole");
  view->Find<UILabel>("title")->SetText(windowTitle);
  view->Find<UIButton>("Clear")->onClick.Set({this, [this] { logs.clear(); }});
  for (const auto& entry : kToggles) {
    const Ref<UIToggle> toggle = view->Find<UIToggle>(entry.first);
    toggle->onChange.Set({this, [this, toggle, flag = entry.second] { this->*flag = toggle->GetValue(); }});
  }
  const Ref<UIWidget> titleBar = view->Find<UIWidget>("titleBar");
  // The rectangle's width of 10000 stands for "as wide as there is room", since the smaller width
  // wins.
  titleBar->SetSize(std::min<int>(titleBarRect.width, titleBar->Width()), titleBarRect.height);
  UIEventListener::Get(*titleBar->gameObject).onDrag.Set({this, &DebugManager::DragWindow});
  return view;
}

void DebugManager::DragWindow(GameObject& titleBar, Vec2 pixels) {
  windowRect.x += pixels.x;
  // The drag counts y upwards and the rectangle downwards: a drag of (60, -60) takes the corner
  // from (20, 20) to (80, 80).
  windowRect.y -= pixels.y;
}

void DebugManager::Show(GameObject& view) {
  // Turns the rectangle into an offset from the middle of the screen, with y upwards and in UI
  // units. On a 1280 x 720 screen the initial window has its middle at (640, 360), hence the
  // offset 0; with the corner at (80, 80) it is (60, -60) pixels.
  const Vec2 middle(windowRect.x + windowRect.width / 2, windowRect.y + windowRect.height / 2);
  view.SetLocalPosition(Vec3((middle - Screen::Size() / 2.f) * Vec2(1, -1) * UIRoot::UnitsPerPixel(), 0));
  for (const auto& [name, flag] : kToggles) view.Find<UIToggle>(name)->SetValue(this->*flag);
  scrollPosition = view.Find("window/list")->LocalPosition();
  ShowLines(*view.Find("window/list/lines"));
}

void DebugManager::ShowLines(GameObject& list) {
  Column column(list);
  for (size_t i = 0; i < logs.size(); ++i) {
    if (!IsShown(i)) continue;
    const LogLine line = logs[i];  // a copy, since laying out text may log
    column.Write(line.message, ColorOf(line.type));
    if (errorStackEnable && IsFailure(line.type) && !line.stackTrace.empty()) {
      column.Write(line.stackTrace, DebugCanvas::kBlue);
    }
  }
  column.HideTheRest();
}
