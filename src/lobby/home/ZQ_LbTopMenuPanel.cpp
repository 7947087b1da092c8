/*
 * Runs the home screen's settings strip and sends presses on the top bar to their panels and web
 * pages. Start finds the widgets once; Init decides which entries are visible, lays them out and
 * binds the scripts, so Start has to come first. Update closes an open strip when something
 * outside it is touched, while OnClick handles the entries themselves. Pages opened from here
 * report back through HandleWebClose, which reads what was noted before the page opened.
 */
#include "lobby/home/ZQ_LbTopMenuPanel.h"

#include "app/CenterServerManage.h"
#include "app/ModuleManager.h"
#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_CustomServiceProfiles.h"
#include "engine/host/WebRequest.h"
#include "engine/input/Input.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UIWindow.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/account/ZQ_LbLumioPanel.h"
#include "lobby/account/ZQ_LbUploadLogPanel.h"
#include "lobby/account/binding/AccountBinding.h"
#include "lobby/account/binding/ZQ_Perfectdata1Panel.h"
#include "lobby/account/safety/AgreementTips.h"
#include "lobby/account/safety/ZQ_LbProtocolPanel.h"
#include "lobby/account/safety/ZQ_LbSecureCenterPanel.h"
#include "lobby/home/ZQ_LbNoticePanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "lobby/scene/ZQ_LobbyMain.h"
#include "login/ZQ_LoginIdentity.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/InventoryKinds.h"
#include "requests/PersonalUrl.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "script/lobby/LobbyScripts.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/dialogs/ZQ_SoundsettingsPanel.h"
#include "ui/effects/SZUIRenderQueueToWidget.h"
#include "ui/kit/PanelSounds.h"
#include "ui/widgets/HeightTween.h"

using namespace lobby;

namespace {

constexpr int kEntrySize = 65;
constexpr int kFrameMargins = 30;

bool OffersExchange() { return ZQ_GlobalData::isOpenExchangeFunc != 2; }

}  // namespace

void ZQ_LbTopMenuPanel::Start() {
  REPLACEABLE(this);
  // A repeated Start must stop here: the anchor below is moved relative to where it stands, so a
  // second run would shift it again.
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  FindStripEntries();
  m_tweenTopPart = gameObject->Find<PositionTween>("top_part");
  extra_activity_group = gameObject->Find("top_part/extra_activity_group");
  extra_gift_group = gameObject->Find("top_part/extra_gift_group");
  setupAnchor = gameObject->Find("top_part/setupAnchor");
  setupAnchor->SetLocalPosition(setupAnchor->LocalPosition() + Vec3(ZQ_GlobalData::GetMoveDis(1400, 100), 0, 0));
  m_setupTweeens = setup_bg_spr->gameObject->GetAllBelow<WidgetTween>(Search::All);
  m_tweenPosNotice = notice_lab->gameObject->Get<PositionTween>();
  setNoticePos(true);
  _backgroundLoadModuleID =
      ModuleManager::GetInstance().LoadModule({kActivityModule}, std::make_shared<DefaultLoadModuleNotice>(), -1);
}

void ZQ_LbTopMenuPanel::FindStripEntries() {
  const GameObject& strip = *setup_bg_spr->gameObject;
  music_btn = strip.Find<UIButton>("music_go/music_btn");
  musicOpen = music_btn->gameObject->Find("musicOpen");
  yszc_btn = strip.Find<UIButton>("yszc_go/yszc_btn");
  upload_btn = strip.Find<UIButton>("upload_go/upload_btn");
  custom_service_btn = strip.Find<UIButton>("custom_service_go/custom_service_btn");
  changePassword_go = strip.Find("changePassword_go");
  changePassword_btn = changePassword_go->Find<UIButton>("changePassword_btn");
  feedback_btn = strip.Find<UIButton>("feedback_go/feedback_btn");
  exchange_btn = strip.Find<UIButton>("exchange_go/exchange_btn");
  exit_btn = strip.Find<UIButton>("exit_go/exit_btn");
}

