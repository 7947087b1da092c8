#pragma once

// What nearly every file includes. A change to any of these rebuilds everything.

#include <algorithm>
#include <array>
#include <atomic>
#include <chrono>
#include <cmath>
#include <deque>
#include <filesystem>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <set>
#include <span>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/core/Log.h"
#include "engine/core/Value.h"
#include "engine/scene/GameObject.h"
