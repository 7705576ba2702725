/*
 * Turns a search configuration into a filtered list of enemies. The scanner decides who is in the
 * volume and in what order; GetUnits then removes those who fail the conditions and keeps that
 * order. GetUnits doesn't ask CanSearch, which tests a different condition, so a caller who needs
 * both has to ask both.
 */
#include "game/skills/search/UnitSearcher.h"

#include "engine/scene/Layers.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/SearchUnitConfig.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitCondition.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitLayers.h"

namespace rooftop {

// A condition that isn't configured counts as passed.
static bool Passes(const Owned<IUnitCondition>& condition, const IUnit& unit)
{
	return !condition || condition->IsPassed(unit);
}

// Without configured layers these four block the view. The mask is worked out once, here.
UnitSearcher::UnitSearcher(IUnit& unit, const SearchUnitConfig& config, const TargetsSearchConfig& ranking)
	: _unit(unit), _config(config), _scanner(MakeScanner(config, ranking)),
	  _obstacles(config.ObstaclesLayers ? *config.ObstaclesLayers
		: Layers::Current().Mask({LayerName::Enemy, LayerName::Area, LayerName::Player, LayerName::Environment}))
{
}

bool UnitSearcher::CanSearch() const { return Passes(_config.UnitConditions, _unit); }
// A minimum of 0 gives true, and 1 or more gives false.
bool UnitSearcher::AvailableWithoutTargets() const { return _config.MinTargetsCount < 1; }

std::span<const Ref<IUnit>> UnitSearcher::GetUnits()
{
	_targets.clear();
	if (!Passes(_config.UnitSearchConditions, _unit))
		return _targets;
	for (const Ref<IUnit>* target : _scanner->GetTargets(_unit, _unit.CombatManager().EnemyAround()))
		if (Passes(_config.TargetConditions, **target)
			&& !(_config.OnlyMovable && (*target)->State().Attributes().Has(UnitAttribute::StaticUnit))
			&& (_config.AllowObstaclesBetween || !IsHidden(_unit, **target, _obstacles)))
			_targets.push_back(*target);
	return _targets;
}

std::vector<Ref<IUnit>> UnitSearcher::GetTargetsInRadius(const Vector3& point, float radius) const
{
	std::vector<Ref<IUnit>> targets;
	// Measured to the edge of the body: an enemy 5.5 away with a body radius of 0.5 is still in a
	// radius of 5. Conditions and obstacles aren't considered.
	for (const Ref<IUnit>& target : _unit.CombatManager().EnemyAround())
		if (target && Distance(target->Body().Position(), point) - target->Body().Radius() <= radius)
			targets.push_back(target);
	return targets;
}

} // namespace rooftop
