#pragma once

#include "base/container/All.h"
#include "base/events/Subscription.h"
#include "engine/scene/Component.h"

namespace rooftop {

// Lets the player hear that a button has answered. Who plays the sound is none of the windows' business.
class IClickSound
{
public:
	virtual ~IClickSound() = default;

	virtual void PlayClickSound() = 0;
};

// Plays the click sound of the button on its object.
class PlayClickSoundOnButtonClick : public Component
{
public:
	void Construct(All<IClickSound> sounds);

	DESCRIBED(PlayClickSoundOnButtonClick)

private:
	Subscription _click;
};

} // namespace rooftop
