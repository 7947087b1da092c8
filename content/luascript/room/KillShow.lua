-- Presents the kill of a special fish whose class leaves that to a script: with the template "<fish type>_GamePlay".
local KillShow = class "KillShow"

-- `notice` has the members cPos, iTotalBet and iShotBet of a kill's notice. `onEnd` is called when it has been paid.
function KillShow.Play(fishType, mainId, notice, onEnd)
  local key = fishType .. "_GamePlay_prefab"
  local object = ZQ_GameContain.Instance():GameObjectPool():Get(key, nil) or AssetsUtil.Instantiate(key)
  object:SetActive(true)
  local fish = FishEntityData()
  fish.FishID, fish.MainID = fishType, mainId
  local show = object:GetComponent("LuaFishGameplayCtrl"):LuaTable()
  show:Prepare(fish)
  show:StartGameplayProcess({ notice = notice }, onEnd)
end

function KillShow:StartUIProcess(kill) KillShow.Play(kill.fishType, kill.notice.iMainID, kill.notice) end

return KillShow
