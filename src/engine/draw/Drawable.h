#pragma once

#include <optional>
#include <vector>

#include "engine/core/ListenerList.h"
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

class QuadBatch;

// Within one camera, the lower key is drawn first. Among equal keys the farther object is, and then the one that was
// enabled first.
struct SortKey {
  int order = 0;  // the sorting order of a renderer or a panel
  int panelDepth = 0;
  int opened = 0;      // among the windows of one depth, the last one that was opened is in front
  int panelPlace = 0;  // in the tree, so that panels of one depth don't mingle
  int depth = 0;       // a widget's
  int place = 0;       // a widget's in the tree
  int offset = 0;      // of an effect, against the widget that it stands by

  auto operator<=>(const SortKey&) const = default;
};

// Where something stands among the rest, and what it inherits from there.
struct DrawState {
  SortKey key;
  float alpha = 1;           // at 0 it isn't drawn
  std::optional<Rect> clip;  // in screen pixels
  bool byDistance = true;    // false keeps its z out of the order, as widgets do
};

// A component that every camera which sees its layer draws, while it is enabled.
class Drawable : public Component {
 public:
  virtual DrawState GetDrawState() const = 0;
  // The batch comes with the object's transform and the state's alpha and clip.
  virtual void Draw(QuadBatch& batch) = 0;

  // An override must call these.
  void OnEnable() override;
  void OnDisable() override;

  // Those that are enabled, oldest first.
  static const std::vector<Drawable*>& All();
  // Raised before a picture is drawn, for those that work out their states together.
  static Event<>& Preparing() {
    static Event<> preparing;
    return preparing;
  }

 private:
  static void CloseGaps();

  int slot_ = -1;
};

// Widgets and panels implement this, so that renderers can be drawn among them.
class DrawHost {
 public:
  virtual ~DrawHost() = default;
  // What a renderer that stands by it inherits.
  virtual DrawState GuestState() const = 0;
};
