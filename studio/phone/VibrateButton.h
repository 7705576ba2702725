#pragma once

#include "base/events/Subscription.h"
#include "engine/scene/Component.h"

namespace rooftop {

// Makes players feel the button that it stands on.
class VibrateButton : public Component
{
public:
	void Play();
	void WhenCreated() override;

	DESCRIBED(VibrateButton)

private:
	Subscription _click;
};

} // namespace rooftop
