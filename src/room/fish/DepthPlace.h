#pragma once

class Camera;
class ZQ_FishBase;

// Moves the fish along the camera's view, to the depth of its kind. For those that no track places.
void PlaceAtDepth(ZQ_FishBase& fish, Camera* camera);
// The same by the camera of flat rooms. Those on the lowest and the highest layer stay where they are.
void PlaceAtDepthInFlatRoom(ZQ_FishBase& fish);
