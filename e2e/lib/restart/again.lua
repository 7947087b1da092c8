local steps = require "steps"

drive.await(function() return drive.shows("login_btn") end, 60)
assert(not drive.shows("ZQ_PrivacyPanel"), "the terms were asked for again")
assert(drive.text("account_lab") == "diver01")
drive.press("login_btn")
steps.awaitLobby()
assert(server.ledger(ZQ_GlobalData.m_iUserId).gold == 4321)

assert(io.open(os.getenv("SECRETS"), "a")):write("\n", ZQ_GlobalData.m_szUserToken):close()
assert(drive.errors() == 0)
