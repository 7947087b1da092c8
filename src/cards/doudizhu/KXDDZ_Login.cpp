/*
 * Takes a typed user ID into the game scene; text that doesn't parse as an integer leaves
 * everything as it was.
 */
#include "cards/doudizhu/KXDDZ_Login.h"

#include "cards/doudizhu/KXDDZMain.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/controls/UIInput.h"

void KXDDZ_Login::OnClick(GameObject& pressed) {
  const std::optional<int> userId = str::TryParse<int>(user_input->GetValue());
  if (!pressed.Is(start_btn) || !userId) return;
  KXDDZMain::m_iSimulationUserId = *userId;
  Scene::Load("KXDDZ");
}
