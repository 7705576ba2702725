#include "game/skills/search/UnitSearcher.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/SearchUnitConfig.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitCondition.h"
#include "game/units/UnitLayers.h"

namespace rooftop {

static bool Passes(const Owned<IUnitCondition>& condition, const IUnit& unit)
{
	return !condition || condition->IsPassed(unit);
}

UnitSearcher::UnitSearcher(IUnit& unit, const SearchUnitConfig& config, const TargetsSearchConfig& ranking)
	: _unit(unit), _config(config), _scanner(MakeScanner(config, ranking)),
	  _obstacles(config.ObstaclesLayers ? *config.ObstaclesLayers
		: Layers::Current().Mask({LayerName::Enemy, LayerName::Area, LayerName::Player, LayerName::Environment}))
{
}

bool UnitSearcher::CanSearch() const { return Passes(_config.UnitConditions, _unit); }
bool UnitSearcher::AvailableWithoutTargets() const { return _config.MinTargetsCount < 1; }

std::span<const Ref<IUnit>> UnitSearcher::GetUnits()
{
	_targets.clear();
	if (!Passes(_config.UnitSearchConditions, _unit))
		return _targets;
	for (const Ref<IUnit>* target : _scanner->GetTargets(_unit, _unit.CombatManager().EnemyAround()))
		if (Passes(_config.TargetConditions, **target) && (_config.AllowObstaclesBetween || !IsHidden(**target)))
			_targets.push_back(*target);
	return _targets;
}

std::vector<Ref<IUnit>> UnitSearcher::GetTargetsInRadius(const Vector3& point, float radius) const
{
	std::vector<Ref<IUnit>> targets;
	for (const Ref<IUnit>& target : _unit.CombatManager().EnemyAround())
		if (target && Distance(target->Body().Position(), point) - target->Body().Radius() <= radius)
			targets.push_back(target);
	return targets;
}

// Others who stand in between hide him too.
bool UnitSearcher::IsHidden(const IUnit& target) const
{
	const Vector3 eyes = _unit.Body().ColliderCenter();
	const Vector3 way = target.Body().ColliderCenter() - eyes;
	const Vector3 start = eyes + way.Normalized() * _unit.Body().Radius();
	const auto hit = Physics::Current().CastRay({start, way}, way.Length(), _obstacles);
	if (!hit)
		return false;
	const IUnit* met = hit->Collider->Object().FindInParents<IUnit>();
	return met != &target && met != &_unit;
}

} // namespace rooftop
