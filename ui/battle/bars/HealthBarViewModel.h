#pragma once

#include "base/maths/Vector3.h"
#include "ui/core/ComponentViewModelBase.h"

namespace rooftop {

struct HealthBarConfiguration;
class Camera;
class SceneObject;

// The health bar of one enemy.
struct HealthBarViewModel : ComponentViewModelBase
{
	Property<float> Health;      // 0 to 1
	Property<float> ShieldViews; // points of its shield
	Property<bool> HasAttackToken;
	Property<bool> IsInvisible;
	Property<Ref<SceneObject>> HeadBone;
	Property<Vector3> HeadPosition;
	Property<std::shared_ptr<const HealthBarConfiguration>> Configuration;
	Property<std::shared_ptr<const HealthBarConfiguration>> ShieldConfiguration;
	Property<Ref<SceneObject>> PlayerTransform;
	NotifyCommand<Ref<Camera>> UpdatePosition; // for this frame
	NotifyCommand<Vector3, Ref<Camera>> Init;  // at once to this place of the world

	SHOWN_WITH(ComponentViewModelBase, Health, (ShieldViews, Shield), HasAttackToken, IsInvisible, HeadPosition,
		Configuration, ShieldConfiguration, UpdatePosition, Init, PlayerTransform)
};

} // namespace rooftop
