-- Stages the hunt of the opera's whale. The server says how it stands, and a ZQ_KunOperaTask does what takes time.
local MUSIC, WEIGHT, SECONDS_TO_FADE = "bgm_wukongkun_task", 1, 2

local task

local function currentTask()
  if not IsAlive(task) then
    task = ZQ_GameContain.Instance().gameObject:AddComponent "ZQ_KunOperaTask"
    task.m_fishContain = ZQ_FishContain.m_instance
  end
  return task
end

local function begin(hunt)
  hunt.m_taskState = TASK_ST.ST_READY
  SoundManager.GetInstance():PlayMusic(MUSIC, WEIGHT)
end

-- The task asks for the music again, so a player who is only back from a lost connection gives up the first request.
local function takeUp(hunt)
  if hunt.m_taskState ~= TASK_ST.ST_NO then SoundManager.GetInstance():StopMusic(MUSIC) end
  hunt.m_taskState = TASK_ST.ST_SHOT_KUN_OPERA
  hunt.m_bWaitReover = true
end

local function finish(hunt)
  hunt.m_taskState = TASK_ST.ST_NO
  hunt.m_fNormalBgMusciDelay = SECONDS_TO_FADE
end

local function letEscape(hunt)
  local whale = ZQ_FishContain.m_instance:GetFishByTypeOne(ZQ_GlobalData.GET_CLIENT_FISH_TYPE(FishTypes.m_sc_iHDKunOpera))
  if whale and whale:CanBeLocked() then whale:Escap() end
  finish(hunt)
end

local STEPS = {
  [ZQ_GameUdpMsgType.KUN_OPERA_TYPE_START] = begin,
  [ZQ_GameUdpMsgType.KUN_OPERA_TYPE_RECOVE] = takeUp,
  [ZQ_GameUdpMsgType.KUN_OPERA_TYPE_BOSS_DIE] = finish,
  [ZQ_GameUdpMsgType.KUN_OPERA_TYPE_TIME_OVER] = letEscape,
}

-- `message` is a UdpKunOperaTaskNotice.
local function hear(message)
  local step = STEPS[message:byte(2)]
  if step then step(currentTask()) end
end

return { hears = { [ZQ_GameUdpMsgType.UDP_KUN_OPERA_NOTICE] = hear } }
