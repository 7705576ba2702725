#pragma once

#include "game/skills/IWebSpawner.h"

#include <utility>

namespace rooftop {

class IUnit;

// A web line that a unit holds in its right hand, until this is destroyed at the latest. It can be moved to another skill.
class HeldWeb
{
public:
	HeldWeb() = default;
	HeldWeb(HeldWeb&& other) noexcept : _line(std::exchange(other._line, {})) {}
	HeldWeb& operator=(HeldWeb&& other) noexcept;
	~HeldWeb() { LetGo(); }

	// Shoots a web, which replaces the previous one. Null if the unit has no such hand.
	IWebRenderer* Shoot(IWebSpawner& webs, const IUnit& unit, SceneObject& target);
	IWebRenderer* Shoot(IWebSpawner& webs, const IUnit& unit, const Vector3& place);
	void LeadTo(SceneObject& target);

	// The web falls out of the hand, and on demand off its target too.
	void LetGo(bool alsoTarget = false);

	explicit operator bool() const { return static_cast<bool>(_line); }

private:
	IWebRenderer* ShootAt(IWebSpawner& webs, const IUnit& unit, auto& target);

	Ref<IWebRenderer> _line;
};

} // namespace rooftop
