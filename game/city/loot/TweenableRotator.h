#pragma once

#include "engine/tween/Tween.h"
#include "game/city/Throwable.h"

namespace rooftop {

// Turns about itself for as long as it lies there, once it has landed or stands in its place.
class TweenableRotator : public Component, public ITweenable
{
public:
	float IdleRotationDuration = 5; // seconds for a whole turn

	void StartIdleAnim();

	SceneObject& Root() override { return Object(); }
	std::function<void()> GetCallback() override;
	void WhenDisabled() override { _turn.Kill(); }

	DESCRIBED(TweenableRotator)

private:
	Tween _turn;
};

} // namespace rooftop
