#pragma once

namespace rooftop {

// While it is enabled, a pause in the fight shows the player who belongs to the enemy that he struck last.
class IEnemiesCombatHighlighter
{
public:
	virtual ~IEnemiesCombatHighlighter() = default;

	virtual void Enable() = 0;
	virtual void Disable() = 0;
};

} // namespace rooftop
