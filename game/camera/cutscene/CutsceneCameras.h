#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/LayerMask.h"

namespace rooftop {

class ICameraManager;
class IPlayerProvider;

// A cutscene's camera has the picture at once, without a glide.
class CutsceneCameraActivationHandler final : public Component
{
public:
	void Construct(const IPlayerProvider& player, ICameraManager& cameras);
	void WhenEnabled() override;

	DESCRIBED(CutsceneCameraActivationHandler)

private:
	const IPlayerProvider* _player = nullptr;
	ICameraManager* _cameras = nullptr;
};

// The camera of a finishing move stays off where something stands in its way.
class SafeFatalityCameraController final : public Component
{
public:
	Ref<SceneObject> SphereCenter;
	float SphereRadius = 1;
	LayerMask ObstacleLayerMask;

	void WhenEnabled() override;

	DESCRIBED(SafeFatalityCameraController)
};

// How fast a cutscene plays. The cutscene may change that itself.
class CutsceneTimeScale final : public Component
{
public:
	float TimeScale = 1;

	void Animate() override;

	DESCRIBED(CutsceneTimeScale)
};

} // namespace rooftop
