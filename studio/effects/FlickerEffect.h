#pragma once

#include "engine/flow/Flow.h"
#include "engine/scene/Component.h"

namespace rooftop {

// Objects that blink faster and faster and then go, such as a wreck that is about to be cleared away.
class FlickerEffect : public Component
{
public:
	float pauzeBeforeStart = 1.3f; // seconds
	float flickerSpeedStart = 15;
	float flickerSpeedEnd = 35;
	float Duration = 2;            // seconds
	bool DestroyOnFinish = false;  // if true, the object that this stands on is destroyed in the end
	List<Ref<SceneObject>> GFX = Empty;

	void WhenStarted() override;

	DESCRIBED(FlickerEffect)

private:
	Flow<> Flicker();
	void Show(bool isShown);
};

} // namespace rooftop
