/*
 * Switches a fish between its looks by handing the work to one handler per state. Init must come
 * first, since it builds the context that the handlers share; until then a switch is only logged
 * as an error, and enabling or disabling does nothing. Shadows follow the component's enabling and
 * disabling, and may also go with a fade-out.
 */
#include "room/fish/render/FishRenderer.h"

#include "engine/core/Log.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/GameObject.h"
#include "room/fish/render/FishRenderStateHandlers.h"

namespace {

// The names stand in the order of the enum, so a new state needs its name at the same place. 3
// gives "Hit", and a number outside the list, such as 7, gives "7".
std::string NameOf(FishRendererStates state) {
  constexpr const char* kNames[] = {"Normal", "FadeIn", "FadeOut", "Hit", "Freeze"};
  const int number = static_cast<int>(state);
  return number >= 0 && number < std::ssize(kNames) ? kNames[number] : std::to_string(number);
}

}  // namespace

SwitchingFishRenderer::SwitchingFishRenderer() {
  using enum FishRendererStates;
  _renderStateHandlerDic[Normal] = std::make_unique<FishRenderStateHandler_Normal>();
  _renderStateHandlerDic[FadeIn] = std::make_unique<FishRenderStateHandler_FadeIn>();
  _renderStateHandlerDic[FadeOut] = std::make_unique<FishRenderStateHandler_FadeOut>();
  _renderStateHandlerDic[Hit] = std::make_unique<FishRenderStateHandler_Hit>();
  _renderStateHandlerDic[Freeze] = std::make_unique<FishRenderStateHandler_Freeze>();
}

// Defined here because the header only forward-declares the handler and the context, and
// unique_ptr needs the full types to delete them.
SwitchingFishRenderer::~SwitchingFishRenderer() = default;

void SwitchingFishRenderer::Init(IFishEntity& fish) {
  _stateContext = std::make_unique<FishRenderStateContext>(fish, *this);
  for (const auto& [state, handler] : _renderStateHandlerDic) handler->Init(*_stateContext);
  // An inactive model gets no shadows yet; OnEnable adds them, as the context exists by then.
  if (!gameObject->ActiveSelf()) return;
  for (const Ref<Renderer>& part : _stateContext->FishRenderers()) {
    if (part->gameObject->tag != "FishPartIgnoreProjector") FishRenderStateContext::AddShadow(*part);
  }
}

void SwitchingFishRenderer::SetRenderState(FishRendererStates state) {
  const auto next = _renderStateHandlerDic.find(state);
  if (next == _renderStateHandlerDic.end()) {
    return Log::Error("Fish Renderer Error => Fish state:{},this state handler is null", NameOf(state));
  }
  try {
    if (!_stateContext) throw std::logic_error("the renderer has no fish");
    // Asked before anything is undone, so a refusal leaves the present look and state as they
    // were.
    if (!next->second->Condition(*_stateContext)) return;
    // The old look goes first, so that the new handler doesn't start from values the old one has
    // altered.
    _renderStateHandlerDic.at(_currentState)->RestoreState(*_stateContext);
    next->second->ChangeState(*_stateContext);
    _currentState = state;
    if (state == FishRendererStates::FadeOut && !KeepsShadowWhileFading()) _stateContext->RemoveShadows();
  } catch (const std::exception& failure) {
    Log::Exception("FishRenderer Error => Fish state:" + NameOf(state), failure);
  }
}

void SwitchingFishRenderer::OnEnable() {
  if (_stateContext) _stateContext->AddShadows();
}

void SwitchingFishRenderer::OnDisable() {
  if (_stateContext) _stateContext->RemoveShadows();
}

void SwitchingFishRenderer::OnDestroy() {
  // The handlers go first, while the context still exists.
  for (const auto& [state, handler] : _renderStateHandlerDic) handler->OnDestroy(_stateContext.get());
  if (_stateContext) _stateContext->OnDestroy();
  _stateContext = nullptr;
}