void ZQ_LbTopMenuPanel::Init() {
  REPLACEABLE(this);
  // Comes before the mark is set: if the notices were already fetched and are empty, this call
  // clears m_bNewNotice, which is read two lines below.
  InitNoticeBar();
  ShowStrip(false);
  notice_mark_spr->SetVisible(Player().m_bNewNotice);
  custom_service_btn->SetVisible(ZQ_GlobalData::isCustomerServiceShow != 0);
  feedback_btn->SetVisible(ZQ_GlobalData::isFeedBackShow != 0);
  // A publisher that handles the login itself takes the password entry away, whatever
  // isChangePwdBtnShow says.
  const bool publisherHasPassword = ZQ_GlobalData::isPublishSdkAdAgent() && ZQ_GlobalData::m_iPublishSdkLogin == 1;
  changePassword_btn->SetVisible(!publisherHasPassword && ZQ_GlobalData::isChangePwdBtnShow != 0);
  setup_bg_spr2->gameObject->Get<HeightTween>()->to = kEntrySize;
  exchange_btn->SetVisible(OffersExchange());
  // Needs the visibility set above, since hidden entries get no slot. On the first Init the
  // scripts are not bound yet, so BindLuaScript repeats the layout once they are; on a later Init
  // it returns early and this call is the only one.
  AdjustPostion();
  BindLuaScript();
}

void ZQ_LbTopMenuPanel::AdjustPostion() {
  REPLACEABLE(this);
  extra_gift_group->SetLocalPosition({395, 305, 0});
  extra_activity_group->SetLocalPosition({683, 364, 0});
  // The exit entry marks the origin. It is first in the list and so, when visible, is put back on
  // the same x and y, which keeps the strip from drifting when this runs again.
  const Vec3 first = setUpBtnVecPos[0] = exit_btn->gameObject->Parent()->LocalPosition();

  setupBtns = {exit_btn, changePassword_btn, custom_service_btn, feedback_btn, music_btn, exchange_btn};
  const bool showsPrivacy = ZQ_GlobalData::ifShowPrivicy == 1;
  yszc_btn->gameObject->Parent()->SetActive(showsPrivacy);
  if (showsPrivacy) setupBtns.push_back(yszc_btn);
  setupBtns.push_back(upload_btn);

  // Counts only visible entries, so a hidden one leaves no gap. With three visible they stand at
  // first.x, first.x - 65 and first.x - 130, and the frame becomes 3 * 65 + 30 = 225 wide.
  int placed = 0;
  for (const Ref<UIButton>& entry : setupBtns) {
    if (!entry->gameObject->ActiveSelf()) continue;
    // The parent is moved, not the button, because each button sits in a holder of its own.
    entry->gameObject->Parent()->SetLocalPosition({first.x - kEntrySize * placed++, first.y, 0});
  }
  setup_bg_spr2->SetWidth(kEntrySize * placed + kFrameMargins);
  // Runs last, so that the scripts adjust the finished layout and are not overwritten by it.
  Guarded("AdjustTopBtnsPostion", [&] { script_.adjustButtons(luaTable); });
}

void ZQ_LbTopMenuPanel::ShowStrip(bool show) {
  setup_bg_spr->SetVisible(show);
  setup_bg_sprChild->SetVisible(show);
  LetEscapePress(*setup_btn->gameObject, show);
}

void ZQ_LbTopMenuPanel::CloseStrip() {
  ShowStrip(false);
  PlaySound("setup_close");
}

