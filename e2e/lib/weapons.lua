-- weapons.of(NAME, PASSWORD, ROOM): throws and fires what that account has, in a room of that type, and looks at each.
local steps = require "steps"
local room = require "room"

local weapons = { NUKE = 368, LIGHTNING_GUN = 1301, LASER_GUN = 1302, WINGS = 616, WARHEADS = { { 606, 6 }, { 607, 7 }, { 608, 8 }, { 605, 9 } } }
local SLOWEST_WARHEAD = 608

function weapons.of(name, password, roomType)
  local gunner = {}

  local function held(prop) return server.ledger(name).props[prop] or 0 end
  local function picture(what) steps.picture(what .. "_" .. roomType) end

  local function pressFolded(slot)
    drive.press "nuclear_spr"
    drive.wait(0.6)
    room.pressSlot(slot)
  end

  local function confirm()
    drive.wait(0.6)
    if drive.shows "ZQ_AlertPanel" then drive.press "ZQ_AlertPanel/alert_confirm_btn" end
  end

  local function awaitLanding(prop, what, flight)
    drive.wait(0.35)
    picture(what .. "_thrown")
    drive.wait(flight - 0.1)
    local blasts = ZQ_GameContain.Instance().m_supportContain.m_supportContain
    assert(blasts:Child(blasts:ChildCount() - 1):ActiveSelf(), "no blast shows: " .. prop)
    picture(what .. "_blast")
    drive.await(function() return not GDUtil.GamePlayerNode().m_bSupport end)
    assert(held(prop) == 0 and GDUtil.GamePlayerNode():GetPropNum(prop) == 0, "the prop wasn't used up: " .. prop)
    drive.wait(4)
    room.settle(name)
  end

  -- From the login panel, with that gun on.
  function gunner.enterWith(gun)
    steps.backToLogin()
    room.arm(name, gun)
    steps.login(name, password)
    steps.enter_room(roomType)
    drive.wait(6)
  end

  function gunner.throwWarhead(warhead, target)
    local prop, slot = table.unpack(warhead)
    local mainId = drive.await(function() return server.spawn(name, target) end, 60)
    local function fish() return ZQ_FishContain.m_instance:GetFishByMainIDAndType(mainId, target) end
    drive.await(function() return fish() and fish():CanBeLocked() end, 20)
    local gold = server.ledger(name).gold
    pressFolded(slot)
    drive.wait(1.2)
    picture "warhead_choice"
    local at = ZQ_GameContain.Instance().m_fishCamera:WorldToScreenPoint(fish():GetRootNode():Position())
    drive.pointer(at.x, 720 - at.y, true)
    drive.pointer(at.x, 720 - at.y, false)
    assert(not drive.shows "count_time_spr", "the tap chose no fish")
    awaitLanding(prop, "warhead_" .. prop, prop == SLOWEST_WARHEAD and 1.9 or 1.2)
    assert(server.ledger(name).gold >= gold + 0.9 * ZQ_PropManage.GetPropDes(prop).iExchangeRatio, "the warhead paid too little")
  end

  function gunner.throwNuke()
    pressFolded(room.NUKE)
    drive.wait(2.2)
    picture "nuke_aimed"
    drive.pointer(700, 380, true)
    drive.pointer(700, 380, false)
    awaitLanding(weapons.NUKE, "nuke", 1.4)
  end

  local function sweep(what)
    for i = 1, 8 do
      drive.pointer(300 + 90 * i, 300, true)
      drive.wait(1)
      picture(what .. "_" .. i % 2)
    end
    drive.pointer(640, 360, false)
    room.settle(name)
  end

  -- The lightning or the laser.
  function gunner.fireSkill(slot, what)
    room.pressSlot(slot)
    confirm()
    drive.await(function() return GDUtil.GamePlayerNode():GetShotSpecialType() > 0 end)
    sweep(what)
    drive.await(function() return GDUtil.GamePlayerNode():GetShotSpecialType() == 0 end, 30)
  end

  function gunner.unleashStorm()
    local gold = server.ledger(name).gold
    room.pressSlot(room.STORM)
    drive.wait(2.5)
    picture "storm"
    assert(drive.text "part0/Num" == "1")
    drive.wait(13)
    assert(server.ledger(name).gold > gold, "the storm paid nothing")
    room.settle(name)
  end

  -- What the locked gun of a high VIP hits swims at half its speed.
  function gunner.slowFish()
    room.useCard(room.LOCK)
    drive.pointer(640, 300, true)
    local statuses = GDUtil.GameTableItem().m_fishSpeStatusData
    drive.await(function()
      for _, fish in ipairs(statuses.m_lisLogicFishs) do
        if statuses:GetSpeed(fish.iMainID, fish.iSubID) == 0.5 then return true end
      end
    end, 15)
    picture "slowed"
    drive.pointer(640, 360, false)
    room.settle(name)
  end

  -- Fury and the split gun, both at once.
  function gunner.fireInFury()
    for _, slot in ipairs { room.FURY, room.SPLIT } do
      room.pressSlot(slot)
      confirm()
    end
    drive.await(function() return GDUtil.GamePlayerNode():bUsingAllSkill() end)
    sweep "fury"
    drive.await(function() return not GDUtil.GamePlayerNode():bUsingSkill() end, 40)
  end

  return gunner
end

return weapons
