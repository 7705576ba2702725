#pragma once

namespace rooftop {

// While this is enabled, a pause in the fight highlights the group of the enemy that the player struck last.
class IEnemiesCombatHighlighter
{
public:
	virtual ~IEnemiesCombatHighlighter() = default;

	virtual void Enable() = 0;
	virtual void Disable() = 0;
};

} // namespace rooftop
