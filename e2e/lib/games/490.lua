-- The mech warrior. Its holds open by themselves.
return { panel = "ZQ_GunDamPanel", play = function() end }
