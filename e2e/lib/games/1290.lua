-- The robot's bombs. Either wire will do, as often as they can be cut.
return { panel = "ZQ_BombDisposalPanelNew", play = function() pcall(drive.press, math.random(2) == 1 and "btn_red" or "btn_blue") end }
