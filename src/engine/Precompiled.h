#pragma once

// What nearly every file includes. A change to any of these rebuilds everything.

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <atomic>
#include <chrono>
#include <cmath>
#include <deque>
#include <filesystem>
#include <functional>
#include <list>
#include <map>
#include <memory>
#include <mutex>
#include <numeric>
#include <optional>
#include <queue>
#include <random>
#include <ranges>
#include <set>
#include <span>
#include <string>
#include <unordered_map>
#include <unordered_set>
#include <vector>

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "engine/core/Value.h"
#include "engine/motion/Curve.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Component.h"
#include "engine/scene/GameObject.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
