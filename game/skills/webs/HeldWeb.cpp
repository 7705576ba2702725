/*
 * Keeps at most one web line and sees to it that the line is despawned once, by emptying the field
 * whenever the line is moved or let go.
 */
#include "game/skills/webs/HeldWeb.h"

#include "engine/animation/HumanBone.h"
#include "engine/scene/SceneObject.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

HeldWeb& HeldWeb::operator=(HeldWeb&& other) noexcept
{
	if (this != &other)
	{
		// Otherwise the old line would remain with nobody to despawn it.
		LetGo();
		_line = std::exchange(other._line, {});
	}
	return *this;
}

IWebRenderer* HeldWeb::ShootAt(IWebSpawner& webs, const IUnit& unit, auto& target)
{
	// Done first, so that a unit without the hand ends up with null and not the previous line.
	LetGo();
	if (SceneObject* hand = unit.Skin().GetBone(HumanBone::RightHand))
	{
		_line = webs.Spawn();
		_line->Shoot(*hand, target);
	}
	return _line.Get();
}

IWebRenderer* HeldWeb::Shoot(IWebSpawner& webs, const IUnit& unit, SceneObject& target) { return ShootAt(webs, unit, target); }
IWebRenderer* HeldWeb::Shoot(IWebSpawner& webs, const IUnit& unit, const Vector3& place) { return ShootAt(webs, unit, place); }

void HeldWeb::LeadTo(SceneObject& target)
{
	if (_line)
		_line->SetTargetConstraint(target);
}

void HeldWeb::LetGo(bool alsoTarget)
{
	if (const Ref<IWebRenderer> line = std::exchange(_line, {}))
		line->Despawn(true, alsoTarget);
}

} // namespace rooftop
