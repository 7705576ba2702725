#pragma once

namespace rooftop {

// Teaches skills during a mission, as far as the player doesn't know them yet.
class ISkillTutorialController
{
public:
	virtual ~ISkillTutorialController() = default;

	virtual void Start() = 0;
	virtual void Stop() = 0; // what isn't learnt by then begins anew next time
};

} // namespace rooftop
