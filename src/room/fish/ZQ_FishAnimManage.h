#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

class ZQ_FishAnimData;
class ZQ_FishBase;

// The vertices that a frame list writes. They are kept for those who read them, and not drawn.
class MeshFilter : public Component {
 public:
  std::vector<Vec3> vertices;
};

// What a fish with a clip player or an animator is playing.
struct ZQ_FishAnimation : Object {
  Ref<ZQ_FishBase> m_fishBase;
  std::string m_curAnimName;
  bool m_bStop = false;
  float m_fSpeed = 1;
};

// Where a fish that has neither stands in its frame lists.
struct ZQ_FishAnimInfo : Object {
  Ref<ZQ_FishBase> m_fishBase;
  int m_iUpdateCount = 0;
  std::string m_curAnimName;
  std::string m_nextAnimName;
  int m_curAnimNameIndex = 0;
  int m_curAnimIndex = 0;    // the frame
  int m_curAnimInteral = 1;  // steps for a frame
  bool m_bStop = false;
  Ref<MeshFilter> m_mesh;
  std::vector<int> m_lisAnimInteral;  // the same for each clip of the type
};

// Plays the clips of every `ZQ_FishBase` in the room, be it by a clip player, an animator or lists of baked frames.
class ZQ_FishAnimManage : public Component {
 public:
  static inline std::map<int, std::shared_ptr<ZQ_FishAnimData>> m_dicFishAnimData;  // frame lists by fish type

  std::vector<std::shared_ptr<ZQ_FishAnimInfo>> m_lisFishAnimInfo;
  std::vector<std::shared_ptr<ZQ_FishAnimInfo>> m_lisIdleFishAnimInfo;
  std::vector<std::shared_ptr<ZQ_FishAnimation>> m_lisFishAnimation;
  std::vector<std::shared_ptr<ZQ_FishAnimation>> m_lisIdleFishAnimation;
  int64_t m_iLastTime = 0;
  int m_frameTime = 34;  // milliseconds of a frame list's step

  void Init();

  void Register(ZQ_FishBase& fishBase);
  void RegisterAnim(ZQ_FishBase& fishBase);
  void RegisterCacheAnim(ZQ_FishBase& fishBase);
  void Clear(ZQ_FishBase& fishBase);
  void ClearAnim(ZQ_FishBase& fishBase);
  void ClearAnimCache(ZQ_FishBase& fishBase);

  // A clip that the fish's player lacks changes nothing.
  void Play(ZQ_FishBase& fishBase, const std::string& animName, const std::string& nextAnimName = "");
  // With `bInit`, a frame list also forgets where it stood.
  void Stop(ZQ_FishBase& fishBase, bool bInit);
  // Holds for every later clip too.
  void ChangeSpeed(ZQ_FishBase& fishBase, float speed);
  void ChangeSpeed(ZQ_FishBase& fishBase, const std::string& animName, float speed);

  // Seconds at speed 1. A `ZQ_ModelFish` answers its `DEAD_TIME` for every clip.
  float GetAnimTime(ZQ_FishBase& fishBase, const std::string& animName);
  // A clip player answers whether it plays any clip at all.
  bool isPlay(ZQ_FishBase& fishBase, const std::string& clipName);
  float GetSpeed(ZQ_FishBase& fishBase);
  std::string GetCurAnimName(ZQ_FishBase& fishBase);
  bool GetBStop(ZQ_FishBase& fishBase);
  // The first record of a fish with its main and sub id.
  Ref<ZQ_FishAnimation> GetFishAnimation(ZQ_FishBase& fishBase);
  Ref<ZQ_FishAnimInfo> GetFishAnimInfo(ZQ_FishBase& fishBase);

  // One step of every frame list.
  void UpdateAnim();

 private:
  void Update() override;
  void PlayClip(ZQ_FishBase& fish, const std::string& name, const std::string& next);
  void PlayFrames(ZQ_FishBase& fish, const std::string& name, const std::string& next);
};