void ZQ_LbTopMenuPanel::ToggleStrip() {
  if (setup_bg_spr->gameObject->ActiveSelf()) return CloseStrip();
  // Taken from the button at each opening, because FixedUpdate can move the button in between.
  setup_bg_spr->gameObject->SetLocalPosition(setup_btn->gameObject->LocalPosition() + Vec3(-59, 10, 0));
  ShowStrip(true);
  for (const Ref<WidgetTween>& tween : m_setupTweeens) tween->Replay();
  RefreshSetUp();
  // With the direct call above, a script that replaces RefreshSetUp is called three times for each
  // opening.
  for (const double delay : {0.2, 0.5}) Later(&ZQ_LbTopMenuPanel::RefreshSetUp, delay);
  PlaySound("setup_show");
}

// Widgets are drawn afresh in every frame, so this is only a moment for scripts to hook into.
void ZQ_LbTopMenuPanel::RefreshSetUp() { REPLACEABLE(this); }

void ZQ_LbTopMenuPanel::Update() {
  REPLACEABLE(this);
  // This holds in every frame of a press, not just the first, so the code below can run many times
  // for one touch until the strip closes.
  if (!Input::PointerHeld() || !setup_bg_spr->gameObject->ActiveSelf()) return;
  const Ref<GameObject> touched = UIEventRouter::HitAt(Input::PointerPosition());
  if (!touched) return;
  const auto isTouched = [&](const Ref<UIButton>& button) { return touched->Is(button); };
  // The settings button counts as part of the strip: if holding it closed the strip here, the
  // click that follows would find it closed and open it again.
  const bool keepsStrip = isTouched(setup_btn) || std::ranges::any_of(setupBtns, isTouched);
  // The scripts hear of touches on entries too, and before the strip closes. Whether it stays open
  // was settled above, so nothing they change in setupBtns affects this touch.
  OnUpdateClick(*touched);
  if (!keepsStrip) CloseStrip();
}

void ZQ_LbTopMenuPanel::FixedUpdate() {
  REPLACEABLE(this);
  // Looked up by its full scene path until it turns up, as the scripts' panel may appear later
  // than this one. Until then the settings button stays where it is.
  if (!_topNextBtn)
    _topNextBtn = Scene::Find("ZQ_LobbyRootLi(Clone)/UICamera/CenterAnchor/ZQ_LbTopActPanel/root/NextPage");
  if (_topNextBtn) setup_btn->gameObject->SetPosition(_topNextBtn->Position() + _settingBtnOffset);
}

void ZQ_LbTopMenuPanel::ChangeView() {
  REPLACEABLE(this);
  const bool isHome = ToggleView();
  setNoticePos(isHome);
  setup_btn->SetVisible(isHome);
  exit_btn->SetVisible(isHome);
  // Asks OffersExchange again, so that coming back to the home view does not reveal an entry that
  // Init had hidden.
  exchange_btn->SetVisible(isHome && OffersExchange());
  m_tweenTopPart->Play(isHome);
}

// Matches the pressed object against the known buttons and ignores anything else. Update leaves
// the strip open when an entry is touched, so a branch that wants it closed has to call
// ShowStrip(false) itself, as those for the password and the exchange do.
void ZQ_LbTopMenuPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(BtnNotice)) {
    notice_mark_spr->SetVisible(false);
    Lobby().NoticePanel()->SetVisible(true, {});
  } else if (pressed.Is(setup_btn)) {
    ToggleStrip();
  } else if (pressed.Is(music_btn)) {
    ZQ_SoundsettingsPanel::GetInstance()->showPanel();
  } else if (pressed.Is(yszc_btn)) {
    Lobby().ProtocolPanel()->EnterScene();
  } else if (pressed.Is(upload_btn)) {
    Lobby().UploadLogPanel()->EnterScene();
  } else if (pressed.Is(custom_service_btn)) {
    OpenCustomerService();
  } else if (pressed.Is(exchange_btn)) {
    OpenExchange();
  } else if (pressed.Is(changePassword_btn)) {
    ShowStrip(false);
    changePwd(false);
  } else if (pressed.Is(feedback_btn)) {
    PlayButtonSound();
    // The nickname is free text and is escaped to stay a single parameter. It is joined with '&',
    // so the address from PersonalUrl must already carry a query.
    OpenUrlWithZQWebView(fmt::format("{}&nickName={}", PersonalUrl("/mobile/suggestion.html"),
                                     WebRequest::Escape(Player().m_szNickName)));
  } else if (pressed.Is(exit_btn)) {
    PlayButtonSound();
    Lobby().GetLobbyMain()->OnKeyDownEscape();
  }
}

