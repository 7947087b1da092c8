-- Opens the friends' side of the aquarium's drawer. The panel hides its tabs, and fetches the friends only when it slides
-- in on their tab; the list of visitors needs them on either.
local FP_FriendTabs = class "FP_FriendTabs"

function FP_FriendTabs:Start()
  local drawer = self.gameObject:GetComponent "ZQ_FPRankingListPanel"
  for _, tab in ipairs { drawer.friend_btn, drawer.charm_btn, drawer.tourist_btn } do tab:SetVisible(true) end
  drawer:registerMouseClick(function()
    if drawer.m_bExtend and #drawer.m_listShowFriendInfo == 0 then drawer:GetFriendList() end
  end)
end

return FP_FriendTabs
