/*
 * Builds a room by hand in its constructor: configuration, then the session's models, then a
 * camera, and last the driver and the fish container that hang on it. After that the owner
 * advances it frame by frame.
 */
#pragma once

#include "data/config/ConfigManager.h"
#include "data/global/RoomTypes.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Clock.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Frame.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/schedule/FishTrackUtil.h"

// The least of a flat room that fish can swim in: its models, cameras, pools and an empty container. There is no
// server, and nothing takes a logic step by itself.
class FishStage {
 public:
  static constexpr double kStepSeconds = 0.05;
  // A frame lasts 0.05 / 3 seconds, about 16.7 ms, so three of them make up one logic step.
  static constexpr int kFramesPerStep = 3;

  ConfigManager config;
  Ref<ZQ_GameTableItem> table;
  Ref<ZQ_GamePlayerNode> me;
  Ref<Camera> camera;
  Ref<ZQ_GameContain> driver;
  std::shared_ptr<ZQ_FishContain> container;

  FishStage() {
    config.OnCreate({});
    config.LoadConfig();
    GDUtil::init<ZQ_GamePlayerNode, ZQ_GameTableItem, ZQ_GameGlobalParam>(false);
    table = GDUtil::GameTableItem();
    me = GDUtil::GamePlayerNode();
    me->m_iDisplayPos = 0;
    ZQ_GlobalData::m_serverRoomType = GDUtil::GameGlobalParam()->m_iRoomType = ROOM_CHUJI;
    FishTrackUtil::LoadTrackData(ROOM_CHUJI);

    const Ref<GameObject> eye = GameObject::Create("FishMainCamera");
    eye->tag = "MainCamera";
    // Turned by 90 degrees about x, the camera looks along the y axis, which makes x and z the
    // plane the fish move in.
    eye->SetEuler({90, 0, 0});
    camera = eye->Add<Camera>();
    camera->orthographic = camera->clears = true;
    camera->backgroundColor = Color::Rgb(0x0b4f7a);
    camera->farClipPlane = 10'000;

    driver = &ZQ_GameContain::OfMainCamera();
    driver->m_mainCamera = driver->m_fishCamera = driver->m_gunCamera = camera;
    container = std::make_shared<ZQ_FishContain>();
    container->Init();
    // The driver gets a bare pointer; `container` is what keeps the object alive.
    driver->m_fishContain = container.get();
  }

  GameObject& Layer() const { return *container->m_lisFishContains.at(1); }

  void RunFrame() const {
    // The driver is updated by hand before each simulated frame.
    driver->OnUpdate();
    Frame::RunSimulated(kStepSeconds / kFramesPerStep);
  }
};
