#pragma once

#include "game/skills/IWebSpawner.h"

#include <utility>

namespace rooftop {

class IUnit;

// A web line that somebody holds in his right hand. He lets go at the latest when this ends. It can be handed on.
class HeldWeb
{
public:
	HeldWeb() = default;
	HeldWeb(HeldWeb&& other) noexcept : _line(std::exchange(other._line, {})) {}
	HeldWeb& operator=(HeldWeb&& other) noexcept;
	~HeldWeb() { LetGo(); }

	// In place of the one before. Null without a hand.
	IWebRenderer* Shoot(IWebSpawner& webs, const IUnit& unit, SceneObject& target);
	IWebRenderer* Shoot(IWebSpawner& webs, const IUnit& unit, const Vector3& place);
	void LeadTo(SceneObject& target);

	// It falls out of his hand, and may fall off its target too.
	void LetGo(bool alsoTarget = false);

	explicit operator bool() const { return static_cast<bool>(_line); }

private:
	IWebRenderer* ShootAt(IWebSpawner& webs, const IUnit& unit, auto& target);

	Ref<IWebRenderer> _line;
};

} // namespace rooftop
