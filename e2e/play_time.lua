-- A child's account is limited to an hour a day, until an adult answers for it.

local steps = require "steps"

local NAME, PASSWORD = "sailor01", "secret1"
local CHILD, ADULT = "110105201901010024", steps.ID_NUMBER

local function press(name)
  drive.press(name)
  drive.wait(0.7)
end

steps.ID_NUMBER = CHILD
steps.toLoginScreen()
steps.sendRegistration(NAME, PASSWORD)
steps.awaitLobby()
steps.awaitAlert "1小时后您将被系统强制踢下线"
steps.picture "play_time_warning"
press "ZQ_AlertPanel/alert_confirm_btn"

-- Refused with the wrong old identity.
drive.type("old_name_input", steps.REAL_NAME)
drive.type("old_idnumber_input", ADULT)
drive.type("new_name_input", "李四")
drive.type("new_idnumber_input", ADULT)
press "ZQ_LbIdentityModifyPanel/confirm_btn"
steps.dismissAlert "旧身份信息不正确"
press "ZQ_LbIdentityModifyPanel/dialog/alert_cancel_btn"

-- The time that is played counts at the next login, but not for somebody else, and putting the clock back gains none.
drive.wait(700)
Clock.SetWallMs(Clock.WallMs() - 3600 * 1000)
drive.wait(800)
steps.backToLogin()
steps.ID_NUMBER = ADULT
steps.register("parent01", PASSWORD)
drive.wait(2400)
assert(not drive.shows "ZQ_AlertPanel", "an adult is limited by a child's minutes")
steps.backToLogin()
steps.login(NAME, PASSWORD)
assert(steps.dismissAlert "分钟后您将被系统强制踢下线":find "[34]%d分钟")
drive.type("old_name_input", steps.REAL_NAME)
drive.type("old_idnumber_input", CHILD)
drive.type("new_name_input", "李四")
drive.type("new_idnumber_input", ADULT)
steps.picture "identity_change"
press "ZQ_LbIdentityModifyPanel/confirm_btn"
steps.dismissAlert "恭喜您修改成功"

steps.backToLogin()
drive.press "login_btn"
steps.awaitLobby()
drive.wait(1)
assert(not drive.shows "ZQ_AlertPanel", "an adult is still limited")

-- Whoever tells only now that he is a child goes on without a limit, and has the whole hour at the next login.
steps.backToLogin()
steps.guest()
ZQ_LbAccountCertificationPanel.GetInstance():Display()
drive.wait(0.7)
drive.type("ZQ_LbAccountCertificationPanel/name_input", steps.REAL_NAME)
drive.type("ZQ_LbAccountCertificationPanel/id_input", CHILD)
press "ZQ_LbAccountCertificationPanel/btn_commit"
steps.dismissAlert "认证成功"
drive.wait(4800)
assert(not drive.shows "ZQ_AlertPanel", "an accepted number has begun a limit")
steps.backToLogin()
steps.guest()
steps.dismissAlert "1小时后您将被系统强制踢下线"
