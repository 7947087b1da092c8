-- The merge panel was made for skill books. This operator merges other props, each of which shows its own picture.
local MergePictures = class "MergePictures"

function MergePictures:OnEnable()
  ReplaceMethod(ZQ_PropManage, "getBookBaseSprite", function(id) return "prop_" .. id end)
end

return MergePictures
