#pragma once

class GameObject;
class Object;

// For a row or a card that is no panel: fills each of its public `Ref<UI…>` fields with the first component of exactly
// that class on an object of the field's name, on or below `root` and active or not.
void BindWidgets(Object& holder, GameObject& root);
