/*
 * Selects None when enabled and Game when disabled, whatever type was current before.
 */
#include "game/camera/flow/SkillCameraController.h"

#include "base/container/Container.h"
#include "game/camera/ICameraManager.h"

namespace rooftop {

DESCRIBE_DERIVED(SkillCameraController, Component)

void SkillCameraController::WhenEnabled() { _cameras->SetCamera(CameraType::None); }
void SkillCameraController::WhenDisabled() { _cameras->SetCamera(CameraType::Game); }

} // namespace rooftop
