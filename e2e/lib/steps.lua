-- The presses that most scripts begin with. `guest`, `register` and `login` each lead from the start-up, or from
-- anywhere on the login screen, to a lobby that takes input.

local steps = {}

steps.PICTURE_CODE = "2468"
steps.REAL_NAME, steps.ID_NUMBER = "张三", "11010519491231002X"

local PATIENCE = 60

-- New accounts are ready for any room. A script that wants the tutorial sets this back.
Settings.Set("start_with_tutorial", "0")

-- Writes "name.png" into the folder that the variable PICTURES names, if it names one. Without a name it does nothing.
function steps.picture(name)
  local folder = os.getenv "PICTURES"
  if folder and name then drive.picture(("%s/%s.png"):format(folder, name)) end
end

-- What a label shows, without the commas between its digits.
function steps.number(name) return tonumber((drive.text(name):gsub(",", ""))) end

-- Waits for the login screen, and agrees to the terms if it asks.
function steps.toLoginScreen()
  drive.await(function() return drive.shows("guest_btn") end, PATIENCE)
  drive.wait(0.1)
  if drive.shows("agree_btn") then drive.press("agree_btn") end
end

function steps.awaitLobby()
  drive.await(function() return drive.scene() == "ZQ_Lobby" end, PATIENCE)
  drive.wait(0.1)
  drive.await(function() return not drive.shows("ZQ_LoadingRoot") end, PATIENCE)
  drive.wait(1) -- the lobby gives input back half a second later
  drive.await(function() -- the left column may still be sliding in
    local column = drive.find "ZQ_LbLeftMenuPanel/left_part"
    return column and not column:GetComponent("PositionTween"):Enabled()
  end)
end

-- The message boxes, each with the label that holds its text: the one of the game and the login's own.
local ALERTS = { ZQ_AlertPanel = "messageContent", ZQ_LoginTipPanel = "alert_content_lab" }

-- Waits until an alert shows that holds `part`, if given. Gives its text, and the name of its panel.
function steps.awaitAlert(part, seconds)
  local text, panel
  local function says()
    text = nil
    for name, label in pairs(ALERTS) do
      if drive.shows(name .. "/" .. label) then text, panel = drive.text(name .. "/" .. label), name end
    end
    return text and (not part or text:find(part, 1, true))
  end
  local said, failure = pcall(drive.await, says, seconds)
  if not said then error(("the alert says %q, not %q: %s"):format(text, part, failure), 2) end
  drive.wait(0.5)
  return text, panel
end

-- Then confirms it, too.
function steps.dismissAlert(part, seconds)
  local text, panel = steps.awaitAlert(part, seconds)
  drive.press(panel .. "/alert_confirm_btn")
  drive.wait(0.6)
  return text
end

local SECONDS_OF_COINS = 5

-- Confirms the award that pops up, and waits so long; without `seconds`, until its coins have landed.
function steps.takeAward(picture, seconds)
  drive.await(function() return drive.shows "ZQ_NewGetAwardPanel" end, 20)
  drive.wait(0.8)
  steps.picture(picture)
  drive.press "ZQ_NewGetAwardPanel/confirm_btn"
  drive.wait(seconds or SECONDS_OF_COINS)
end

-- These two only send the form.
function steps.sendRegistration(name, password, code)
  Settings.Set("picture_code", steps.PICTURE_CODE)
  if not drive.shows("ZQ_RegisterSpecialPanel") then drive.press("register_btn") end
  drive.await(function() return drive.shows("verification_code") end)
  drive.type("account_input", name)
  drive.type("password1_input", password)
  drive.type("password2_input", password)
  drive.type("name_input", steps.REAL_NAME)
  drive.type("idnumber_input", steps.ID_NUMBER)
  drive.type("verification_code_input", code or steps.PICTURE_CODE)
  drive.press("ZQ_RegisterSpecialPanel/alert_confirm_btn")
end

function steps.sendLogin(name, password)
  if not drive.shows("ZQ_AccountLoginPanel") then drive.press("password_btn") end
  drive.type("user_input", name)
  drive.type("password_input", password)
  drive.press("submit_btn")
end

function steps.guest()
  steps.toLoginScreen()
  drive.press("guest_btn")
  steps.awaitLobby()
end

-- A name has 6 to 14 letters and digits, a password 6 to 16; each needs both kinds.
function steps.register(name, password)
  steps.toLoginScreen()
  steps.sendRegistration(name, password)
  steps.awaitLobby()
end

function steps.login(name, password)
  steps.toLoginScreen()
  steps.sendLogin(name, password)
  steps.awaitLobby()
end

-- Scrolls the classic chooser to the tile of that room type, and gives the tile.
function steps.classic_tile(roomType)
  if drive.shows("ZQ_LbStartPanel_H5") then
    drive.press("ZQ_LbStartPanel_H5/room_1")
    drive.wait(0.6)
  end
  local chooser = ZQ_LbMainMediator.Instance():ChooseScenePanel()
  local tile
  for i, shown in ipairs(chooser.m_arrShowRoomType) do
    if shown == roomType then tile = chooser.m_listShowSceneInfo[i].ObjSceneInfo end
  end
  assert(tile, "the chooser has no tile for room " .. roomType)
  chooser.showViewScrollView:MoveRelative { -chooser.gameObject:PointToLocal(tile:Position()).x, 0, 0 }
  chooser.showViewScrollView:RestrictWithinBounds(true)
  return tile
end

