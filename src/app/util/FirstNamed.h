#pragma once

#include <vector>

#include "engine/scene/Component.h"

struct FieldInfo;

// What a `Ref` field is to be bound to: the first component of exactly its class on an object of its name, or null.
Ref<Component> FirstNamed(const std::vector<Ref<Component>>& components, const FieldInfo& field);
