#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class Container;
class ICameraManager;

// Stands beside the camera of a skill: while that is on, the game's own cameras leave it the picture.
class SkillCameraController : public Component
{
public:
	void Construct(ICameraManager& cameras) { _cameras = &cameras; }
	void WhenEnabled() override;
	void WhenDisabled() override;

	DESCRIBED(SkillCameraController)

private:
	ICameraManager* _cameras = nullptr;
};

} // namespace rooftop
