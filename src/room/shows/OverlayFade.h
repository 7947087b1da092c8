#pragma once

class GameObject;

// Fades everything that a show's overlay draws in or out, and in the end switches it off.
void FadeOverlay(GameObject& overlay, bool shown);
