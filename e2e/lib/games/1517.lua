-- The thunder god's board. Either side will do; without a press one is picked after ten seconds.
return { panel = "ZQ_ThorPanel", play = function() pcall(drive.press, math.random(2) == 1 and "blueBtn" or "redBtn") end }
