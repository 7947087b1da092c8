local steps = require "steps"

drive.await(function() return drive.shows("login_btn") end, 60)
assert(not drive.shows("ZQ_PrivacyPanel"), "the terms were asked for again")
assert(drive.text("account_lab") == "diver01")
drive.press("login_btn")
steps.awaitLobby()
local gold = assert(io.open(os.getenv("GOLD"))):read("n")
assert(server.ledger("diver01").gold == gold and steps.number("money_num_lab") == gold, "the gold has changed")

assert(io.open(os.getenv("SECRETS"), "a")):write("\n", ZQ_GlobalData.m_szUserToken):close()
