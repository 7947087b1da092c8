-- Opens the friends' side of the aquarium's drawer. The panel hides its tabs, and fetches the friends only when it slides
-- in on their tab; the list of visitors needs them on either.
local FP_FriendTabs = class "FP_FriendTabs"

function FP_FriendTabs:Start()
  local drawer = self.gameObject:GetComponent "ZQ_FPRankingListPanel"
  for _, tab in ipairs { drawer.friend_btn, drawer.charm_btn, drawer.tourist_btn } do tab:SetVisible(true) end

  -- Beside a notch the closed drawer rests further in, where only its handle is to be seen.
  local function showInside(show)
    for _, part in ipairs { "bg01_spr", "rank_show" } do self.gameObject:Find(part):SetActive(show) end
  end
  showInside(false)
  local asked = false -- since it slid in
  drawer.tweenPosition.finished:Add(function()
    showInside(drawer.m_bExtend)
    asked = asked and drawer.m_bExtend
  end)
  drawer:registerMouseClick(function()
    if not drawer.m_bExtend then return end
    showInside(true)
    if not asked and #drawer.m_listShowFriendInfo == 0 then drawer:GetFriendList() end
    asked = true
  end)
end

return FP_FriendTabs
