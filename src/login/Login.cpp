/*
 * Chooses at the start scene between the testers' panel and the login scene. A command line of
 * more than two words skips the panel; without one, a release run quits and other runs show the
 * panel, whose button leads to the same login scene.
 */
#include "login/Login.h"

#include "app/CenterServerManage.h"
#include "app/QualityManager.h"
#include "app/util/GlobalMethod.h"
#include "engine/content/Content.h"
#include "engine/content/Template.h"
#include "engine/core/Strings.h"
#include "engine/host/Application.h"
#include "engine/host/Preferences.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"
#include "platform/PlatformAPI.h"

namespace {

const std::string kTestUserKey = "ZQ_Test_User_ID";
constexpr double kRestartDelay = 0.2;

void LoadNextScene() { Scene::Load("ZQ_Login"); }

}  // namespace

void Login::Start() {
  QualityManager::InitQuality();
  GlobalMethod::SetResolution();
  const std::string commandLine = PlatformAPI::ReadCmdline();
  // Only the number of words counts: "a b c" gives three and goes on, "a b" gives two and stays
  // with the panel.
  const size_t words = str::Split(commandLine, ' ').size();
  Log::Info("cmdline:{} words", words);  // a launcher's words may hold a token
  words > 2 ? LoadNextScene() : ShowStartPanel();
}

void Login::ShowStartPanel() {
  if (CenterServerManage::m_iRunType == CenterServerManage::kReleaseRun) return Application::Quit();
  m_loginGo = Instantiate(Content::LoadResource<Template>(m_loginPath));
  m_loginGo->SetActive(true);
  userId = m_loginGo->FindDeep("userId")->Get<UILabel>();
  start_btn = m_loginGo->FindDeep("starButton")->Get<UIButton>();
  if (Preferences::HasKey(kTestUserKey)) userId->SetText(Preferences::GetInt(kTestUserKey));
  start_btn->onClick.Add(&LoadNextScene);
  Later({m_loginGo, &GameObject::Restart}, kRestartDelay);
}

void Login::OnDestroy() {
  // There is no panel if the command line skipped it or a release run quit.
  if (m_loginGo) m_loginGo->Destroy();
}