void ZQ_LbTopMenuPanel::OpenCustomerService() {
  using Hours = ZQ_CustomServiceProfiles;
  // Outside working hours only the configured hours are shown and no page opens.
  if (!Hours::IsWorkTime()) {
    return ShowAlert(fmt::format("客服服务时间：\n凌晨{}-凌晨{}", Hours::m_szWorkdayStart, Hours::m_szWorkdayEnd));
  }
  OpenUrlWithZQWebView(ZQ_GlobalData::clientUrl + ZQ_LoginIdentity::GetLoginIdentity());
}

void ZQ_LbTopMenuPanel::OpenExchange() {
  constexpr int kLumioAgent = 506;
  ShowStrip(false);
  if (CenterServerManage::m_iAgentID != kLumioAgent) return ZQ_LbHttpMsgReq::SendBindCodeReq();
  Lobby().LumioPanel()->Display();
}

// Picks a panel by how far the account is set up: an unbound account gets the binding panel, one
// without a bound phone number the tip, and the rest the security center. needExit goes to
// ZQ_GlobalData, not to this panel's own bNeedExit, and is not stored for an unbound account.
void ZQ_LbTopMenuPanel::changePwd(bool needExit) {
  REPLACEABLE(this, needExit);
  if (!IsAccountBound()) return Lobby().Perfectdata1Panel()->Show();
  ZQ_GlobalData::bNeedExit = needExit;
  if (!ZQ_GlobalData::IsBind || ZQ_GlobalData::g_fillPhoneNum.empty()) {
    ZQ_LbUnBindTipPanel::GetInstance()->ShowPanel();
  } else {
    ZQ_LbSecureCenterPanel::GetInstance()->ShowPanel();
  }
}

void ZQ_LbTopMenuPanel::LuaShowActivityWeb() {
  REPLACEABLE(this);
  // Noted before the page opens, so that HandleWebClose can tell this page from the others.
  m_iGetPackageType = inventory::kOfThanksgiving;
  Player().hadGetItems = -1;
  OpenUrlWithZQWebView(PersonalUrl("/mobile/act/thanksgiving.html"));
}

void ZQ_LbTopMenuPanel::HandleWebClose(const std::string& content) {
  REPLACEABLE(this, content);
  ForgetPage();
  // Reading the type also resets it, so the items are requested once for this page and not again
  // when some other page closes.
  if (std::exchange(m_iGetPackageType, 0) == inventory::kOfThanksgiving) {
    ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kPropsAndMoney);
  }
  // Comes last, so that the request above is sent before the game exits.
  if (std::exchange(bNeedExit, false)) ZQ_AlertPanel::exitGameFun();
}

Ref<GameObject> ZQ_LbTopMenuPanel::AddBtnEffUnderWidget(GameObject& parent, UIWidget& target) {
  REPLACEABLE(this, parent, target);
  const Ref<GameObject> glow = AssetsUtil::Instantiate("eff_btn_glow_prefab", &parent);
  glow->SetLocalPosition(Vec3(0));
  const auto putUnder = [&](const char* part, int offset) {
    // Both parts are sorted relative to the target widget with negative offsets, "di" at -3 and
    // the particles at -2, which keeps their order to each other as well.
    const auto sorter = glow->Find(part)->Add<SZUIRenderQueueToWidget>();
    sorter->widget = &target;
    sorter->rendererQOffset = offset;
    return sorter;
  };
  putUnder("di", -3)->IsChangeShareMaterial = false;
  putUnder("Particle System", -2);
  return glow;
}
