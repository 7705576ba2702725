#pragma once

namespace rooftop {

// The sounds that a unit's body makes for as long as something lasts.
class ISoundSystem
{
public:
	virtual ~ISoundSystem() = default;

	virtual void PlayFallingSound() = 0;
	virtual void StopFallingSound() = 0;
	virtual void PlaySwingSound() = 0;
	virtual void StopSwingSound() = 0;
};

} // namespace rooftop