-- `leftBehind` is any object of the scene that is being left.
function steps.awaitSeat(roomType, leftBehind)
  drive.await(function() return not IsAlive(leftBehind) end, PATIENCE)
  drive.wait(0.1)
  drive.await(function() return ZQ_GlobalData.canChangeScence == 1 end, PATIENCE)
  assert(ZQ_GlobalData.m_serverRoomType == roomType, "the way has led to room " .. ZQ_GlobalData.m_serverRoomType)
end

-- From the lobby, by the presses that a player would make; it returns when the player has a seat. A room that has no
-- tile on the classic chooser has a file in entrances/, named after its type, which returns a function that makes them.
function steps.enter_room(roomType)
  local lobby = ZQ_LbMainMediator.Instance():PlayMainPanel()
  local found, entrance = pcall(require, "entrances." .. roomType)
  assert(found or entrance:find "not found", entrance)
  if found then entrance() else drive.press(steps.classic_tile(roomType).name) end
  steps.awaitSeat(roomType, lobby)
end

-- Presses a button of the room's menu. An open one is folded and opened again, lest it fold by itself under the press.
function steps.menu(button)
  local menu = ZQ_UIMediator.Instance():OptionPanel()
  repeat
    drive.press("arrowControl")
    drive.wait(0.3)
  until menu.m_bExtend
  drive.press(button)
end

-- From a room to another, by the menu's list of rooms.
function steps.switch_room(roomType)
  steps.menu("switch_btn")
  local list = drive.find("ZQ_RoomSwitchPanel")
  steps.picture("room_list")
  drive.press(ZQ_GlobalData.IsSuperRoom(roomType) and "button_chaoji" or ZQ_GlobalData.IsEnergyRoom(roomType) and "button_mofa" or "button_jingdian")
  drive.press("grid/room_" .. roomType)
  drive.wait(0.5)
  if drive.shows("ZQ_AlertPanel/alert_cancel_btn") then drive.press("ZQ_AlertPanel/alert_cancel_btn") end -- to leave a bonus time early
  steps.awaitSeat(roomType, list)
end

-- Closes the first-charge pack and the shop, which a room opens for a player who has run out of gold.
function steps.decline_offers()
  for _, button in ipairs { "ZQ_LuaFirstChargePanel/dialog/close_btn", "ZQ_ShopPanel/root/Close_Btn" } do
    drive.wait(1)
    if drive.shows(button) then drive.press(button) end
  end
  drive.wait(0.5)
end

-- Of the returns from a game, the day's second opens the tasks over the lobby.
local function awaitReturn()
  steps.awaitLobby()
  if not drive.shows("ZQ_LbTaskPanel") then return end
  drive.press("lb_fuliCenterPanel/dialog/close_btn")
  drive.wait(0.5)
end

-- By the menu and its alert, to a lobby that takes input.
function steps.leave_room()
  steps.menu("leave_btn")
  drive.wait(0.5)
  local offersToStay = drive.text("alert_cancel_btn/cancel_lab") == "立即离开" -- when a gift is due, or soon
  drive.press(offersToStay and "ZQ_AlertPanel/alert_cancel_btn" or "ZQ_AlertPanel/alert_confirm_btn")
  awaitReturn()
end

-- The small games by their code: the tile, the scene, a widget that can be seen once the game is up, and the presses
-- that leave it.
local GAMES = {
  FishPet = { tile = "szgBtn", scene = "ZQ_Fish_Pet", up = "return_btn", exit = { "return_btn", "ZQ_AlertPanel/alert_confirm_btn" } },
  KXDDZ = { tile = "kxddzBtn", scene = "KXDDZ", up = "exit_btn", exit = { "exit_btn", "KXDDZ_GameTipsPanel1_prefab/okBtn" } },
  DZPK = { tile = "dzpkBtn", scene = "DZPK", up = "BtnSet1", exit = { "BtnSet", "MenuObj/BtnQuit", "AskObj/BtnConfirm" } },
  LHDB = { tile = "lhdbBtn", scene = "LHDB", up = "btn_quit", exit = { "btn_quit", "btn_ok" } },
}

-- From the lobby as a login or a game leaves it, to the tiles of the small games.
function steps.open_small_games()
  if drive.shows("ZQ_LbSmallGamesPanel") then return end
  if drive.shows("ZQ_LbChooseScenePanel") then
    drive.press("ZQ_LbChooseScenePanel/return_btn")
    drive.wait(1)
  end
  drive.press("ZQ_LbStartPanel_H5/room_5")
  drive.wait(0.5)
end

-- `name` is "FishPet", "KXDDZ", "DZPK" or "LHDB".
function steps.enter_game(name)
  local game = assert(GAMES[name], "there is no such small game")
  steps.open_small_games()
  drive.press(game.tile)
  drive.await(function() return drive.scene() == game.scene and drive.shows(game.up) end, PATIENCE)
  drive.wait(1.5) -- a loading screen may still lie over it
end

-- By the game's own buttons, to a lobby that takes input.
function steps.leave_game()
  for _, button in ipairs(assert(GAMES[GlobalData.m_strLoadingSmallGame], "no small game was entered").exit) do
    drive.await(function() return drive.shows(button) end)
    drive.wait(0.6)
    drive.press(button)
  end
  awaitReturn()
end

-- As the alerts that end a session do.
function steps.backToLogin()
  ZQ_AlertPanel.BackToLogin()
  drive.await(function() return drive.scene() == "ZQ_Login" end)
  steps.toLoginScreen()
end

-- Loses the links in a room, and comes into the lobby again.
function steps.cutOff()
  server.cut()
  steps.dismissAlert(nil, 30)
  drive.await(function() return drive.scene() == "ZQ_Login" end)
  steps.guest()
end

return steps
