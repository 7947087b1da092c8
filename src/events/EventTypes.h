/*
 * Carries what the game's code and its scripts tell each other, one struct for each kind of news.
 * A listener is found by the short name of the struct, so renaming one cuts off whoever subscribed
 * under the old text. Plain structs are filled by field name and sent by value, and fields left
 * out keep their defaults. Those built on IGameEvent can also travel as a shared pointer to that
 * base and still arrive under their own name.
 */
#pragma once

#include <cstdint>
#include <string>
#include <utility>

#include "engine/core/Value.h"
#include "events/IGameEvent.h"

// Declared by name only, since the records below hold no more than a Ref to them.
class Camera;
class GameObject;

// Names the fish whose timeline raised an event, in the texts that the timeline's markers carry. Each kind spells its
// constructor out, since markers and scripts can't see an inherited one.
struct TimeLineFishEvent : IGameEvent {
  using Id = const std::string&;

  // Scripts see these spellings. TimeLineFishCustomEvent writes mainId and subId instead, so the
  // two shapes can't be read by the same field names.
  std::string fishType;
  std::string mainid;
  std::string subid;

  // In each initialiser the outer name is the field and the inner one the parameter of the same
  // name. With this constructor there is no default one, so all three texts must be given.
  TimeLineFishEvent(std::string fishType, std::string mainid, std::string subid)
      : fishType(std::move(fishType)), mainid(std::move(mainid)), subid(std::move(subid)) {}
};

// The payloads of the game's events. A type's name is the event's name, to the scripts too.
namespace EventTypes {

// Has to match the struct of that name letter by letter: a listener added under this text meets a
// payload dispatched by type only while both yield the same name.
inline constexpr const char* C2CTimeLineFishPerformLoop = "TimeLineFishPerformLoopEvent";

// The lobby.
struct C2C_HideLobbyBtn {};
// Has no fields because the type alone is the message.
struct C2C_ShowLobbyBtn {};
struct S2C_HandleAuthenRes {};
struct S2C_Socket_Link_Success {};

// The seats of a room.
struct S2C_UserLoginSuccess {};
struct S2C_PlayerLeave {
  int PlayerPos = 0;
};
struct C2C_PlayerMaxBetChange {
  int PlayerPos = 0;
  int PlayerMaxBet = 0;
};
struct OnGunBetLevelUpEvent {
  int iCurBet = 0;
  int iNextBet = 0;
};
struct OnHBRStatusEndEvent {
  int iPos = 0;
};

// Fish and their banners.
struct CreateFishEvent {
  // CreateFishEvent{.FishID = 7} leaves the other two at 0, so a listener can't tell a 0 that was
  // set from one left out.
  int FishID = 0;
  int FishMainID = 0;
  int FishSubID = 0;
};
struct OnFishDeadEvent {
  int iPos = 0;
  int iFishType = 0;
  // Gold and bet take 64 bits, since an int ends at 2,147,483,647.
  int64_t iFishGold = 0;
  int64_t iShotBet = 0;
};
struct SpeciaFishEvent {
  bool isAppear = false;
  int fishType = 0;
};
struct ShowFishUIPanelEvent {
  int fishType = 0;
  int uiType = 0;
  float delayHide = 0;
  std::string panelName;
};
struct OnSpicalFishUIPanelShow {
  int fishType = 0;
  std::string panelName;
};
struct OnFishComingPanelShow {
  int FishID = 0;
};
struct BlockUIPopUpEvent {
  bool isBlock = false;
};

// Performances on a timeline.
struct PhysicsSettingEvent {
  bool flag = false;
};
struct CaiShenSaBiEvent {};
struct TimeLineVideoEvent {
  int flag = 0;
};
struct OnTimeLineJumpEvent {
  std::string jumpClipName;
  // A Value, so the field itself doesn't fix the kind of its content; a reader has to check it.
  Value sender;
};
struct TimeLineShakeBombToExplodeEvent : TimeLineFishEvent {
  TimeLineShakeBombToExplodeEvent(Id type, Id main, Id sub) : TimeLineFishEvent(type, main, sub) {}
};
struct TimeLineFishGoldBoomEvent : TimeLineFishEvent {
  TimeLineFishGoldBoomEvent(Id type, Id main, Id sub) : TimeLineFishEvent(type, main, sub) {}
};
struct TimeLineFishPerformLoopEvent : TimeLineFishEvent {
  TimeLineFishPerformLoopEvent(Id type, Id main, Id sub) : TimeLineFishEvent(type, main, sub) {}
};
struct TimeLineFishPerformStartEvent : TimeLineFishEvent {
  TimeLineFishPerformStartEvent(Id type, Id main, Id sub) : TimeLineFishEvent(type, main, sub) {}
};
struct TimeLineFishPerformEndEvent : TimeLineFishEvent {
  TimeLineFishPerformEndEvent(Id type, Id main, Id sub) : TimeLineFishEvent(type, main, sub) {}
};
struct TimeLineFishLastPerformEvent : TimeLineFishEvent {
  TimeLineFishLastPerformEvent(Id type, Id main, Id sub) : TimeLineFishEvent(type, main, sub) {}
};
struct TimeLineFishLastPerformStartEvent : TimeLineFishEvent {
  TimeLineFishLastPerformStartEvent(Id type, Id main, Id sub) : TimeLineFishEvent(type, main, sub) {}
};
struct TimeLineFishCameraShakeStartEvent : TimeLineFishEvent {
  TimeLineFishCameraShakeStartEvent(Id type, Id main, Id sub) : TimeLineFishEvent(type, main, sub) {}
};
struct TimeLineFishCameraShakeEndEvent : TimeLineFishEvent {
  TimeLineFishCameraShakeEndEvent(Id type, Id main, Id sub) : TimeLineFishEvent(type, main, sub) {}
};
// Stands beside TimeLineFishEvent, not below it, so code that takes that base doesn't accept this
// one.
struct TimeLineFishCustomEvent : IGameEvent {
  std::string fishType;
  std::string mainId;
  std::string subId;
  std::string content;

  TimeLineFishCustomEvent(std::string fishType, std::string mainId, std::string subId, std::string content)
      : fishType(std::move(fishType)),
        mainId(std::move(mainId)),
        subId(std::move(subId)),
        content(std::move(content)) {}
};
// The virtual destructor it inherits keeps it from being an aggregate, so it is made empty and its
// fields are set afterwards.
struct TimeLineFishCameraShakeSynEvent : IGameEvent {
  Ref<GameObject> go;
  bool flag = false;
};
struct FishCameraChangeEvent : IGameEvent {
  Ref<Camera> obj;
  int depth = 0;
  bool add = false;
};

}  // namespace EventTypes

namespace ModuleEventDefine {

// EventUtils::GetEventTypeByName doesn't find it: it lies outside EventTypes and isn't an
// IGameEvent.
struct OnModuleDownloadOver {
  bool IsSuccess = false;
};

}  // namespace ModuleEventDefine
