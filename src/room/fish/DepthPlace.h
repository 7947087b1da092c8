#pragma once

class ZQ_FishBase;

// Moves the fish along the view of the camera that shows it, to the depth of its kind. For those that no track places.
void PlaceAtDepth(ZQ_FishBase& fish);
// The same, but not in rooms with depth, nor for fish on the lowest and the highest layer.
void PlaceAtDepthInFlatRoom(ZQ_FishBase& fish);
